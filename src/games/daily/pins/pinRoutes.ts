import { route } from '@/core/rest/route';

export const dailyContentPath = route`/v1/game-content/daily`; // GET ?date → {pins: {game: content}}
