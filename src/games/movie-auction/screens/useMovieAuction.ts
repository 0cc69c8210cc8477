/*
 * Ties the live auction room to what a phone shows, plays and says. Frames go to `hear`, which
 * deals with bids and refusals and returns false for the rest. A change of room is compared with
 * the last one seen, and the cues that come out of it run through `on`.
 */
import { useRef, useState } from 'react';
import { type Raw, str } from '@/core/records/readers';
import { useHammer } from '@/games/auction-kit/useHammer';
import { useGameRoom } from '@/games/rooms/page/useGameRoom';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import type { MaBidKind } from '../maRules';
import { MovieAuctionApi } from '../MovieAuctionApi';
import { toRoom } from '../movieAuctionView';
import { type MovieCue, movieCues, seenOf, type SeenLot } from './movieCues';
import { usePointsRefresh } from '@/games/rooms/usePointsRefresh';

const REFUSED: Record<string, string> = { budget: '💸', stale: '⏱️', passed: '🙅', leader: '🙋', timer: '🔨', debounce: '✋' };

/** Everything that a phone does in a Movie Auction. */
export function useMovieAuction() {
  const refreshPoints = usePointsRefresh();
  const { hammer, playCues, raised, outbid, sold, mine, unsold } = useHammer('🎬');
  const [banner, setBanner] = useState({ n: 0, sub: '' });

  const live = useGameRoom({ game: 'movie-auction', join: MovieAuctionApi.join, toView: toRoom, onFrame: hear });
  const { room, myId, connected, send } = live;
  // A bid hangs until the room changes. One that got lost with the line is forgotten with it.
  const [waiting, setWaiting] = useKeyedState(`${room?.games}/${room?.version}/${connected}`, false);

  // Hoisted, so it can be handed to `useGameRoom` above, though `myId` and `setWaiting` exist only
  // after that call; it must not run during the call itself.
  function hear(frame: Raw): boolean {
    if (frame.type === 'bid') {
      raised(str(frame.userId), frame.userId === myId);
      return true;
    }
    if (frame.type !== 'bidFail' && frame.type !== 'error') return false;
    // A refusal need not change the room, so the key alone might not end the wait.
    setWaiting(false);
    haptic.warn();
    toast.info(str(frame.error) || 'Try again', REFUSED[str(frame.code)] ?? '⚠️');
    return true;
  }

  const on: Record<MovieCue, () => void> = {
    outbid: () => outbid(room?.lot?.leaderName),
    open() {
      juice.whoosh();
      setBanner(({ n }) => ({ n: n + 1, sub: room?.lot?.movie.title ?? '' }));
    },
    sold,
    mine,
    unsold,
    next: juice.reveal,
    // The films come out first: cheers now would tell the end.
    over: refreshPoints,
  };

  // A ref, because remembering the last room must not cause another render.
  const seen = useRef<SeenLot | null>(null);
  useTrigger(
    room,
    () => {
      if (!room) return;
      const cues = movieCues(seen.current, room, myId);
      // Stored only after the comparison: the other way round, the room would be held against
      // itself and give no cues.
      seen.current = seenOf(room);
      playCues(cues, on);
    },
    true,
  );

  return {
    ...live,
    hammer,
    banner,
    waiting,
    // One bid at a time; the wait starts only if `send` reports success, so a bid that never left
    // doesn't block the next.
    bid(kind: MaBidKind) {
      if (room && !waiting && send({ type: 'bid', kind, version: room.version })) setWaiting(true);
    },
    pass: () => void live.play({ type: 'pass' }),
    /** After the premiere. */
    applaud() {
      // Missing results count as a loss here, so call it once they are in.
      if (!room?.results?.winners.includes(myId)) return juice.lose();
      juice.win();
      celebrate({ emojis: ['🏆', '🎬', '✨'] });
    },
  };
}

export type MovieAuctionLive = ReturnType<typeof useMovieAuction>;
