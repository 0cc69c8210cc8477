import { loadIndustry } from '../../questions/cinema/loadIndustry';
import { loadDailySet } from '../../questions/dailySets';
import { bundledQuestions } from '../../questions/bundledQuestions';
import { readSnapshot } from '../../saves/saveStore';
import { cinemaRegionFor, cinemaSet, DAILY_SET_SIZE, mathsDailySet, offlineGk, type Question, wordOfDaySet } from './dailyQuestions';

export type QuizId = 'cinema-daily' | 'todays-gk' | 'maths-daily' | 'word-of-the-day';

interface Quiz {
  emoji: string;
  accent: string;
  tint: string;
  howTo: readonly { icon: string; text: string }[];
  /** Never fails: without the server the phone has questions of its own. */
  load: (date: string) => Promise<Question[]>;
}

/** The day has three facts of its own; two that are always true make it five. */
async function todaysGk(date: string): Promise<Question[]> {
  const evergreen = async () => offlineGk(date, bundledQuestions(GK.map((fact) => ({ ...fact, category: 'gk' }))));
  const { default: GK } = await import('../../questions/content/gk.json');
  const set = await loadDailySet('gk', date, { lock: readSnapshot('daily:todays-gk') !== null, offline: evergreen });
  return [...set.items, ...(await evergreen())].slice(0, DAILY_SET_SIZE);
}

export const QUIZZES: Record<QuizId, Quiz> = {
  'cinema-daily': {
    emoji: '🎬',
    accent: '#FF4B8B',
    tint: '#FFF1F6',
    howTo: [
      { icon: '🎬', text: '5 films, told badly.' },
      { icon: '👆', text: 'Tap the right title.' },
      { icon: '🧠', text: 'Once a day. No streak pressure.' },
    ],
    load: async (date) => cinemaSet(date, (await loadIndustry(cinemaRegionFor(date))).films),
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
    load: async (date) => mathsDailySet(date),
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
    load: async (date) => wordOfDaySet(date, (await import('./content/words.json')).default),
  },
};
