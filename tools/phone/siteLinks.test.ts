import { PATHS } from '@/nav/links';
import { PATHS as OPENED } from './withSiteLinks';

test('every shared link opens the app on a phone that has it', () => {
  expect(PATHS.filter(([, web]) => !OPENED.some((path) => `/${web}`.startsWith(path)))).toEqual([]);
});
