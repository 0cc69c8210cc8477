/*
 * Checks the rules for the controls over a post: when they hide and return, which touches they
 * keep from the media, and which name stands under the username. The claims live in module
 * variables, so the tests that set them also reset them.
 */
import type { Post } from '@/core/records/post';
import { linkPressHandlers, resetLinkTapClaim } from '@/feed/linkTap';
import { authorFullName } from './authorFullName';
import { CHROME_CLAIM_MS, claimChromeTouch, chromeTouchClaimed, mediaTapBlocked, resetChromeClaim } from './chromeClaim';
import { CHROME_INITIAL, type ChromeAction, type ChromeState, chromeReducer } from './chromeRules';

/**
 * Plays the actions in order from the initial state.
 */
const after = (...actions: ChromeAction[]): ChromeState => actions.reduce(chromeReducer, CHROME_INITIAL);
const tap: ChromeAction = { type: 'mediaTap' };
const sheet = (open: boolean): ChromeAction => ({ type: 'sheet', open });

// While a sheet is open a tap hides nothing. A close without an open still shows the chrome, and
// the pins stay at 0 instead of going to -1.
test.each<[string, ChromeAction[], ChromeState]>([
  ['a tap hides it', [tap], { visible: false, pins: 0 }],
  ['a second tap brings it back', [tap, tap], CHROME_INITIAL],
  ['the next page brings it back', [tap, { type: 'page' }], CHROME_INITIAL],
  ['an open menu holds it up', [tap, sheet(true), tap], { visible: true, pins: 1 }],
  ['closing more than was opened counts as none', [tap, sheet(false)], CHROME_INITIAL],
])('chrome: %s', (_, actions, state) => expect(after(...actions)).toEqual(state));

test('nothing changes, nothing is drawn anew', () => {
  // toBe asks for the same object, since React skips the redraw only when a reducer returns the
  // very state it had.
  expect(after({ type: 'page' }, { type: 'chromeTap' }, sheet(false))).toBe(CHROME_INITIAL);
});

test('a touch on the chrome keeps one tap from the media, for a while', () => {
  claimChromeTouch(1000);
  // At exactly 700 ms the claim still counts, and asking uses it up, so the next question gets
  // false. One millisecond later it would have run out.
  expect(chromeTouchClaimed(1000 + CHROME_CLAIM_MS)).toBe(true);
  expect(chromeTouchClaimed(1000)).toBe(false);
  claimChromeTouch(1000);
  expect(chromeTouchClaimed(1001 + CHROME_CLAIM_MS)).toBe(false);
  resetChromeClaim();
});

test('a link in the caption takes the tap first and acts', () => {
  const open = jest.fn();
  linkPressHandlers(open).onPressIn();
  claimChromeTouch();
  // The first answer spends the link's claim and the second the chrome's, because the check stops
  // at the link while that holds. The third finds neither.
  expect([mediaTapBlocked(), mediaTapBlocked(), mediaTapBlocked()]).toEqual([true, true, false]);
  expect(open).toHaveBeenCalledTimes(1);
  resetLinkTapClaim();
});

// Names are trimmed, and one that differs from the username only in case is passed over for the
// next.
test.each([
  [{ display_name: ' Zoya Khan ' }, 'Zoya Khan'],
  [{ display_name: 'ZOYA', full_name: 'Zoya K.' }, 'Zoya K.'],
  [{ display_name: 'ZOYA' }, null],
  [{ display_name: 'Zoya Khan', anonymous: true }, null],
])('the name under the username: %j', (fields, name) => {
  expect(authorFullName({ username: 'zoya', ...fields } as Post)).toBe(name);
});
