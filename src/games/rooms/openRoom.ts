import { roomRoute, type RoomGame } from '@/nav/roomGames';
import { toRoom } from '@/nav/toRoom';

export const roomHref = (game: RoomGame, code: string): string => roomRoute(game, code);

export const openRoom = (game: RoomGame, code: string): void => void toRoom(roomHref(game, code));
