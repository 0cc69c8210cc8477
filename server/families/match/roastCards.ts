/*
 * Keeps each person's roast card and turns it into what a viewer may see. Saving goes through the
 * PUT route, which strips contact details, drops choices that aren't the person's to make and
 * replaces the card as a whole. Reading goes through `toCardAnswer`, which looks up pages and the
 * meme afresh and, for a hidden owner, blots out their name. The owner's own view, `myCard`, adds
 * what can be chosen and whether to nudge them.
 */
import type { Context } from 'hono';
import { strArray } from '@/core/records/readers';
import { isHumourKey, ROAST_CARD_LIMITS } from '@/core/records/roastCard';
import { checkDraft, PROMPT_BANK } from '@/match/cardRules';
import { hasPii, withoutPii } from '@/match/contactDetails';
import { myRoastCardNudgePath, myRoastCardPath } from '@/match/matchRoutes';
import { type Database, sql } from '../../database';
import { readInput } from '../../input';
import { badInput } from '../../refusal';
import { asker, type Services } from '../../services';
import { type Person, personById } from '../people/people';
import { mediaOf, readable } from '../posts/postRecords';

/**
 * A deleted post empties `meme` and leaves the card. Page ids sit in JSON, out of reach of such a
 * rule, so a vanished page simply drops out when the card is read.
 */
export const CARD_TABLES = `
  create table roast_cards (
    person text primary key references people on delete cascade, answers text not null, chips text not null,
    buzz text not null default '[]', meme text references posts on delete set null
  ) strict;
  create table card_nudges (person text primary key references people on delete cascade, at text not null) strict;
`;

export interface StoredCard {
  answers: { key: string; answer: string }[];
  chips: string[];
  /** Ids of Buzz pages. */
  buzz?: string[];
  /** The id of a post. */
  meme?: string | null;
}

export function cardOf(db: Database, person: string): Required<StoredCard> | null {
  const row = db.get<{ answers: string; chips: string; buzz: string; meme: string | null }>(sql`select answers, chips, buzz, meme from roast_cards where person = ${person}`);
  return row ? { answers: JSON.parse(row.answers) as StoredCard['answers'], chips: strArray(row.chips), buzz: strArray(row.buzz), meme: row.meme } : null;
}

/**
 * Replaces the whole row: a caller who leaves out `buzz` or `meme` clears them.
 */
export const keepCard = (db: Database, person: string, { answers, chips, buzz = [], meme = null }: StoredCard) =>
  db.run(sql`insert or replace into roast_cards (person, answers, chips, buzz, meme)
    values (${person}, ${JSON.stringify(answers)}, ${JSON.stringify(chips)}, ${JSON.stringify(buzz)}, ${meme})`);

const promptOf = (key: string) => PROMPT_BANK.find((prompt) => prompt.key === key)?.text ?? '';

/** Somebody's words without their own name, which many people drop into their jokes. */
export function withoutNames(text: string, { username, display_name }: Pick<Person, 'username' | 'display_name'>): string {
  // Parts of one letter are skipped, or an initial would blot out single letters all over the
  // text. Escaping comes before the apostrophes, as it would otherwise break the brackets put in
  // for them.
  const names = [username, ...(display_name ?? '').split(/\s+/)].filter((name) => name.length > 1).map((name) => name.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&').replace(/['’]/g, "['’]"));
  // A name counts only where no letter, mark or digit touches it, in any script, so "Kabir’s"
  // becomes "•••’s" while a longer word stays whole. U+FE0F, which ends emoji such as ❤️, is a
  // mark as well and is let through in front of a name.
  return text.replace(new RegExp(`(?<!(?!\\ufe0f)[\\p{L}\\p{M}\\p{N}])(?:${names.join('|')})(?![\\p{L}\\p{M}\\p{N}])`, 'giu'), '•••');
}

interface MemeRow {
  id: string;
  content: string;
  media: string;
}

function toMeme(c: Context, { id, content, media }: MemeRow) {
  const [first] = mediaOf(c, { media });
  // A post without media is of type "text" with no picture; an empty text becomes null.
  return { id, type: first?.type ?? 'text', content: content || null, media_url: first ? (first.thumb ?? first.url) : null };
}

