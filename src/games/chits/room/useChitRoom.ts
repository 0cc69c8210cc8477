import { useRef, useState } from 'react';
import { num, type Raw, str, texts } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import type { LobbyPlayer } from '@/games/rooms/lobby/lobbyRules';
import { toLobbyPlayers } from '@/games/rooms/lobby/toLobbyPlayers';
import { roomLivePath } from '@/games/rooms/roomRoutes';
import { useLiveRoom } from '@/games/rooms/useLiveRoom';
import { celebrate } from '@/motion/Confetti';
import { useTrigger } from '@/motion/useTrigger';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { ChitApi } from '../ChitApi';
import { type ChitState, toChitState } from '../chitState';

/** The room and the people in it. */
export interface ChitRoom extends ChitState {
  people: LobbyPlayer[];
  rematch: string[];
  games: number;
  turn: number;
  /** When the countdown is over; 0 for none. */
  startsAt: number;
}

/** What a panel needs to be played. */
export interface PanelProps {
  room: ChitRoom;
  me: string;
  offset: number;
  /** "you", a name, or "someone". */
  nameOf: (id: string | null) => string;
  /** A move in the phase that is on screen. False when it didn't go out. */
  play: (move: Raw) => boolean;
}

export interface Banner {
  n: number;
  text: string;
  sub?: string;
  colors?: readonly [string, string];
}

const toRoom = (raw: Raw): ChitRoom => ({
  ...toChitState(raw),
  people: toLobbyPlayers(raw.players),
  rematch: texts(raw.rematch),
  games: num(raw.games),
  turn: num(raw.turnSeq),
  startsAt: num(raw.startsAt),
});

const GREEN = ['#58CC02', '#2E9E00'] as const;
const HOT = ['#FF4B4B', '#FF9600'] as const;
const LATER_MS = 300;

/** Everything that a phone does in a chit room. */
export function useChitRoom(code: string, shake: (amplitude: number) => void, onJoinError: (message: string) => void) {
  const { me } = useSession();
  const myId = me?.id ?? '';
  const path = roomLivePath('chits', code);
  const [banner, setBanner] = useState<Banner>({ n: 0, text: '' });
  const before = useRef<string>(undefined);
  const shout = (text: string, sub?: string, colors?: Banner['colors']) => setBanner(({ n }) => ({ n: n + 1, text, sub, colors }));

  const hear = (frame: Raw) => {
    if (frame.type === 'picked') {
      haptic.tap();
      sfx.play('swipe');
    } else if (frame.type === 'stealMiss') {
      haptic.warn();
      sfx.play('wrong');
      toast.info('Wrong jodi. Locked out this time.', '💀');
    } else if (frame.type === 'submitted') {
      haptic.success();
      sfx.play('pop');
    } else if (frame.type === 'host' && frame.hostId === myId) {
      haptic.success();
      toast.info('You are the host now.', '👑');
    } else if (frame.type === 'error') {
      haptic.warn();
      toast.err(str(frame.error) || 'Room error');
    }
  };
  const live = useLiveRoom<ChitRoom>({
    path,
    enabled: code !== '' && myId !== '',
    join: () => ChitApi.join(code),
    onJoinError,
    toView: toRoom,
    onEvent: hear,
    onLeave: (socket) => {
      if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify({ type: 'leave' }));
    },
  });
  const { view: room } = live;

  const follow = () => {
    if (!room) return;
    const from = before.current;
    const { phase, hand, last, players } = room;
    before.current = phase;
    if (phase === 'pass') {
      if (hand?.length !== 4 || hand.some((chit) => chit !== hand[0])) return;
      haptic.success();
      sfx.play('streak');
      shout('FOUR OF A KIND!', 'SLAP IT 🖐️', GREEN);
    } else if (phase === 'guess' && from !== phase) {
      haptic.thud();
      sfx.play('whoosh');
    } else if (phase === 'slap') {
      haptic.boom();
      sfx.play('buzz');
      shake(8);
      shout('SLAP!', 'TAP TAP TAP', HOT);
    } else if (phase === 'reveal' && last) {
      sfx.play('reveal');
      if (last.roles) shout(last.correct ? 'PAKDA GAYA! 🎯' : 'FOOLED 😂');
      if (last.loser === myId) {
        haptic.warn();
        shake(6);
        setTimeout(() => sfx.play('lose'), LATER_MS);
      } else if ((last.deltas[myId] ?? 0) >= 500) {
        haptic.success();
        setTimeout(() => sfx.play('coin'), LATER_MS);
      } else haptic.tap();
    } else if (phase === 'final' && from) {
      const place = players.findIndex(({ id }) => id === myId) + 1;
      if (place === 1) haptic.party();
      else haptic.success();
      sfx.play(place <= 3 ? 'win' : 'lose');
      celebrate({ emojis: place === 1 ? ['📜', '👑', '✨'] : ['🔥', '💀', '😭'] });
    }
  };
  useTrigger(room && `${room.games}/${room.round}/${room.phase}/${room.passes}`, follow, true);

  const send = (frame: Raw): boolean => {
    const sent = live.send(frame);
    if (!sent) toast.info('Reconnecting… try again in a second.', '📡');
    return sent;
  };
  return { ...live, path, myId, banner, send, play: (move: Raw) => send({ turn: room?.turn, ...move }) };
}
