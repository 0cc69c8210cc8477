import { useEffect } from 'react';
import { onSignOutReset } from '@/core/session/signOutResets';
import { forgetRoom } from '@/games/saves/saveStore';
import { useKeyedState } from '@/ui/useKeyedState';
import { toast } from '@/ui/layers/toastStore';
import { InvitesApi } from '../InvitesApi';
import { roomHref } from '../openRoom';
import { roomGateClosed } from '../roomState';
import { roomEntrance } from './roomEntrance';

const PASS_MS = 90_000;
const PATIENCE_MS = 3000;

type Gate = { state: 'checking' | 'open' } | { state: 'closed'; winner: string | null; ended: boolean };

const OPEN: Gate = { state: 'open' };
const CHECKING: Gate = { state: 'checking' };

/** When the server last said that a room is open. */
const passes = new Map<string, number>();
onSignOutReset(() => passes.clear());

const hasPass = (key: string) => Date.now() - (passes.get(key) ?? -Infinity) < PASS_MS;

/** Asks whether a room is still open, and lets everybody in who can't be told in time. */
export function useRoomGate(game: string, code: string | null): Gate {
  const key = code && `${game}:${code}`;
  const [gate, setGate] = useKeyedState<Gate>(key, () => (key && !hasPass(key) ? CHECKING : OPEN));

  useEffect(() => {
    if (!key || !code || hasPass(key)) return;
    let settled = false;
    const settle = (answer: Gate) => {
      if (settled) return;
      settled = true;
      clearTimeout(timer);
      setGate(answer);
    };
    const timer = setTimeout(() => settle(OPEN), PATIENCE_MS);
    const enter = roomEntrance();
    const ask = async () => {
      const info = await InvitesApi.room(game, code).catch(() => null);
      if (settled) return;
      if (info?.next && (await enter(roomHref(info.next.game, info.next.code)))) return toast.info('Your friends have gone on to this game', '🎮');
      if (info && roomGateClosed(info)) {
        forgetRoom(code);
        return settle({ state: 'closed', winner: info.winner, ended: info.status === 'ended' });
      }
      if (info) passes.set(key, Date.now());
      settle(OPEN);
    };
    void ask();
    return () => {
      settled = true;
      clearTimeout(timer);
    };
  }, [game, code, key, setGate]);

  return gate;
}
