/*
 * Names a game by the record's trimmed name, else by `gameTitle`.
 */
import { gameTitle } from '../catalogue/gameTitle';
import type { ResultShare } from './resultRecord';

export const gameNameOf = ({ gameId, gameName }: Pick<ResultShare, 'gameId' | 'gameName'>): string => gameName?.trim() || gameTitle(gameId);
