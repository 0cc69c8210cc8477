/*
 * Tests the search from typed text to ranked games, along with its helpers for scoring, squads,
 * marking and past searches. Whole searches run against the real sections, and scoring rules
 * against small made-up entries. The index is built once and shared by all tests, so the playable
 * games are set before any search.
 */
import { resetMinorFlag, syncAgeGates } from '@/core/people/ageGate';
import { storage } from '@/platform/storage';
import { COUPLES_TILES } from '../couplesTiles';
import { setPlayableGames } from '../playable';
import { SECTIONS, sectionGames } from '../sections';
import { looksForSquad } from './looksForSquad';
import { matchedPart } from './matchedPart';
import { loadRecentSearches, withSearch } from './recentSearches';
import { POPULAR } from './searchAliases';
import { searchGames, searchIndex } from './searchIndex';
import { facetOk, makeEntry, norm, parseMinutes, parsePlayers, rankEntries, scoreEntry } from './searchScore';

const all = [...SECTIONS.flatMap(sectionGames), ...COUPLES_TILES];

// Atlas is left out on purpose: a later test expects that a game which can't be played isn't
// found.
beforeAll(() => setPlayableGames(all.map(({ id }) => id).filter((id) => id !== 'atlas')));

/**
 * Has harmless defaults, so that a test states only the field it is about.
 */
const game = (name: string, more = {}) => ({ id: name, emoji: '', name, desc: '', players: '2–4', time: '5 min', color: '', href: '', ...more });
const entry = (name: string, aliases: string[] = [], tags: string[] = [], more = {}) => makeEntry(game(name, more), 'live', 'Live', aliases, tags);

// Covers misspellings, other languages, aliases and filler words. The game must be among the first
// eight, not first, so small changes in scoring don't break a row.
test.each([
  ['saanp seedhi', 'snakes'],
  ['tamboal', 'tambola'],
  ['snkldr', 'snakes'],
  ['raja rani', 'chits-kqtp'],
  ['telugu songs', 'song-te'],
  ['would you rather', 'couples-thisthat'],
  ['housie', 'tambola'],
  ['biryani', 'biryani-builder'],
  ['sports', 'auction'],
  ['lduo', 'ludo'],
  ['tic tac toe', 'xox-classic'],
  ['zero kata', 'xox-classic'],
  ['memory game', 'memory-masala'],
  ['bollywood quiz', 'movie-auction'],
  ['ludo king', 'ludo'],
  ['truth and dare', 'chits-mayhem'],
  ['word games', 'word-flight'],
  ['heads up', 'together-headsup'],
])('“%s” finds %s', (query, id) => expect(searchGames(query).slice(0, 8).map((found) => found.id)).toContain(id));

test.each(['pass the phone', 'Pass and play', 'one phone games'])('“%s” finds the games that share a phone', (query) => {
  const sections = searchGames(query).map(({ section }) => section);
  expect(sections).toContain('party');
  // No other section may slip in, which guards the rule that such a phrase stands for whole
  // sections.
  expect(sections.filter((section) => !['party', 'cinema', 'together'].includes(section))).toEqual([]);
});

test('who looks for people is led to a squad, who looks for a game is not', () => {
  const leads = (query: string) => looksForSquad(query, searchGames(query).length);
  expect(['squad', 'Squads', 'sqaud', 'dost', 'friends', 'play with friends'].filter((query) => !leads(query))).toEqual([]);
  // "dots" is one swap from "dost" and scores 32, but games answer it, so 50 would be needed.
  // "sqaud" scores the same 32 and leads to a squad because no game does.
  expect(['', 's', 'dots', 'ludo', 'square', 'couples', 'zzzz', ...POPULAR].filter(leads)).toEqual([]);
});

test('whatever is suggested finds something, and nothing that is still to come', () => {
  expect(POPULAR.filter((query) => searchGames(query).length === 0)).toEqual([]);
  expect(searchGames('atlas').map(({ id }) => id)).not.toContain('atlas');
  // An empty search lists the index in its own order, up to the limit of 60.
  expect(searchGames('')).toEqual(searchIndex().slice(0, 60));
});

