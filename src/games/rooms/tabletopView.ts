import { isMascotId, mascotFor, type MascotId } from '@/art/mascot/mascotIds';
import { list, num, str, texts, type Raw } from '@/core/records/readers';
import { settings } from '@/platform/settings';
import type { Placed } from './frames';

const TABLETOP_GAMES = ['draw', 'snakes', 'ludo', 'snake-showdown'] as const;
export type TabletopGame = (typeof TABLETOP_GAMES)[number];

export interface TabletopPlayer {
  id: string;
  name: string;
  emoji: string;
  avatar: string | null;
  mascot: MascotId;
  bot: boolean;
  ready: boolean;
  online: boolean;
  away: boolean;
}

/** What the room of every tabletop game says; each reads its own fields from `raw`. */
export interface TabletopView {
  game: TabletopGame;
  code: string;
  hostId: string;
  phase: string;
  state: string;
  seq: number;
  turnSeq: number;
  serverNow: number;
  players: TabletopPlayer[];
  /** Those who have left. */
  former: TabletopPlayer[];
  watchers: number;
  /** Matches played in this room. */
  games: number;
  /** Who asked for another one. */
  rematch: string[];
  /** Who has gone on to pick another game. */
  movedOn: string[];
  placed: Placed[] | null;
  minPlayers: number;
  maxPlayers: number;
  solo: boolean;
  raw: Raw;
}

const isPicture = (value: unknown): value is string =>
  typeof value === 'string' && (value.startsWith('https://') || value.startsWith(`${settings.apiUrl}/`));

export const toPlayers = (players: unknown): TabletopPlayer[] =>
  list(players, ({ id, name, emoji, avatar, mascot, bot, ready, online, away }) => ({
    id: str(id),
    name: str(name, 'roaster'),
    emoji: str(emoji, '🔥'),
    avatar: isPicture(avatar) ? avatar : null,
    mascot: isMascotId(mascot) ? mascot : mascotFor(str(id)),
    bot: bot === true,
    ready: ready === true,
    online: online !== false,
    away: away === true,
  }));

export const toFormer = (people: unknown): TabletopPlayer[] => toPlayers(people).map((person) => ({ ...person, online: false, away: true }));

export const toPlaced = ({ id, rank, score, bot }: Raw): Placed => ({ id: str(id), rank: num(rank), score: num(score), bot: bot === true });

export const toBase = (raw: Raw): TabletopView => ({
  game: TABLETOP_GAMES.find((game) => game === raw.game) ?? 'draw',
  code: str(raw.code),
  hostId: str(raw.hostId),
  phase: str(raw.phase, 'lobby'),
  state: str(raw.state, 'LOBBY'),
  seq: num(raw.seq),
  turnSeq: num(raw.turnSeq),
  serverNow: num(raw.serverNow, Date.now()),
  players: toPlayers(raw.players),
  former: toFormer(raw.former),
  watchers: num(raw.watchers),
  games: num(raw.games),
  rematch: texts(raw.rematch),
  movedOn: texts(raw.movedOn),
  placed: Array.isArray(raw.placed) ? list(raw.placed, toPlaced) : null,
  minPlayers: num(raw.minPlayers, 2),
  maxPlayers: num(raw.maxPlayers, 4),
  solo: raw.solo === true,
  raw,
});
