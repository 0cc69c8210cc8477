/*
 * Drives the lease, the picture search and the shelf with fake timers and mocked pictures. Time
 * moves only when a test advances it, and each picture is a plain object whose `dispose` is
 * watched, so the tests can tell what was freed, in which order and how often.
 */
import { ART_IDLE_MS, collectImages, disposeImages, makeArtLease, makeArtShelf } from './artLease';

test('pictures go once the last screen has been away for a while, and a failure frees them next time', () => {
  jest.useFakeTimers();
  const dispose = jest.fn(() => {
    throw new Error('busy');
  });
  const lease = makeArtLease(dispose);
  lease.acquire();
  lease.acquire();
  lease.release();
  jest.advanceTimersByTime(2 * ART_IDLE_MS);
  lease.release();
  jest.advanceTimersByTime(ART_IDLE_MS - 1);
  // Stops the timer 1 ms before it fires; otherwise the next wait would free pictures that are
  // held again.
  lease.acquire();
  jest.advanceTimersByTime(2 * ART_IDLE_MS);
  expect(dispose).not.toHaveBeenCalled();
  lease.release();
  // One release too many: the count stays at 0 and the timer starts anew, so there is still one
  // call.
  lease.release();
  jest.advanceTimersByTime(3 * ART_IDLE_MS);
  expect([dispose.mock.calls.length, lease.holds()]).toEqual([1, 0]);
});

test('finds every picture in a set, and one that fails keeps no other', () => {
  const image = (works = true) => ({ dispose: jest.fn(() => { if (!works) throw new Error('gone'); }), inner: { dispose: jest.fn() } }); // prettier-ignore
  const [first, second] = [image(false), image()];
  const ring: Record<string, unknown> = { first, list: [{ img: second, w: 3 }], name: 'set', none: null };
  const found = collectImages(ring);
  expect(found).toEqual([first, second]);
  ring.self = ring;
  // The depth limit ends the circle, but both pictures are listed again on each turn, 14 entries
  // in all.
  expect(collectImages(ring).length).toBeGreaterThan(2);
  disposeImages([null, ...found]);
  expect(second.dispose).toHaveBeenCalledTimes(1);
  expect(second.inner.dispose).not.toHaveBeenCalled();
});

test('a screen that changes its size keeps what it shows, and frees what it showed long ago', () => {
  const freed: string[] = [];
  const shelf = makeArtShelf<{ img: { dispose: () => void } }>();
  // The second 'tall' moves it behind 'wide', so 'half' pushes out 'wide'.
  for (const size of ['tall', 'wide', 'tall', 'half', 'tall']) shelf.get(size, () => ({ img: { dispose: () => freed.push(size) } }));
  expect(freed).toEqual(['wide']);
  shelf.free();
  expect(freed).toEqual(['wide', 'half', 'tall']);
});
