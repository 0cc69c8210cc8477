import { type Href, router } from 'expo-router';
import { route } from '@/core/rest/route';

const boardScreen = route`/leaderboard/${'gameId'}`;

/** On top of where one is. */
export const openBoard = (gameId: string): void => router.push(boardScreen(gameId) as Href);

/** In place of where one is. */
export const replaceByBoard = (gameId: string): void => router.replace(boardScreen(gameId) as Href);
