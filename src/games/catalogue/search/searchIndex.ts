import { isMinor } from '@/core/people/ageGate';
import type { CatalogueGame, GameSection } from '../CatalogueGame';
import { COUPLES_TILES } from '../couplesTiles';
import { findGame, type LaunchGame } from '../launchGames';
import { SECTIONS, sectionGames } from '../sections';
import { COUPLES_ALIASES, GAME_ALIASES } from './searchAliases';
import { makeEntry, norm, rankEntries, scoreEntry, type SearchEntry } from './searchScore';

const SECTION_TAGS = new Map([
  [
    'together',
    ['team', 'teams', 'office', 'college', 'fun friday', 'fest', 'hostel', 'group', 'heads up', 'forehead', 'charades', 'one phone'],
  ],
  ['brain', ['solo', 'quick', 'arcade', 'single player', 'one minute']],
  ['live', ['live', 'online', 'multiplayer', 'friends', 'room code', 'each phone']],
  ['party', ['party', 'one phone', 'pass and play', 'group', 'offline']],
  ['cinema', ['movies', 'films', 'cinema', 'songs', 'one phone']],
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

const ID_TAGS: readonly [RegExp, readonly string[]][] = [
  [/quiz|riddle|maths|pattern|logic|trivia/, ['brain', 'iq']],
  [/cricket|auction/, ['cricket', 'sports', 'ipl']],
];

function tagsOf({ id }: CatalogueGame, section: string): readonly string[] {
  const deck = findGame(id);
  return [
    ...(SECTION_TAGS.get(section) ?? []),
    ...(deck ? [...REGION_TAGS[deck.region], ...KIND_TAGS[deck.kind], deck.tag] : []),
    ...ID_TAGS.flatMap(([pattern, tags]) => (pattern.test(id) ? tags : [])),
  ];
}

const gamesOf = (section: GameSection) => (section.id === 'couples' ? COUPLES_TILES : sectionGames(section));

let index: SearchEntry[] | null = null;

/** Every game that can be played, once, made at the first search. */
export function searchIndex(): readonly SearchEntry[] {
  if (index) return index;
  const seen = new Set<string>();
  const built: SearchEntry[] = [];
  for (const section of SECTIONS) {
    for (const game of gamesOf(section)) {
      if (game.soon || seen.has(game.id) || seen.has(game.href)) continue;
      seen.add(game.id).add(game.href);
      const aliases = [...(GAME_ALIASES.get(game.id) ?? []), ...(COUPLES_ALIASES.get(game.id) ?? [])];
      built.push(makeEntry(game, section.id, section.name, aliases, tagsOf(game, section.id)));
    }
  }
  index = built;
  return built;
}

/** "Memory game" means Memory Masala, and "bollywood quiz" the film games, whose names don't say that they are any. */
const SAYS_NOTHING = /\b(games?|quiz(?:zes)?|khel|and)\b/gi;

/** Fewer points come from chance, as for "word game" from "snake game". */
const SURE = 100;

/** Nobody here plays "Ludo King", but Ludo. */
function namesakes(entries: readonly SearchEntry[], query: string, facets: readonly string[]): SearchEntry[] {
  const words = new Set(norm(query).split(' ').filter((word) => word.length >= 4));
  return [...words].flatMap((word) => rankEntries(entries, word, facets).filter((entry) => entry.words[0] === word));
}

/** The games that answer a search, the best first. The couples' corner is closed to minors. */
export function searchGames(query: string, facets: readonly string[] = [], limit = 60): SearchEntry[] {
  const all = searchIndex();
  const open = isMinor() ? all.filter(({ section }) => section !== 'couples') : all;
  const telling = query.replace(SAYS_NOTHING, '').trim();
  const answers = (words: string) => ({ words, found: rankEntries(open, words, facets, limit) });
  const fit = ({ words, found }: ReturnType<typeof answers>) => (found[0] ? scoreEntry(words, found[0]) : 0);
  const [asked, told] = [answers(query), answers(telling)];
  const { found } = fit(asked) >= Math.min(SURE, fit(told)) ? asked : told;
  return found.length > 0 ? found : namesakes(open, query, facets);
}
