/*
 * Checks the settings search and the link words against the real list of sections, so renaming a
 * title or a setting can change what is expected here. The last test compares that list with the
 * route files on disk.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { offeredSections } from './hub/offeredSections';
import { searchSettings } from './searchSettings';
import { sectionForParam, SETTINGS_SECTIONS } from './settingsSections';

// "post" gives hidden without a setting because a matching title ends the search in that section.
// "dark sounds" finds nothing, as no single name holds both words.
test.each([
  ['dark', ['appearance: Dark mode']],
  ['mode-DARK', ['appearance: Dark mode']],
  ['post', ['saved: Saved posts', 'archive: Archived posts', 'hidden']],
  ['sound', ['sound', 'chat: Chat sounds']],
  ['acc', ['blocked', 'muted', 'account']],
  ['dark sounds', []],
  ['wifi', []],
])('"%s" finds %j', (query, found) => {
  expect(searchSettings(query).map(({ section, match }) => (match ? `${section.key}: ${match}` : section.key))).toEqual(found);
});

test('a switch is found once its area has arrived', () => {
  const found = (areas: object) => searchSettings('chat sounds', offeredSections(areas, false)).map(({ section }) => section.key);
  expect([found({}), found({ chatSounds: true })]).toEqual([[], ['chat']]);
});

test('a query without words finds everything', () => {
  const all = searchSettings('');
  expect(searchSettings('!!!')).toEqual(all);
  // Without this, two empty lists would pass as equal.
  expect(all.length).toBeGreaterThan(10);
});

test.each([
  [' Theme ', 'appearance'],
  ['SOUND', 'sound'],
  ['settings', null],
  ['icons', null],
  [7, null],
  ['constructor', null],
])('the link word %j leads to %j', (param, key) => {
  expect(sectionForParam(param)).toBe(key);
});

test('every section leads to a screen', () => {
  const routes = join(__dirname, '../../app/settings');
  // Keeps the keys that have no route file, so a failure names them.
  expect(SETTINGS_SECTIONS.filter(({ key }) => !existsSync(join(routes, `${key}.tsx`)))).toEqual([]);
});
