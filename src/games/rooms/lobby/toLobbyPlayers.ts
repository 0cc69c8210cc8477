import { mascotDpFor } from '@/art/avatars/avatarSeeds';
import { avatarFor } from '@/core/rest/Api';
import { toPlayers } from '../tabletopView';
import type { LobbyPlayer } from './lobbyRules';

/** The people of a room as lobbies and results show them. Whoever has no picture keeps the one that the app draws for their name. */
export const toLobbyPlayers = (players: unknown): LobbyPlayer[] =>
  toPlayers(players).map(({ id, name, ready, bot, online, mascot, avatar }) => ({
    id,
    name,
    ready,
    bot,
    online,
    mascot,
    photo: avatar ?? avatarFor(mascotDpFor(name).seed),
  }));
