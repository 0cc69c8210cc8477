import { randomUUID } from 'node:crypto';
import { isCouplesDeck } from '@/games/catalogue/spec/deckChecks';
import { toDeck } from '@/games/decks/AiDeck';
import { deckPalette } from '@/games/decks/deckPalette';
import { toLiveCards } from '@/games/decks/live/liveCard';
import type { RoomDeck } from '@/games/decks/live/deckRoom';
import type { AiGameSpec } from '@/games/decks/writing/aiGameSpec';
import { type Database, sql } from '../../database';
import { Refusal } from '../../refusal';
import { reachable } from '../people/people';
import COMMUNITY from './content/community.json';

export const DECK_TABLES = `
  create table decks (id text primary key, owner text not null references people on delete cascade, public integer not null,
    plays integer not null default 0, body text not null, at text not null) strict;
  create index decks_by_owner on decks (owner, at);
  create table decks_written (person text not null references people on delete cascade, day integer not null) strict;
`;

interface Row {
  id: string;
  owner: string;
  username: string;
  public: number;
  plays: number;
  body: string;
}

const FIELDS = sql`select decks.id, owner, username, public, plays, body from decks join people on people.id = owner`;

export const deckOf = ({ id, username, public: isPublic, plays, body }: Row) => ({
  ...(JSON.parse(body) as object),
  id,
  plays,
  likes: 0,
  visibility: isPublic ? 'public' : 'private',
  moderation_status: 'approved',
  owner_username: username,
});

const KIND = new Map([['wouldyou', 'would-you-rather']]);

interface KeptDeck extends Omit<AiGameSpec, 'kind' | 'cards'> {
  kind: string;
  cards: readonly object[];
  /** The kind of room whose cards these are. */
  source?: string;
}

/** A written deck in the form that phones read. */
function bodyOf({ kind, cards, tagline, theme, style, scoring, ...about }: KeptDeck): string {
  const couples = isCouplesDeck({ kind });
  const look = { palette: theme?.palette ?? deckPalette({ title: about.title, kind }), tagline, style, scoring, ...(couples && { couples }) };
  return JSON.stringify({ ...about, kind: KIND.get(kind) ?? kind, cards, extras: { deck: look } });
}

/** Everybody reads what is public; what is private exists for its owner alone. */
export function readDeck(db: Database, id: string, me: string): Row {
  const row = db.get<Row>(sql`${FIELDS} where decks.id = ${id} and (owner = ${me} or (public = 1 and ${reachable(me, sql`owner`)}))`);
  // A result that was shared leads here too, and its friends can't know that the deck is still private.
  if (!row) throw new Refusal(404, 'not_found', 'It’s gone, or whoever made it hasn’t published it yet. Ask them.');
  return row;
}

export function ownDeck(db: Database, id: string, me: string): Row {
  const row = readDeck(db, id, me);
  if (row.owner !== me) throw new Refusal(403, 'not_yours', 'That deck is somebody else’s.');
  return row;
}

export const decksBy = (db: Database, owner: string): Row[] => db.all<Row>(sql`${FIELDS} where owner = ${owner} order by at desc limit 100`);
export const communityDecks = (db: Database, me: string): Row[] => db.all<Row>(sql`${FIELDS} where public = 1 and ${reachable(me, sql`owner`)} order by plays desc, at desc limit 100`);

/** How many decks somebody has kept from rooms on that day. */
export const draftsOn = (db: Database, owner: string, at: string): number =>
  db.get<{ count: number }>(sql`select count(*) as count from decks where owner = ${owner} and json_extract(body, '$.source') is not null and substr(at, 1, 10) = ${at.slice(0, 10)}`)!.count;

/** Keeps a deck; a title that its owner has already gets a number. */
export function keepDeck(db: Database, owner: string, spec: KeptDeck, at: string): string {
  const titles = decksBy(db, owner).map(({ body }) => (JSON.parse(body) as { title: string }).title);
  let { title } = spec;
  for (let part = 2; titles.includes(title); part += 1) title = `${spec.title}, part ${part}`;
  const id = randomUUID();
  db.run(sql`insert into decks (id, owner, public, body, at) values (${id}, ${owner}, 0, ${bodyOf({ ...spec, title })}, ${at})`);
  return id;
}

/** What townspeople have made, put on the shelf when somebody first looks for it. */
export function shelveTownDecks(db: Database, at: string): void {
  if (db.get(sql`select 1 from decks where id like 'town-%' limit 1`)) return;
  db.together(() =>
    COMMUNITY.forEach(({ maker, ...deck }, i) => {
      const owner = db.get<{ id: string }>(sql`select id from people where username = ${maker}`);
      const plays = Math.round(2400 / (1 + i) ** 0.8) + ((i * 37) % 23);
      if (owner) db.run(sql`insert into decks values (${`town-${i + 1}`}, ${owner.id}, 1, ${plays}, ${bodyOf(deck as unknown as AiGameSpec)}, ${at})`);
    }),
  );
}

/** A deck as a live room deals it; couples have rooms of their own. */
export function roomDeckOf(db: Database, id: string, me: string): RoomDeck {
  const deck = toDeck(deckOf(readDeck(db, id, me)));
  if (isCouplesDeck(deck)) throw new Refusal(409, 'for_two', 'Couples decks stay private between you two.');
  const cards = toLiveCards(deck.cards, deck.kind);
  if (cards.length < 3) throw new Refusal(409, 'too_few_cards', 'That deck has too few cards to play live.');
  return { id, title: deck.title, emoji: deck.emoji, kind: deck.kind, cards };
}
