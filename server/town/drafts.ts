/*
 * Turns the tables of captions, polls, roasts, links and quotes into one list of drafts, most of
 * them without an author. draftPosts maps each table to the same Draft shape, shuffles the lot
 * with the caller's Random and puts the handwritten TOP in front. Position matters afterwards:
 * publish in fillTown derives a post's id from it, and posts further down get a greater age.
 */
import { CAPTIONS, CLIP_CAPTIONS } from './captions';
import { POLLS } from './polls';
import type { Random } from './random';
import { ROASTS } from './roasts';
import { LINKS, QUOTES, type TownLink } from './words';

/** A post before it has an author: `{f}` and `{g}` still wait for names. */
export interface Draft {
  type: 'roast' | 'text' | 'image' | 'video' | 'poll';
  topic: string;
  words: string;
  by?: string;
  about?: string;
  options?: string[];
  scene?: string;
  /**
   * Goes with scene: publish reads it whenever a scene is set.
   */
  variant?: number;
  clip?: string;
  link?: TownLink;
  quotes?: boolean;
}

/** The first screen shows one of each kind. */
const TOP: Draft[] = [
  { type: 'roast', topic: 'traffic', by: 'meher', about: 'arjun', scene: 'tapri', variant: 0, words: '{f} is “five minutes away”. Bhai, from which planet?' },
  {
    type: 'poll',
    topic: 'apps',
    by: 'dev',
    about: 'arjun',
    words: 'Who replies “haha” after three business days?',
    options: ['{f}', '{f}, but on a second phone', 'Me. I am sorry.'],
  },
  { type: 'roast', topic: 'apps', by: 'riya', about: 'kabir', words: '{f}’s playlist has a skip button with trust issues.' },
  { type: 'video', topic: 'hostel', by: 'ishaan', about: 'kabir', clip: 'snooze', words: 'CCTV from {f}’s room.' },
  { type: 'image', topic: 'food', by: 'kabir', about: 'zoya', scene: 'lastMomo', variant: 1, words: 'Friendship ends at the last momo.' },
  { type: 'roast', topic: 'hostel', by: 'zoya', about: 'kabir', words: '{f} washed one plate and wants it mentioned in the minutes.' },
];

/** Five hundred posts in the order in which they show, the newest first. */
export function draftPosts(random: Random, count: number): Draft[] {
  // Compares the raw templates, braces included, so a pool line that TOP already uses doesn't show
  // twice.
  const said = new Set(TOP.map(({ words }) => words));
  const roasts = Object.entries(ROASTS).flatMap(([topic, lines]) =>
    lines.map((words): Draft => ({ type: words.includes('{f}') ? 'roast' : 'text', topic, words })),
  );
  // The line's index becomes its variant, so reordering captions also changes which picture each
  // one asks for. A caption with {f} becomes a roast but keeps its scene.
  const pictures = Object.entries(CAPTIONS).flatMap(([scene, { topic, lines }]) =>
    lines.map((words, variant): Draft => ({ type: words.includes('{f}') ? 'roast' : 'image', topic, words, scene, variant })),
  );
  const clips = Object.entries(CLIP_CAPTIONS).flatMap(([clip, { topic, lines }]) => lines.map((words): Draft => ({ type: 'video', topic, words, clip })));
  const polls = POLLS.map(({ topic, question, options }): Draft => ({ type: 'poll', topic, words: question, options }));
  const links = LINKS.map((link): Draft => ({ type: 'text', topic: link.topic, words: `${link.words} ${link.url}`, link }));
  const quotes = QUOTES.map((words): Draft => ({ type: 'text', topic: 'genz', words, quotes: true }));

  const rest = random.shuffled([...roasts, ...pictures, ...clips, ...polls, ...links, ...quotes]).filter(({ words }) => !said.has(words));
  // TOP counts towards the total: 500 leaves room for 494 others. A smaller pool gives a shorter
  // list.
  return [...TOP, ...rest].slice(0, count);
}
