/*
 * Holds the app's link patterns against the prefixes of the Android link filter; a link without a
 * prefix fails the test by name.
 */
import { PATHS } from '@/nav/links';

const { PATHS: opened } = require('./withSiteLinks') as { PATHS: string[] };

test('every shared link opens the app on a phone that has it', () => {
  expect(PATHS.filter(([, web]) => !opened.some((path) => `/${web}`.startsWith(path)))).toEqual([]);
});
