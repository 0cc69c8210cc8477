/*
 * Collects the games of all sections into one index with their aliases and tags, and answers
 * searches from it. The index is built at the first search and kept, so whatever decides which
 * games are open must be set before that. A search strips filler words, then tries ever looser
 * readings until one finds something. Scoring, facets and order come from the scoring module.
 */
import { isMinor } from '@/core/people/ageGate';
import type { CatalogueGame, GameSection } from '../CatalogueGame';
import { COUPLES_TILES } from '../couplesTiles';
import { findGame, type LaunchGame } from '../launchGames';
import { SECTIONS, sectionGames } from '../sections';
import { COUPLES_ALIASES, GAME_ALIASES } from './searchAliases';
import { makeEntry, norm, rankEntries, scoreEntry, type SearchEntry } from './searchScore';

/**
 * Given to the same three sections that the "onephone" facet lists; nothing ties the two lists
 * together, so change both.
 */
const ONE_PHONE = ['one phone', 'phone'];

const SECTION_TAGS = new Map([
  [
    'together',
    ['team', 'teams', 'office', 'college', 'fun friday', 'fest', 'hostel', 'group', 'heads up', 'forehead', 'charades', ...ONE_PHONE],
  ],
  ['brain', ['solo', 'quick', 'arcade', 'single player', 'one minute']],
  ['live', ['live', 'online', 'multiplayer', 'friends', 'room code', 'each phone']],
  ['party', ['party', ...ONE_PHONE, 'pass and play', 'pass the phone', 'group', 'offline']],
  ['cinema', ['movies', 'films', 'cinema', 'songs', ...ONE_PHONE]],
  ['daily', ['daily', 'puzzle', 'solo', 'streak', 'brain']],
  ['life', ['daily', 'food', 'cooking', 'biryani', 'chai', 'thali', 'solo', 'life']],
  ['couples', ['couples', 'date', 'love', 'partner', 'romantic', 'boyfriend', 'girlfriend', 'two', 'jodi']],
]);

const REGION_TAGS: Record<LaunchGame['region'], readonly string[]> = {
  bollywood: ['bollywood', 'hindi', 'movies'],
  tollywood: ['tollywood', 'telugu', 'movies'],
  kollywood: ['kollywood', 'tamil', 'movies'],
  hollywood: ['hollywood', 'english', 'movies'],
  party: ['party'],
};

const KIND_TAGS: Record<LaunchGame['kind'], readonly string[]> = {
  songs: ['songs', 'music', 'gaana', 'paatalu', 'antakshari'],
  movies: ['movies', 'films', 'cinema'],
  party: [],
};

/**
 * The patterns must stay without the g flag, as test() would then remember its position from one
 * id to the next.
 */
const ID_TAGS: readonly [RegExp, readonly string[]][] = [
  [/quiz|riddle|maths|pattern|logic|trivia/, ['brain', 'iq']],
  [/cricket|auction/, ['cricket', 'sports', 'ipl']],
];

/**
 * Tags may repeat between the sources; makeEntry normalises them and removes the doubles.
 */
function tagsOf({ id }: CatalogueGame, section: string): readonly string[] {
  const deck = findGame(id);
  return [
    ...(SECTION_TAGS.get(section) ?? []),
    ...(deck ? [...REGION_TAGS[deck.region], ...KIND_TAGS[deck.kind], deck.tag] : []),
    ...ID_TAGS.flatMap(([pattern, tags]) => (pattern.test(id) ? tags : [])),
  ];
}

const gamesOf = (section: GameSection) => (section.id === 'couples' ? COUPLES_TILES : sectionGames(section));

/**
 * Never reset: later changes to the games aren't seen until the module is loaded anew.
 */
let index: SearchEntry[] | null = null;

/** Every game that can be played, once, made at the first search. */
export function searchIndex(): readonly SearchEntry[] {
  if (index) return index;
  const seen = new Set<string>();
  const built: SearchEntry[] = [];
  for (const section of SECTIONS) {
    for (const game of gamesOf(section)) {
      // Ids and hrefs share one set, so a game listed twice, or under two ids with one address,
      // stays with the first section that has it. That section alone decides its tags and section
      // facets.
      if (game.soon || seen.has(game.id) || seen.has(game.href)) continue;
      seen.add(game.id).add(game.href);
      const aliases = [...(GAME_ALIASES.get(game.id) ?? []), ...(COUPLES_ALIASES.get(game.id) ?? [])];
      built.push(makeEntry(game, section.id, section.name, aliases, tagsOf(game, section.id)));
    }
  }
  index = built;
  return built;
}

/** "Word games" are about words, and not about being games. */
const FILLERS = /\b(games?|khel|and)\b/gi;
const tellingOf = (text: string) => norm(text.replace(FILLERS, '')) || text;
/** "Bollywood quiz" means the film games, whose names don't say that they are any. */
const QUIZ = /\bquiz(zes)?\b/g;

/** The games that answer a search, the best first. The couples' corner is closed to minors. */
export function searchGames(query: string, facets: readonly string[] = [], limit = 60): SearchEntry[] {
  const all = searchIndex();
  // Filtered at each search and not in the index, which outlives a change of the age flag.
  const open = isMinor() ? all.filter(({ section }) => section !== 'couples') : all;
  const telling = tellingOf(query);
  // "Pass the phone" is what a whole section does.
  const alike = telling.includes(' ') ? open.filter(({ tags }) => tags.some((tag) => tellingOf(tag) === telling)) : [];
  // Sorted here already; the empty query tells rankEntries to keep that order and apply only
  // facets and limit.
  if (alike.length > 0) return rankEntries(alike.toSorted((a, b) => scoreEntry(telling, b) - scoreEntry(telling, a)), '', facets, limit);
  // The second reading drops "quiz" and runs only if the first found nothing. A search for "quiz"
  // alone keeps its word.
  for (const words of [telling, telling.replace(QUIZ, '').trim() || telling]) {
    const found = rankEntries(open, words, facets, limit);
    if (found.length > 0) return found;
  }
  // Nobody here plays "Ludo King", but Ludo.
  return rankEntries(open.filter(({ n }) => ` ${telling} `.includes(` ${n} `)), '', facets, limit);
}
