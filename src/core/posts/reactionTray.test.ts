/*
 * Checks the geometry of the reaction tray: its size and place for a given window and button,
 * which item a finger is over, and what letting go means.
 */
import { trayIndexAt, trayLayout, trayRelease } from './reactionTray';

const button = { btnX: 20, btnY: 400, btnW: 40, btnH: 40, topInset: 24 };

// At 360 wide, margins and padding leave 320 for seven items, so 45 each. At 412 there would be
// room for 53, but an item stops at 50.
test.each([
  [320, 40, 296, 56],
  [360, 45, 331, 61],
  [412, 50, 366, 66],
])('a window %i wide', (winW, item, w, h) => {
  const layout = trayLayout({ ...button, winW, winH: 640 });
  expect(layout).toMatchObject({ x: 12, y: 400 - 12 - h, item, w, h, below: false });
});

test('the tray opens below only where there is room, and keeps clear of the right edge', () => {
  const high = { ...button, btnX: 340, btnY: 60, winW: 360 };
  expect(trayLayout({ ...high, winH: 640 })).toMatchObject({ x: 17, y: 122, below: true });
  expect(trayLayout({ ...high, winH: 150 }).below).toBe(false);
});

test('the finger picks what it slides to', () => {
  const layout = trayLayout({ ...button, winW: 360, winH: 640 }); // From y 327 to 388, items from x 20.
  const at = (x: number, y: number) => trayIndexAt(layout, x, y, 40, 420);
  expect([at(45, 415), at(22, 350), at(20 + 6 * 45, 350), at(20 + 7 * 45, 350), at(10, 350)]).toEqual([-1, 0, 6, -1, -1]);
  expect([at(100, 280), at(100, 278), at(100, 394), at(100, 395)]).toEqual([1, -1, 1, -1]);
  // The press at y 390 lies within the tray's reach, so moving sideways picks nothing until the
  // finger has also moved more than 12 up or down.
  expect([trayIndexAt(layout, 100, 392, 40, 390), trayIndexAt(layout, 100, 370, 40, 390)]).toEqual([-1, 1]);
  expect([trayRelease(0, 0, 0), trayRelease(-1, 12, 0), trayRelease(-1, 12, 1)]).toEqual(['pick', 'sticky', 'close']);
});