test('minors find no games for couples', () => {
  // Born on the first of January 15 years ago, hence 15 on whatever day the test runs.
  syncAgeGates(`${new Date().getFullYear() - 15}-01-01`);
  const found = searchGames('couples');
  // Reset before the check, so that a failure doesn't leave the flag set for the tests that
  // follow.
  resetMinorFlag();
  expect(found.map(({ section }) => section)).not.toContain('couples');
});

test('scores', () => {
  const snakes = entry('Snakes & Ladders', ['saanp seedhi'], ['live']);
  // The sums show the bonus for the whole text first, then each word: "snakes" starts the name
  // (120) and is a word of it (70). "snkldr" only has its letters in order, and "ladderz" is one
  // letter off.
  expect(['snakes ladders', 'snakes', 'saanp seedhi', 'snkldr', 'ladderz', '🎲', 'zzzz'].map((query) => scoreEntry(query, snakes))).toEqual([
    200 + 70 + 70,
    120 + 70,
    150 + 50 + 50,
    12,
    32,
    0,
    0,
  ]);
  // 70 and 50 make 120, which is enough to forgive the unknown third word. Below, 45 and 38 make
  // 83, short of 90, so everything is lost.
  expect(scoreEntry('snakes saanp zzzz', snakes)).toBe(70 + 50);
  expect(scoreEntry('nake aan zzzz', snakes)).toBe(0);
  // Equal scores are ordered by name.
  expect(rankEntries([entry('Bee game'), entry('Ant game')], 'game').map(({ name }) => name)).toEqual(['Ant game', 'Bee game']);
  // A facet that nobody knows lets nothing through.
  expect(rankEntries([snakes], 'snakes', ['none'])).toEqual([]);
});

test('texts, players and minutes are read as people write them', () => {
  // Accents and apostrophes vanish, while Cyrillic and emoji become spaces. The expected text is
  // decomposed too, since that is the form norm leaves it in.
  expect([norm('Dumb-Charades!!'), norm('Café don’t'), norm('लूडो గేమ్ Игра'), norm('🎲')]).toEqual(['dumb charades', 'cafe dont', 'लूडो గేమ్'.normalize('NFKD'), '']);
  expect(['Solo', '2', '3+', '2–4', 'all'].map(parsePlayers)).toEqual([[1, 1], [2, 2], [3, 99], [2, 4], [1, 99]]);
  expect(['5 min', '45 sec – 2 min', '75 sec'].map(parseMinutes)).toEqual([5, 2, null]);
  expect(['5 min', '6 min', '75 sec'].map((time) => facetOk('quick', entry('x', [], [], { time })))).toEqual([true, false, true]);
  expect(['2', '1–8', '3+', 'Solo'].map((players) => facetOk('two', entry('x', [], [], { players })))).toEqual([true, true, false, false]);
});

test('what was searched before is offered again, whatever the storage holds', () => {
  const stored = (text: string) => {
    storage.setItem('play.search.recent.v1', text);
    return loadRecentSearches();
  };
  // Broken JSON and a value that isn't a list both give an empty list; in a list only the texts
  // survive.
  expect([stored('{'), stored('{}'), stored('["a",1]')]).toEqual([[], [], ['a']]);
  expect(stored(JSON.stringify(Array.from({ length: 12 }, String)))).toHaveLength(8);
  // The new spelling replaces the old one.
  expect(withSearch(['Ludo', 'chai'], ' ludo ')).toEqual(['ludo', 'chai']);
});

// The match keeps the name's own capitals. When the whole query isn't found its words are tried in
// turn, so "telugu songs" marks "Telugu"; a misspelling marks nothing.
test.each([
  ['Draw & Guess', 'GUESS', ['Draw & ', 'Guess', '']],
  ['Telugu Song Guess', 'telugu songs', ['', 'Telugu', ' Song Guess']],
  ['Ludo', 'luddo', ['Ludo', '', '']],
])('in %s “%s” is marked', (name, query, parts) => expect(matchedPart(name, query)).toEqual(parts));
