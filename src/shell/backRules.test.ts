/*
 * Checks the two pure functions behind the back key: the decision for a given situation, and the
 * reading of the focused tab from nested navigation state.
 */
import { decideBack, EXIT_WINDOW_MS, locateFocus } from './backRules';

/**
 * Home with nothing open and no first press; each case below changes only what it is about.
 */
const home = {
  drawerOpen: false,
  tabsFocused: true,
  canGoBack: false,
  tab: 'index',
  innerPage: 0,
  armedAt: null,
  now: 10_000,
};

// With now at 10000 and a window of 2000, a press armed at 8001 has waited 1999 and exits, one at
// 8000 has waited 2000 and arms anew, and one at 10001 lies in the future and arms too.
test.each([
  [{ drawerOpen: true, tabsFocused: false }, 'closeDrawer'],
  [{ tabsFocused: false, canGoBack: true }, 'pop'],
  [{ tabsFocused: false }, 'deepHome'],
  [{ tab: 'buzz', innerPage: 1 }, 'innerFirst'],
  [{ tab: 'buzz' }, 'homeTab'],
  [{}, 'arm'],
  [{ armedAt: 10_000 - EXIT_WINDOW_MS + 1 }, 'exit'],
  [{ armedAt: 10_000 - EXIT_WINDOW_MS }, 'arm'],
  [{ armedAt: 10_001 }, 'arm'],
])('back with %j: %s', (change, decision) => expect(decideBack({ ...home, ...change })).toBe(decision));

test('finds the focused tab, and whether the tabs are there at all', () => {
  const tabs = { name: '(tabs)', state: { index: 1, routes: [{ name: 'index' }, { name: 'buzz' }] } };
  expect(locateFocus({ index: 0, routes: [tabs] })).toMatchObject({ tabsFocused: true, tab: 'buzz', path: ['(tabs)'] });
  expect(locateFocus({ index: 1, routes: [tabs, { name: 'post/[id]' }] })).toEqual({
    tabsFocused: false,
    tabsAvailable: true,
    tab: '',
    path: ['post/[id]'],
  });
  expect(locateFocus({ routes: [{ name: '(tabs)' }] }).tab).toBe('index');
  expect(locateFocus(undefined).tabsAvailable).toBe(false);
});
