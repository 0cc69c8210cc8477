import { route } from '@/core/rest/route';

export const nextQuestionsPath = route`/v1/questions/next`; // GET ?category&count&lang&tag&has&type&difficulty → {items}
export const dailyQuestionsPath = route`/v1/questions/daily`; // GET ?category&date → {items, region}
