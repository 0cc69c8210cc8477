/*
 * Drives the image queue with a fake loader whose promises stay open until the test resolves them.
 * The loader and the tests share two arrays, the names in the order they started and their
 * resolvers, so a slot frees up only when a test says so.
 */
import { createImageWarm } from './createImageWarm';

const addresses = (...names: (number | string)[]) => names.map((name) => `https://x/${name}`);
/**
 * Loads start and slots are released in promise callbacks; a timer lets those run first.
 */
const tick = () => new Promise((resolve) => setTimeout(resolve));

function setUp() {
  const started: string[] = [];
  const finish: (() => void)[] = [];
  let allowed = true;
  const warm = createImageWarm({
    load: (url) => new Promise((resolve) => (started.push(url.slice(10)), finish.push(() => resolve(null)))),
    allowed: () => allowed,
  });
  return { warm, started, finish, setAllowed: (value: boolean) => (allowed = value) };
}

test('four load at a time, and what is needed now comes first', async () => {
  const { warm, started, finish } = setUp();
  warm.want([...addresses(1, 2, 3, 4, 5, 6), '', 'file:///x', null]);
  expect(warm.stats()).toEqual({ running: 4, queued: 2 });
  warm.now(addresses(7));
  await tick();
  // Ending 1 frees one slot, and 7 takes it ahead of 5 and 6.
  finish[0]!();
  await tick();
  expect(started).toEqual(['1', '2', '3', '4', '7']);
});

test('nothing starts on a poor network, and a dropped wish can be made again', async () => {
  const { warm, started, setAllowed } = setUp();
  setAllowed(false);
  warm.want(addresses(1));
  expect(warm.stats()).toEqual({ running: 0, queued: 0 });
  setAllowed(true);
  warm.want(addresses(1, 2, 3, 4, 5));
  warm.want(addresses(6));
  // The wish for 6 dropped 5 and forgot it, so 5 queues again, while 1 is still remembered.
  warm.want(addresses(5, 1));
  await tick();
  expect(started).toEqual(['1', '2', '3', '4']);
  expect(warm.stats().queued).toBe(1);
});
