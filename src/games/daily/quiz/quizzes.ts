/*
 * Gives each daily quiz its look, its instructions and a loader that turns a date into a set of
 * questions. The cinema and general knowledge loaders go through `loadDailySet`, handing it a lock
 * for an open round and a fallback for when the server gives nothing. The maths and word loaders
 * work from the date alone and ask no server. Content files are imported inside the loaders, so
 * they are read when a quiz is opened.
 */
import type { Question } from '../../questions/BankQuestion';
import { loadIndustry } from '../../questions/cinema/loadIndustry';
import { loadDailySet } from '../../questions/dailySets';
import { bundledQuestions } from '../../questions/bundledQuestions';
import { readSnapshot } from '../../saves/saveStore';
import { CINEMA_REGION_LABEL, cinemaRegionFor, cinemaSet, DAILY_SET_SIZE, mathsDailySet, offlineGk, wordOfDaySet } from './dailyQuestions';

/**
 * These ids are also part of the snapshot key, as in `daily:cinema-daily`. Renaming one would lose
 * sight of a round that is already saved.
 */
export type QuizId = 'cinema-daily' | 'todays-gk' | 'maths-daily' | 'word-of-the-day';

export interface QuizSet {
  questions: readonly Question[];
  /** What today's are about. */
  topic?: string;
}

interface Quiz {
  emoji: string;
  accent: string;
  tint: string;
  howTo: readonly { icon: string; text: string }[];
  /** Never fails: without the server the phone has questions of its own. */
  load: (date: string) => Promise<QuizSet>;
}

/** Its questions must not change any more. */
const isUnderWay = (game: QuizId) => readSnapshot(`daily:${game}`) !== null;

/** The day has three facts of its own; two that are always true make it five. */
async function todaysGk(date: string): Promise<QuizSet> {
  const { default: GK } = await import('../../questions/content/gk.json');
  // Worked out before the request because it serves twice: as the whole set when offline, and as
  // the filler behind the server's facts.
  const evergreen = offlineGk(date, bundledQuestions(GK.map((fact) => ({ ...fact, category: 'gk' }))));
  const set = await loadDailySet('gk', date, { lock: isUnderWay('todays-gk'), offline: async () => evergreen });
  // Three facts from the server take the first two evergreen ones to reach five. Offline, the
  // items are the evergreen list itself, and the cut keeps its second copy out as long as that
  // list fills a set.
  return { questions: [...set.items, ...evergreen].slice(0, DAILY_SET_SIZE) };
}

async function cinemaDaily(date: string): Promise<QuizSet> {
  // The city follows from the date, so the offline films and the fallback label agree with each
  // other.
  const city = cinemaRegionFor(date);
  const { items, region } = await loadDailySet('cinema', date, {
    lock: isUnderWay('cinema-daily'),
    offline: async () => cinemaSet(date, (await loadIndustry(city)).films),
  });
  // A region without a label falls back to the city's, and so does an answer with no region. With
  // `bollywood` from the server the topic is "Bollywood", whatever city the date gives.
  return { questions: items.slice(0, DAILY_SET_SIZE), topic: CINEMA_REGION_LABEL[region ?? city] ?? CINEMA_REGION_LABEL[city] };
}

async function wordOfTheDay(date: string): Promise<QuizSet> {
  const { default: WORDS } = await import('./content/words.json');
  const questions = wordOfDaySet(date, WORDS);
  // The title comes from the first question, so the word list must yield at least one for every
  // date.
  return { questions, topic: `Today: ${questions[0]!.title}` };
}

/**
 * The `Record` type makes the compiler ask for an entry here whenever a `QuizId` is added.
 */
export const QUIZZES: Record<QuizId, Quiz> = {
  'cinema-daily': {
    emoji: '🎬',
    accent: '#FF4B8B',
    tint: '#FFF1F6',
    howTo: [
      { icon: '🎬', text: '5 quick questions about cinema.' },
      { icon: '👆', text: 'Tap the right title.' },
      { icon: '🧠', text: 'Once a day. No streak pressure.' },
    ],
    load: cinemaDaily,
  },
  'todays-gk': {
    emoji: '📅',
    accent: '#1CB0F6',
    tint: '#EEF8FF',
    howTo: [
      { icon: '📅', text: '5 quick questions about today.' },
      { icon: '👆', text: 'Tap an answer. Green means right.' },
      { icon: '🧠', text: 'Once a day. No streak pressure.' },
    ],
    load: todaysGk,
  },
  'maths-daily': {
    emoji: '➗',
    accent: '#58CC02',
    tint: '#F1FBEA',
    howTo: [
      { icon: '➗', text: '5 easy sums.' },
      { icon: '👆', text: 'Tap the answer. No timer.' },
      { icon: '🧠', text: 'Once a day. No streak pressure.' },
    ],
    load: async (date) => ({ questions: mathsDailySet(date) }),
  },
  'word-of-the-day': {
    emoji: '📖',
    accent: '#FF9600',
    tint: '#FFF6E8',
    howTo: [
      { icon: '📖', text: 'See a word.' },
      { icon: '👆', text: 'Tap what it means.' },
      { icon: '⭐', text: 'Learn 5 words a day.' },
    ],
    load: wordOfTheDay,
  },
};
