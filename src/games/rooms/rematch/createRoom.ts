import { str, type Raw } from '@/core/records/readers';
import { Api } from '@/core/rest/Api';
import { post } from '@/core/rest/calls';
import { route } from '@/core/rest/route';
import { isChitMode } from '@/games/chits/chitModes';
import { openCourt } from '@/games/court/openCourt';
import { isXoxVariant } from '@/games/xox/xoxVariants';
import { isRoomGame, type RoomGame } from '@/nav/roomGames';
import { roomsPath } from '../roomRoutes';

const movieAuctionsPath = route`/v1/games/movie-auction/rooms`;
const deckRoomsPath = route`/v1/deck-rooms/rooms`;

/** Reads a setting, or nothing when it is of another kind. */
interface Wanted {
  text: (name: string) => string | undefined;
  number: (name: string) => number | undefined;
  flag: (name: string) => boolean;
}

const wantedIn = (settings: Raw): Wanted => ({
  text: (name) => (typeof settings[name] === 'string' ? settings[name] : undefined),
  number: (name) => (typeof settings[name] === 'number' ? settings[name] : undefined),
  flag: (name) => settings[name] === true,
});

const oneOfSizes = <Size extends number>(size: number | undefined, sizes: readonly Size[]) => sizes.find((known) => known === size);
const unnamed = { name: '', emoji: '' };

type Create = (mode: string, wanted: Wanted) => Promise<{ code?: unknown }> | null;

const CREATE: Record<RoomGame, Create> = {
  party: (mode) => post(roomsPath('party'), { mode: mode || 'imposter', ...unnamed }),
  chits: (mode) => post(roomsPath('chits'), { mode: isChitMode(mode) ? mode : 'kqtp' }),
  tambola: () => post(roomsPath('tambola')),
  atlas: (mode) => post(roomsPath('atlas'), { mode: mode || 'places' }),
  auction: (mode) => post(roomsPath('auction'), { mode: mode || 'ipl' }),
  'movie-auction': (_, { text, number }) =>
    post(movieAuctionsPath(), { budget: number('budget'), industry: text('industry'), actorId: text('actorId') }),
  bingo(_, { text, number, flag }) {
    const deckId = text('deckId');
    return deckId ? Api.bingoCreate(deckId, { size: oneOfSizes(number('size'), [3, 5]), fullHouse: flag('fullHouse') }) : null;
  },
  guess(_, { text }) {
    const packId = text('packId');
    return packId ? post(roomsPath('guess'), { packId }) : null;
  },
  court(_, { text }) {
    const channelId = text('channelId');
    return channelId ? openCourt(channelId) : null;
  },
  cricket: (mode, { text, number, flag }) =>
    mode === 'umpire'
      ? post(roomsPath('cricket'), { mode, title: text('title'), overs: number('overs') ?? 2, multiplier: flag('multiplier') })
      : null,
  squad: () => null,
  couples: () => null,
  deck(_, { text }) {
    const deckId = text('deckId');
    return deckId ? post(deckRoomsPath(), { deckId, ...unnamed }) : null;
  },
  draw: (_, { text }) => post(roomsPath('draw'), { category: text('category') }),
  snakes: (_, { text, number }) =>
    post(roomsPath('snakes'), { board: text('board'), rules: text('rules'), pack: text('pack'), secs: number('secs') }),
  ludo: (mode, { text, number }) => post(roomsPath('ludo'), { mode: mode || text('mode'), secs: number('secs') }),
  'snake-showdown': (_, { text, number }) => post(roomsPath('snake-showdown'), { fill: number('fill'), level: text('level') }),
  xox: (mode) => post(roomsPath('xox'), { variant: isXoxVariant(mode) ? mode : 'classic', ...unnamed }),
  boxes: (_, { number }) => post(roomsPath('boxes'), { size: oneOfSizes(number('size'), [12, 16, 20]) ?? 9, ...unnamed }),
};

/** Opens a room of any game, as an earlier one was set; null when that can't be done from here. */
export async function createRoom(game: string, mode: string, settings?: Raw | null): Promise<string | null> {
  const room = isRoomGame(game) ? await CREATE[game](mode, wantedIn(settings ?? {})) : null;
  return room && (str(room.code) || null);
}
