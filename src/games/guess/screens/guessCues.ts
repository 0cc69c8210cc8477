import type { GuessState } from '../guessState';

type Seen = Pick<GuessState, 'phase' | 'round'>;

export type GuessCue =
  | { type: 'question'; whoosh: boolean }
  | { type: 'reveal'; sound: 'streak' | 'correct' | 'coin' | 'wrong' }
  | { type: 'final'; won: boolean };

/** What the step from `before` to this state sounds like, if it is one. `before` is null when the screen has just opened. */
export function guessCue(before: Seen | null, room: GuessState, me: string, now: number): GuessCue | null {
  const { phase, round, startsAt, players, reveal } = room;
  if (phase === 'question') {
    if (before?.phase === phase && before.round === round) return null;
    // The countdown of the first question ends with a sound of its own.
    return { type: phase, whoosh: startsAt < now };
  }
  if (phase === 'reveal') {
    if (before?.phase === phase) return null;
    const mine = reveal?.results.find(({ id }) => id === me);
    if (!mine || (!mine.correct && mine.points <= 0)) return { type: phase, sound: 'wrong' };
    if (!mine.correct) return { type: phase, sound: 'coin' };
    const { streak = 0 } = players.find(({ id }) => id === me) ?? {};
    return { type: phase, sound: streak >= 3 ? 'streak' : 'correct' };
  }
  if (phase !== 'final' || !before || before.phase === phase) return null;
  const place = players.findIndex(({ id }) => id === me);
  return { type: phase, won: place >= 0 && place < 3 };
}
