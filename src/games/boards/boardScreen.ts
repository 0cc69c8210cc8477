import { type Href, router } from 'expo-router';
import { route } from '@/core/rest/route';
import { pushOnce } from '@/nav/pushOnce';

const boardScreen = route`/leaderboard/${'gameId'}`;

/** On top of where one is. */
export const openBoard = (gameId: string): void => pushOnce(boardScreen(gameId) as Href);

/** In place of where one is. */
export const replaceByBoard = (gameId: string): void => router.replace(boardScreen(gameId) as Href);
