/*
 * Declares the REST paths of the Movie Auction: three to browse industries, actors and an actor's
 * movies, one for settings and four for rooms, with slots for `actorId` and `code`.
 */
import { route } from '@/core/rest/route';

export const maIndustriesPath = route`/v1/games/movie-auction/industries`;
export const maActorsPath = route`/v1/games/movie-auction/actors`;
export const maMoviesPath = route`/v1/games/movie-auction/actors/${'actorId'}/movies`;
export const maSettingsPath = route`/v1/games/movie-auction/settings`;
export const maRoomsPath = route`/v1/games/movie-auction/rooms`;
export const maRoomPath = route`/v1/games/movie-auction/rooms/${'code'}`;
export const maJoinPath = route`/v1/games/movie-auction/rooms/${'code'}/join`;
export const maNamePath = route`/v1/games/movie-auction/rooms/${'code'}/name`;
