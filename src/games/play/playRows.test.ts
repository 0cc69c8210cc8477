/*
 * Checks which rows the Play tab is built from, and in what order, as the set of playable games,
 * the plan and the chosen chip change. `setPlayableGames` changes state shared by the whole
 * module, so each test sets it before building anything and again whenever it needs another set.
 */
import { DEFAULT_PLAY_PLAN } from '@/home/shelves/playPlan';
import { COUPLES_TILES } from '../catalogue/couplesTiles';
import { rotatingFeaturedId } from '../catalogue/featured';
import { setPlayableGames } from '../catalogue/playable';
import { SECTIONS, sectionGames } from '../catalogue/sections';
import { buildPlayRows, chipGames, featuredGame, heroPick, openChips } from './playRows';

const everything = [...SECTIONS.flatMap(sectionGames), ...COUPLES_TILES].map(({ id }) => id);
const now = Date.parse('2026-03-02T12:00:00Z');
const rowsOf = (more: Partial<Parameters<typeof buildPlayRows>[0]> = {}) => buildPlayRows({ jump: [], chip: 'cinema', ...more });
/**
 * Pairs of tiles are left out, so the expected lists show the tab's structure without depending on
 * how many games a section holds.
 */
const keysOf = (more = {}) => rowsOf(more).filter(({ type }) => type !== 'pair').map(({ key }) => key);

test('the whole tab, with everything to play', () => {
  setPlayableGames([...everything, 'mine']);
  const heads = ['h:quick', 'h:friends', 'friends', 'r:live', 'h:together', 'r:together', 'h:party', 'r:party'];
  const couples = ['h:couples', 'r:couples'];
  const browse = ['league', 'h:browse', 'chips'];
  expect(keysOf({ hero: heroPick(now) })).toEqual(['hero', 'daily', ...heads, ...browse, ...couples, 'ai', 'footer']);
  // The early plan moves the couples block ahead of the league and browse rows and leaves the rest
  // in order. No hero is passed here, so no hero row appears.
  expect(keysOf({ plan: { ...DEFAULT_PLAY_PLAN, couplesEarly: true } })).toEqual(['daily', ...heads, ...couples, ...browse, 'ai', 'footer']);
  expect(keysOf({ minor: true })).not.toContain('h:couples');
  expect(keysOf({ chip: 'mine' })).toContain('empty:mine');
});

test('with two games to play, only they are offered', () => {
  setPlayableGames(['ludo', 'auto-dash', 'snakes']);
  // Sections with nothing playable lose heading and rail alike, while the chosen cinema chip keeps
  // a row of its own to say that it is empty.
  expect(keysOf()).toEqual(['daily', 'h:quick', 'h:friends', 'friends', 'r:live', 'league', 'h:browse', 'chips', 'empty:cinema', 'footer']);
  const live = rowsOf({ plan: { ...DEFAULT_PLAY_PLAN, liveFirst: ['snakes', 'tambola'] } }).find(({ key }) => key === 'r:live');
  // The plan's first choice, snakes, moves ahead of ludo. Tambola is in the plan as well but isn't
  // playable, so it is skipped.
  expect(live?.type === 'rail' && live.games.map(({ id }) => id)).toEqual(['snakes', 'ludo']);
  expect(openChips().map(({ id }) => id)).toEqual(['brain', 'live']);
  expect(heroPick(now)).toBeNull();
});

test('the featured game is one that can be played', () => {
  setPlayableGames(everything);
  expect(featuredGame(now, 'together-taboo')?.id).toBe('together-taboo');
  // Ludo is asked for and playable, yet it isn't taken; the pick falls back to the one in rotation
  // for that moment.
  expect(featuredGame(now, 'ludo')?.id).toBe(rotatingFeaturedId(now));
  setPlayableGames(['together-hum']);
  // With one playable game left, that game is the pick, whatever was asked for.
  expect(featuredGame(now, 'ludo')?.id).toBe('together-hum');
  expect(chipGames('together')).toHaveLength(1);
});
