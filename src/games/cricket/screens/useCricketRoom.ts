/*
 * Joins a cricket room and turns its frames into what the phone shows, plays and feels. Frames
 * enter through hear, which hands the longer cases to result and ended and returns whether it
 * dealt with the frame. burst holds the latest ball until clearBurst, and rain pairs an amount
 * with a counter that rises for each new pour. A ball's result is dropped while the screen is out
 * of focus, whereas the toasts appear regardless.
 */
import { useState } from 'react';
import { isRecord, type Raw, str } from '@/core/records/readers';
import { useGameRoom } from '@/games/rooms/page/useGameRoom';
import { usePointsRefresh } from '@/games/rooms/usePointsRefresh';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { CricketApi } from '../CricketApi';
import { isOutcome, type Outcome, toCricketRoom, XP_BY_RANK } from '../cricketView';

interface BallResult {
  key: number;
  outcome: Outcome | null;
  gained: number;
  power: boolean;
}

/**
 * A serverNow that is missing, unreadable or 0 falls back to the phone's own clock.
 */
const toView = (raw: Raw) => ({ ...toCricketRoom(raw), phase: str(raw.phase, 'lobby'), serverNow: Number(raw.serverNow) || Date.now() });

/** Everything that a phone does in a room of cricket calls. */
export function useCricketRoom() {
  const refreshPoints = usePointsRefresh();
  const [burst, setBurst] = useState<BallResult | null>(null);
  const [rain, setRain] = useState({ n: 0, count: 24 });
  const pour = (count: number) => setRain(({ n }) => ({ n: n + 1, count }));

  // hear can be passed before it is written because function declarations are hoisted. It reads
  // myId and shown, which are set just below, so it must not be called during this render.
  const live = useGameRoom({ game: 'cricket', join: (code) => CricketApi.join(code), toView, onFrame: hear });
  const { myId } = live;
  const shown = useNavFocused();

  function result(frame: Raw): void {
    // A ball that lands out of focus is not kept for later, so the player doesn't return to an old
    // card.
    if (!shown) return;
    const outcome = isOutcome(frame.outcome) ? frame.outcome : null;
    // Points are looked up by player id; a player who isn't listed, or a value that isn't a
    // number, counts as 0.
    const gained = isRecord(frame.gained) ? Number(frame.gained[myId]) || 0 : 0;
    const power = frame.power === true;
    // The time serves as key, so two balls with the same outcome in a row can be told apart.
    setBurst({ key: Date.now(), outcome, gained, power });
    sfx.play('reveal');
    if (gained > 0) {
      haptic.party();
      sfx.play(power ? 'levelUp' : 'correct');
      if (outcome === '6' || outcome === 'wicket') pour(24);
    } else {
      haptic.thud();
      // An umpire has made no call that could be wrong.
      if (outcome && live.room?.umpire?.id !== myId) sfx.play('wrong', 0.6);
    }
  }

  function ended({ awards, reason }: Raw): void {
    const podium = Array.isArray(awards) ? awards.map(({ id }: Raw) => id) : [];
    // NaN equals nothing, not even itself, so two callers who are both off the leaderboard don't
    // count as level.
    const pointsOf = (caller: unknown) => live.room?.leaderboard.find(({ id }) => id === caller)?.points ?? NaN;
    // Equal points share a place, also with those who aren't named: three are, at most.
    const place = podium.findIndex((id) => id === myId || pointsOf(id) === pointsOf(myId)) + 1;
    // No match gives -1 + 1, which is 0. With a on 90, b, c and d on 50, and awards for a, b and
    // c, player d matches b at index 1 and takes place 2.
    if (!place) {
      toast.info(str(reason) || 'Game over', '🏏');
      return;
    }
    if (shown) {
      haptic.party();
      sfx.play('win');
      pour(36);
    }
    toast.ok(`#${place} on the podium! +${XP_BY_RANK[place - 1] ?? 0} XP`, '🏆');
    refreshPoints();
  }

  // A host frame that names someone else also ends in false.
  function hear(frame: Raw): boolean {
    if (frame.type === 'result') result(frame);
    else if (frame.type === 'ended') ended(frame);
    else if (frame.type === 'power') {
      if (shown) {
        haptic.boom();
        sfx.play('levelUp');
      }
      toast.info('POWER OVER! Double points this over.', '⚡');
    } else if (frame.type === 'host' && frame.hostId === myId) {
      haptic.success();
      toast.info('You are the host (umpire) now.', '👑');
    } else if (frame.type === 'error') toast.err(str(frame.error) || 'Room error');
    else return false;
    return true;
  }

  return { ...live, burst, rain, clearBurst: () => setBurst(null) };
}

export type CricketLive = ReturnType<typeof useCricketRoom>;
