import { PROMPT_BANK } from '@/match/cardRules';
import { type Database, sql } from '../../database';
import type { Person } from '../people/people';

export const CARD_TABLES = `
  create table roast_cards (person text primary key references people on delete cascade, answers text not null, chips text not null) strict;
`;

export interface StoredCard {
  answers: { key: string; answer: string }[];
  chips: string[];
}

export function cardOf(db: Database, person: string): StoredCard | null {
  const row = db.get<{ answers: string; chips: string }>(sql`select answers, chips from roast_cards where person = ${person}`);
  return row ? { answers: JSON.parse(row.answers) as StoredCard['answers'], chips: JSON.parse(row.chips) as string[] } : null;
}

export const keepCard = (db: Database, person: string, { answers, chips }: StoredCard) =>
  db.run(sql`insert or replace into roast_cards values (${person}, ${JSON.stringify(answers)}, ${JSON.stringify(chips)})`);

const promptOf = (key: string) => PROMPT_BANK.find((prompt) => prompt.key === key)?.text ?? '';

/** Somebody's words without their own name, which many people drop into their jokes. */
export function withoutNames(text: string, { username, display_name }: Pick<Person, 'username' | 'display_name'>): string {
  const names = [username, ...(display_name ?? '').split(/\s+/)].filter((name) => name.length > 1).map((name) => name.replace(/[^\p{L}\p{N}]/gu, '\\$&'));
  return text.replace(new RegExp(`(?<![\\p{L}\\p{N}])(?:${names.join('|')})(?![\\p{L}\\p{N}])`, 'giu'), '•••');
}

/** A card as the app reads it. */
export function toCardAnswer({ answers, chips }: StoredCard, owner: Person, hidden: boolean) {
  return {
    prompts: answers.map(({ key, answer }) => ({ key, prompt: promptOf(key), answer: hidden ? withoutNames(answer, owner) : answer })),
    topics: [],
    topic_ids: [],
    meme: null,
    chips,
  };
}
