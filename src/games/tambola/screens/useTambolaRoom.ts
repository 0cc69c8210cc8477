import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { num, type Raw } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { useGameRoom } from '@/games/rooms/page/useGameRoom';
import { hype } from '@/games/shell/voice/hype';
import { celebrate } from '@/motion/Confetti';
import { useNavFocused } from '@/ui/activity';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { callExtra, callNumber, closeCaller, openCaller } from '../numberCaller';
import { TambolaApi } from '../TambolaApi';
import { PRIZE_LABELS } from '../tambolaRules';
import { type TambolaPrizeId, type TambolaRoom, toTambola } from '../tambolaView';
import { useCallerVoice } from './callerVoice';
import { usePointsRefresh } from '@/games/rooms/usePointsRefresh';

const WIN_CLIPS: Partial<Record<TambolaPrizeId, string>> = { early5: 'early5', top: 'top', full: 'fullHouse' };

/** Everything that a phone does in a room of Family Tambola. */
export function useTambolaRoom(shake: (amplitude: number) => void) {
  const { me } = useSession();
  const shown = useNavFocused();
  const refreshPoints = usePointsRefresh();
  const voice = useCallerVoice((prefs) => prefs.voice);
  const [banner, setBanner] = useState({ wins: 0, text: '', sub: 'yours' });

  function hearWin({ prize, userId, name, shared }: Raw): void {
    if (!shown) return;
    const known = room?.prizes.find(({ id }) => id === prize)?.id;
    const text = known ? PRIZE_LABELS[known] : 'Prize';
    const clip = known && WIN_CLIPS[known];
    if (voice && clip) callExtra(clip);
    if (userId !== myId) {
      haptic.tap();
      sfx.play('coin', 0.6);
      toast.info(`${typeof name === 'string' ? name : 'Someone'} bagged ${text}${shared === true ? ' (shared)' : ''}`, '🎉');
      return;
    }
    haptic.party();
    sfx.play('win');
    if (!voice || !clip) hype.play('bingo');
    celebrate({ emojis: ['🎱', '🏆', '✨'] });
    shake(5);
    setBanner(({ wins }) => ({ wins: wins + 1, text: `${text.toUpperCase()}! 🏆`, sub: 'yours' }));
  }
  function hearBogey(bogeys: number): void {
    haptic.error();
    sfx.play('buzz');
    shake(10);
    if (voice) callExtra('bogey');
    void sheet.confirm({
      title: 'Pattern not complete',
      message: `Check the called numbers before claiming. Incorrect claims: ${bogeys} of ${room?.maxBogeys ?? 3}. At the limit, you can watch but cannot claim again this round.`,
      confirmLabel: 'Got it',
      cancelLabel: null,
    });
  }
  function hear(frame: Raw): boolean {
    if (frame.type === 'win') hearWin(frame);
    else if (frame.type === 'bogey') hearBogey(num(frame.bogeys));
    else if (frame.type === 'error') toast.err(typeof frame.error === 'string' ? frame.error : 'Room error');
    else return false;
    return true;
  }

  const live = useGameRoom({ game: 'tambola', join: TambolaApi.join, toView: toTambola, onFrame: hear });
  const { room, myId } = live;
  const isPlaying = room?.phase === 'playing';

  useEffect(() => {
    if (!isPlaying || !voice || !shown) return;
    openCaller();
    return closeCaller;
  }, [isPlaying, voice, shown]);

  /** Null until the room has shown itself: whoever comes late doesn't hear what was called before. */
  const heard = useRef<number | null>(null);
  const follow = useEffectEvent((now: TambolaRoom) => {
    const count = now.called.length;
    const isNew = heard.current !== null && count > heard.current;
    heard.current = count;
    if (!isNew || !shown || now.phase !== 'playing' || now.last === null) return;
    sfx.play('tick');
    if (voice) callNumber(now.last, now.lastCall);
  });
  useEffect(() => {
    if (room) follow(room);
  }, [room]);

  const phase = room?.phase;
  const before = useRef(phase);
  const finish = useEffectEvent(() => {
    refreshPoints();
    if (!shown) return;
    const best = room?.players[0];
    const won = best !== undefined && best.points > 0 && room?.players.some(({ id, points }) => id === myId && points === best.points);
    if (won) celebrate({ emojis: ['🎱', '🏆', '✨'] });
    sfx.play(won ? 'win' : 'lose');
  });
  useEffect(() => {
    if (before.current === 'playing' && phase === 'final') finish();
    before.current = phase;
  }, [phase]);

  return { ...live, myName: me?.username ?? '', banner };
}

export type TambolaLive = ReturnType<typeof useTambolaRoom>;
