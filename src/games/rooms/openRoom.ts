import { type Href, router } from 'expo-router';
import { roomRoute, type RoomGame } from '@/nav/roomGames';

export const roomHref = (game: RoomGame, code: string): string => roomRoute(game, code);

export const openRoom = (game: RoomGame, code: string): void => router.push(roomHref(game, code) as Href);
