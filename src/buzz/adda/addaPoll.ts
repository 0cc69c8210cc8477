/*
 * Turns a raw poll and its counts into the record that a card draws, and works out how it looks
 * after a vote. shapePoll reads the raw fields; votedPoll derives a new poll from a shaped one
 * without asking the server. Both use toOptions and isRight, so percentages and verdict are worked
 * out the same way. pollCountdown puts a number of seconds into words.
 */
import { numOrNull, type Raw, str } from '@/core/records/readers';
import { serverNow } from '@/core/serverClock';
import { wholeCount } from '../buzzReaders';
import { pollPercents } from './percents';

export type PollKind = 'opinion' | 'prediction';

export interface AddaPollOption {
  index: number;
  label: string;
  votes: number;
  pct: number;
}

export interface AddaPoll {
  id: string;
  entity_id: string;
  question: string;
  kind: PollKind;
  options: AddaPollOption[];
  total: number;
  closes_at: string;
  /**
   * A snapshot from the moment of shaping, as is closed; neither moves on by itself.
   */
  seconds_left: number;
  closed: boolean;
  /** The right option of a settled prediction. */
  correct_index: number | null;
  my_vote: number | null;
  /**
   * Null without a vote or without a right answer, so false means a vote that missed.
   */
  my_correct: boolean | null;
  created_by_staff: boolean;
  /** The page's own question of the evening. */
  template: boolean;
}

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const toOptions = (labels: readonly string[], votes: readonly number[]): AddaPollOption[] => {
  // Percentages are worked out for the whole set at once and read back by index, so votes needs
  // one entry for each label.
  const percents = pollPercents(votes);
  return labels.map((label, index) => ({ index, label, votes: votes[index]!, pct: percents[index]! }));
};

const isRight = (vote: number | null, correct: number | null) => (vote === null || correct === null ? null : vote === correct);

export function shapePoll(raw: Raw, counts: readonly unknown[], my_vote: number | null, now = serverNow()): AddaPoll {
  const labels = Array.isArray(raw.options) ? raw.options.map((option) => str(option)) : [];
  // Led by the labels: surplus counts are dropped, and an option without a count still gets an
  // entry.
  const votes = labels.map((_, i) => wholeCount(counts[i]));
  const closes_at = str(raw.closes_at);
  // Whole seconds, rounded down and never below 0: 90.7 become 90. An unreadable date gives NaN,
  // which Math.max would pass on; the || 0 makes it 0, and the poll counts as closed.
  const seconds_left = Math.max(0, Math.floor((Date.parse(closes_at) - now) / 1000) || 0);
  const correct_index = numOrNull(raw.correct_index);
  return {
    id: str(raw.id),
    entity_id: str(raw.entity_id),
    question: str(raw.question),
    kind: raw.kind === 'prediction' ? 'prediction' : 'opinion',
    options: toOptions(labels, votes),
    total: votes.reduce((sum, count) => sum + count, 0),
    closes_at,
    seconds_left,
    closed: seconds_left === 0 || !!raw.settled_at,
    correct_index,
    my_vote,
    my_correct: isRight(my_vote, correct_index),
    created_by_staff: !raw.created_by || raw.staff === true,
    template: !!raw.template_id,
  };
}

/** The poll as it looks once this first vote counts. */
export function votedPoll(poll: AddaPoll, choice: number): AddaPoll {
  // Adds a vote and takes none away, so it suits only a reader who had not voted. From [1, 0, 0] a
  // choice of 1 gives [1, 1, 0] and a total of 2.
  const votes = poll.options.map(({ index, votes: count }) => count + (index === choice ? 1 : 0));
  return {
    ...poll,
    options: toOptions(poll.options.map(({ label }) => label), votes),
    total: poll.total + 1,
    my_vote: choice,
    my_correct: isRight(choice, poll.correct_index),
  };
}

/**
 * Rounds down to the largest whole unit: 59 is the last minute, 3599 gives "59m left", 7200 "2h
 * left" and 90000 "1d left".
 */
export function pollCountdown(seconds: number): string {
  if (seconds <= 0) return 'Closed';
  if (seconds < MINUTE) return 'Last minute';
  if (seconds < HOUR) return `${Math.floor(seconds / MINUTE)}m left`;
  return seconds < DAY ? `${Math.floor(seconds / HOUR)}h left` : `${Math.floor(seconds / DAY)}d left`;
}