/** A card as `viewer` reads it. */
export function toCardAnswer(c: Context, db: Database, viewer: string, owner: Person, { answers, chips, buzz, meme }: Required<StoredCard>, hidden: boolean) {
  const shown = (text: string) => (hidden ? withoutNames(text, owner) : text);
  // The rows come in the database's order, not in the one chosen, and `topics` and `topic_ids`
  // rely on sharing it.
  const pages = db.all<{ id: string; name: string }>(sql`select id, name from buzz_pages where id in (${buzz})`);
  // Checked at each reading: a post this viewer can't read leaves the meme null for them, though
  // the card still holds it. A null `meme` equals no id and finds nothing.
  const post = db.get<MemeRow>(sql`select id, content, media from posts where id = ${meme} and author <> ${owner.id} and ${readable(viewer)}`);
  return {
    prompts: answers.map(({ key, answer }) => ({ key, prompt: promptOf(key), answer: shown(answer) })),
    topics: pages.map(({ name }) => name),
    topic_ids: pages.map(({ id }) => id),
    meme: post ? toMeme(c, { ...post, content: shown(post.content) }) : null,
    chips,
  };
}

const OFFERED = { pages: 40, memes: 8 };

/** What people write about themselves to be roasted for. */
export function roastCards({ app, db, now }: Services): void {
  db.tables(CARD_TABLES);

  // The limit also decides what can be saved, since the PUT route accepts pages from this list or
  // from the present card.
  const followed = (me: string) =>
    db.all<{ id: string; name: string }>(sql`select id, name from buzz_follows join buzz_pages on id = page where person = ${me} order by name limit ${OFFERED.pages}`);
  /** Posts of others that made them laugh. */
  const laughedAt = (me: string) => sql`from posts join reactions on post = posts.id and person = ${me} and kind = 'laugh'
    where author <> ${me} and ${readable(me)}`;

  function myCard(c: Context, me: string) {
    const card = cardOf(db, me);
    const memes = db.all<MemeRow>(sql`select posts.id, content, media ${laughedAt(me)} order by reactions.at desc limit ${OFFERED.memes}`);
    // True while there are no answers, with or without a card, until the nudge has been noted.
    const isAsked = !card?.answers.length && !db.get(sql`select 1 from card_nudges where person = ${me}`);
    return {
      card: card && toCardAnswer(c, db, me, personById(db, me)!, card, false),
      options: { buzz: followed(me), memes: memes.map((meme) => toMeme(c, meme)) },
      nudge: isAsked,
      available: true,
    };
  }

  app.get(myRoastCardPath.pattern, (c) => c.json(myCard(c, asker(c))));

  app.put(myRoastCardPath.pattern, async (c) => {
    const [me, input] = [asker(c), await readInput(c)];
    const sent = input.raw('answers') ?? [];
    if (!Array.isArray(sent)) throw badInput('"answers" must be a list.');
    const typed = sent.map((entry: unknown) => {
      // A null entry becomes an empty object and is refused below as bad input instead of throwing
      // here.
      const { key, answer } = (entry ?? {}) as Record<string, unknown>;
      if (typeof key !== 'string' || typeof answer !== 'string') throw badInput('Each answer needs its prompt.');
      return { key, answer: answer.trim() };
    });
    const answers = typed.map(({ key, answer }) => ({ key, answer: hasPii(answer) ? withoutPii(answer) : answer }));
    const { error } = checkDraft({ answers, buzz: [], meme: null, chips: [] });
    if (error) throw badInput(error);
    // Pages already on the card stay allowed even if no longer followed, so saving it again
    // doesn't lose them.
    const known = new Set([...followed(me).map(({ id }) => id), ...(cardOf(db, me)?.buzz ?? [])]);
    const buzz = input.texts('buzz').filter((id) => known.has(id)).slice(0, ROAST_CARD_LIMITS.topics);
    // Doubles go before the cut, so a repeated chip takes no second place.
    const chips = [...new Set(input.texts('chips').filter(isHumourKey))].slice(0, ROAST_CARD_LIMITS.chips);
    const wanted = input.raw('meme') ? input.text('meme') : null;
    // The meme already on the card may stay even if the laugh was taken back. A new one may be any
    // readable post they laughed at, also one older than the few on offer.
    const meme = wanted && (wanted === cardOf(db, me)?.meme || db.get(sql`select 1 ${laughedAt(me)} and posts.id = ${wanted}`)) ? wanted : null;
    keepCard(db, me, { answers, chips, buzz, meme });
    // Judged by the typed text; the stored answers have lost their contact details by now.
    return c.json({ ...myCard(c, me), stripped: typed.some(({ answer }) => hasPii(answer)) });
  });

  app.post(myRoastCardNudgePath.pattern, (c) => {
    // Asking twice does no harm: the first time stays.
    db.run(sql`insert or ignore into card_nudges values (${asker(c)}, ${now()})`);
    return c.json({});
  });
}
