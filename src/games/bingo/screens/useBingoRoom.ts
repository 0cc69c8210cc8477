import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isObject, num, type Raw, str } from '@/core/records/readers';
import { toBingo, toBingoWinner } from '@/core/records/bingo';
import { Api } from '@/core/rest/Api';
import { useGameRoom } from '@/games/rooms/page/useGameRoom';
import { hype } from '@/games/shell/voice/hype';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { usePointsRefresh } from '@/games/rooms/usePointsRefresh';

const toView = (raw: Raw) => ({
  ...toBingo(raw),
  phase: str(raw.phase, 'lobby'),
  serverNow: num(raw.serverNow, Date.now()),
});

/** Everything that a phone does in a room of moments bingo. */
export function useBingoRoom() {
  const refreshPoints = usePointsRefresh();
  const [rain, setRain] = useState(0);
  const live = useGameRoom({ game: 'bingo', join: Api.bingoJoin, toView, onFrame: hear });
  const { room, myId, connected } = live;
  const shown = useNavFocused();
  const round = `${room?.games}/${room?.round}`;
  const [win, setWin] = useKeyedState<{ rank: number; xp: number } | null>(round, null);
  /** Taps count at once; the room hears of them when the hall lets it. */
  const [wishes, setWishes] = useKeyedState<Record<number, boolean>>(round, {});

  function hear(frame: Raw): boolean {
    if (frame.type !== 'bingo' || !isObject(frame.winner)) return false;
    const [winner, rank] = [toBingoWinner(frame.winner), Number(frame.rank) || 1];
    if (winner.id !== myId) {
      if (shown) {
        haptic.thud();
        sfx.play('buzz');
      }
      toast.info(rank === 1 ? `@${winner.name} got BINGO first!` : `@${winner.name} got BINGO (#${rank})!`, '👑');
      return true;
    }
    setWin({ rank, xp: typeof frame.xp === 'number' ? frame.xp : rank === 1 ? 50 : 25 });
    haptic.party();
    sfx.play('win');
    hype.play('bingo');
    setRain((n) => n + 1);
    refreshPoints();
    return true;
  }

  /** Undefined until the room has shown itself: whoever comes late hears of no new round. */
  const lastRound = useRef(room?.round);
  useTrigger(room?.round, () => {
    const before = lastRound.current;
    lastRound.current = room?.round;
    if (!room || before === undefined || room.round < 2) return;
    if (shown) sfx.play('flip');
    if (!live.isHost) toast.info('New round! Everybody has a fresh card.', '🎉');
  });

  const known = room?.myMarks ?? [];
  const open = Object.entries(wishes).filter(([sq, on]) => known.includes(Number(sq)) !== on);
  const marks = new Set(known);
  for (const [sq, on] of open) {
    if (on) marks.add(Number(sq));
    else marks.delete(Number(sq));
  }
  /** For this round's card: what comes late mustn't mark the next one. */
  const say = (sq: number, on: boolean) => live.ws.current?.send(JSON.stringify({ type: 'mark', turn: room?.turnSeq, sq, on }));
  const sayAgain = useEffectEvent(() => open.forEach(([sq, on]) => say(Number(sq), on)));
  useEffect(() => {
    if (connected) sayAgain();
  }, [connected]);

  return {
    ...live,
    marks,
    win,
    rain,
    closeWin: () => setWin(null),
    toggle(sq: number) {
      const on = !marks.has(sq);
      haptic.tap();
      sfx.play(on ? 'stamp' : 'tap', 0.7);
      setWishes((old) => ({ ...old, [sq]: on }));
      // Without a word when the line is down: it is said once the line is back.
      if (connected) say(sq, on);
    },
  };
}

export type BingoLive = ReturnType<typeof useBingoRoom>;
