/*
 * Runs one solo round: it loads a list, gives it a deadline, judges each guess on the phone and
 * opens the board when time or answers run out. All of it lives in a single `round` state, which
 * is null before the start and after leaving. One effect moves the deadline by the length of every
 * hold, another sets the timer for it, and `submit` checks the same deadline. Callers draw from
 * `round` and get hits and misses through callbacks.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ttCloseText } from '@/games/answers/ttMatch';
import { matchGuess } from '@/games/top-ten/matchGuess';
import type { TtCategory } from '@/games/top-ten/topTenCategories';
import type { SeedList } from '@/games/top-ten/topTenSeed';
import { juice } from '@/motion/juice';
import { sameScreen } from '@/nav/sameScreen';
import { useInFront } from '@/ui/layers/overlay';
import { useAppActive } from '@/ui/screenHooks';
import { useAlone } from '@/ui/useAlone';
import type { FeedLine } from '../topten/Feed';
import { fetchList, keepPlayed } from './soloLists';

export const SOLO_ROUND_MS = 60_000;
const FEED_KEPT = 4;

export interface Hit {
  n: number;
  slot: number;
  points: number;
}

interface Round {
  list: SeedList;
  daily: boolean;
  deadline: number;
  found: readonly number[];
  feed: readonly FeedLine[];
  /** The round is over, and the whole board shows. */
  open: boolean;
}

/**
 * Adds up the points of the found slots: slots worth 10 and 100 give 110, and none give 0. Each
 * entry of `found` must be an index into the answers of the same list.
 */
export const scoreOf = ({ list, found }: Pick<Round, 'list' | 'found'>): number => found.reduce((sum, slot) => sum + list.answers[slot]!.points, 0);

interface SoloRoundOptions {
  /** The player is asked whether to leave. */
  asking: boolean;
  onHit: (hit: Hit) => void;
  onMiss: () => void;
}

/** A list against the clock, judged by the phone itself. Under a call, a question or another screen it waits. */
export function useSoloRound({ asking, onHit, onMiss }: SoloRoundOptions) {
  const [round, setRound] = useState<Round | null>(null);
  const { busy, alone } = useAlone();
  // Counts judged guesses across rounds and is not reset by `start`, so feed keys and the `n` of a
  // hit do not repeat while the hook is mounted.
  const count = useRef(0);

  const covered = !useInFront();
  const held = !useAppActive() || covered || asking;
  // Before anything is drawn: the old end may have passed.
  useLayoutEffect(() => {
    if (!held) return;
    const since = Date.now();
    // Runs when the hold ends. A round held after 20 s for 60 s gets its end moved from 60 s to
    // 120 s, which leaves the same 40 s to play.
    return () => {
      const away = Date.now() - since;
      setRound((now) => now && { ...now, deadline: now.deadline + away });
    };
  }, [held]);

  // Null during a hold, which clears the timer. It is also null once the board is open, so a
  // finished round cannot be ended a second time.
  const deadline = round && !round.open && !held ? round.deadline : null;
  useEffect(() => {
    if (deadline === null) return;
    const timer = setTimeout(() => setRound((now) => now && { ...now, open: true }), deadline - Date.now());
    return () => clearTimeout(timer);
  }, [deadline]);

  const start = (category: TtCategory | null, daily: boolean) =>
    alone(async () => {
      // Taken before the request, so that the check after the await compares against the screen
      // where the player pressed start.
      const stillHere = sameScreen();
      const list = await fetchList(category, daily);
      // The minute would run, and sound, under another screen.
      if (!stillHere()) return;
      keepPlayed(list.id);
      // The minute counts from the arrival of the list, so slow loading costs the player nothing.
      setRound({ list, daily, deadline: Date.now() + SOLO_ROUND_MS, found: [], feed: [], open: false });
      juice.deal();
    });

  function submit(guess: string): boolean {
    // The clock is asked as well as `open`, because the timer may fire a little late. False means
    // the guess was not judged; a miss still returns true.
    if (!round || round.open || Date.now() >= round.deadline) return false;
    const { list, found } = round;
    const match = matchGuess(guess, list.answers, (slot) => found.includes(slot));
    count.current += 1;
    const key = count.current;
    // `more` goes into the same update as the feed line, so a found slot, the end of the round and
    // the words about it appear together.
    const note = (kind: FeedLine['kind'], text: string, more: Partial<Round> = {}) =>
      setRound({ ...round, ...more, feed: [{ key, kind, text }, ...round.feed].slice(0, FEED_KEPT) });
    if (match.kind === 'miss') {
      juice.fail();
      onMiss();
      note('miss', `✗ “${guess}” isn't on the board`);
    } else if (match.kind === 'vague') {
      juice.tap();
      note('taken', `🤔 “${guess}” fits two answers. Be more specific!`);
    } else if (match.kind === 'taken') {
      juice.tap();
      note('taken', `🫠 You already have #${match.slot + 1}`);
    } else {
      const { slot, close } = match;
      const { answer, points } = list.answers[slot]!;
      // Finding the last answer opens the board at once: with ten answers, the tenth hit ends the
      // round whatever time is left.
      const all = [...found, slot];
      juice.success();
      onHit({ n: key, slot, points });
      note('hit', `✅ ${close ? ttCloseText(answer) : `#${slot + 1} ${answer}`} · +${points}`, { found: all, open: all.length === list.answers.length });
    }
    return true;
  }

  return { round, held, busy, start, submit, leave: () => setRound(null) };
}
