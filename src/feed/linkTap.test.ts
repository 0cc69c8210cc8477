/*
 * Plays out presses on a link that lies on a tappable card, with a clock set by hand. The link's
 * handlers and linkTapHandled share one claim in the module, so the tests check both together: who
 * acts, and how often.
 */
import { linkPressHandlers, linkTapHandled, resetLinkTapClaim } from './linkTap';

/**
 * Clears the claim that an earlier test may have left. beneath stands for the card asking whether
 * the tap was the link's.
 */
function setUp() {
  resetLinkTapClaim();
  const clock = { now: 1000 };
  const opened = jest.fn();
  const copied = jest.fn();
  const link = linkPressHandlers(opened, copied, () => clock.now);
  return { clock, opened, copied, link, beneath: () => linkTapHandled(clock.now) };
}

test.each(['link', 'card'])('one tap opens the link once and the card never, when the %s hears it first', (first) => {
  const { link, beneath, opened } = setUp();
  link.onPressIn();
  link.onPressOut();
  if (first === 'link') link.onPress();
  expect(beneath()).toBe(true);
  if (first === 'card') link.onPress();
  expect(opened).toHaveBeenCalledTimes(1);
  expect(beneath()).toBe(false);
});

test('a press counts for 0.7 seconds after the finger has left', () => {
  const { link, beneath, clock } = setUp();
  link.onPressIn();
  clock.now += 900;
  link.onPressOut();
  link.onPress();
  // The release at 1900 renewed the claim, so at 2601 it is 701 ms old, just past the limit of
  // 700.
  clock.now += 701;
  expect(beneath()).toBe(false);
});

test('a long press copies and opens nothing', () => {
  const { link, beneath, opened, copied } = setUp();
  link.onPressIn();
  link.onLongPress!();
  link.onPressOut();
  // The long press has already marked the claim as done, so this press opens nothing.
  link.onPress();
  expect(beneath()).toBe(true);
  expect([copied.mock.calls.length, opened.mock.calls.length]).toEqual([1, 0]);
});

test('a screen reader presses without a finger, again and again', () => {
  const { link, opened, clock } = setUp();
  link.onPressIn();
  link.onPress();
  // The claim from the first press is out of date by now and no longer holds back the presses that
  // follow.
  clock.now += 5000;
  link.onPress();
  link.onPress();
  expect(opened).toHaveBeenCalledTimes(3);
});
