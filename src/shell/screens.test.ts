import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { APP_SCREENS, OPEN_SCREENS } from './screens';

const APP = join(__dirname, '../../app');

/** The names that the root stack gives to what lies in `app`: a folder with a layout is one screen. */
function screensIn(folder = ''): string[] {
  return readdirSync(join(APP, folder), { withFileTypes: true }).flatMap((entry) => {
    const path = folder + entry.name;
    if (entry.isDirectory()) return existsSync(join(APP, path, '_layout.tsx')) ? [path] : screensIn(`${path}/`);
    return /^[+_]/.test(entry.name) ? [] : [path.replace(/\.tsx$/, '')];
  });
}

test('every screen is either for signed-in users or open to all, on purpose', () => {
  expect(screensIn().sort()).toEqual([...Object.keys(APP_SCREENS), ...OPEN_SCREENS].sort());
});
