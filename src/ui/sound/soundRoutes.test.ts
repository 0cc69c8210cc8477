/*
 * Checks which warm list a path gets, and how a list is loaded over several frames, with frames,
 * clock and log replaced by plain arrays and a number.
 */
import { ROUTE_WARM, warmForPath } from './soundRoutes';
import { createTtg, sliceByVoices } from './soundTtg';
import { soundLengths } from './sfxLengths';

test('a path takes the most fitting list, whose sounds all exist', () => {
  expect(warmForPath('/life/trend-timeline')).toContain('streak');
  expect(warmForPath('/life/abc')).toEqual(['tap', 'whoosh', 'reveal', 'win', 'choose', 'pop']);
  expect(warmForPath('/minigames/auto-run')).toBeNull();
  // Identity matters here, not just equal contents.
  expect(warmForPath('/ludo/1')).toBe(warmForPath('/snakes/2'));
  expect(ROUTE_WARM.flatMap(([, sounds]) => sounds).filter((name) => !soundLengths[name])).toEqual([]);
});

test('sounds load a few a frame, and the rest at once when the game begins', () => {
  const frames: (() => void)[] = [];
  const warmed: string[][] = [];
  const lines: string[] = [];
  let now = 0;
  const ttg = createTtg({
    warm: (names) => void warmed.push([...names]),
    frame: (run) => frames.push(run) - 1,
    // A cancelled frame becomes an empty function, so running it later shows that nothing more is
    // warmed.
    cancel: (handle) => void (frames[handle] = () => {}),
    now: () => now,
    log: (text) => void lines.push(text),
  });
  // The sound that exceeds the limit of 4 stands alone, and its neighbours aren't joined across
  // it, which keeps the order.
  expect(sliceByVoices(['a', 'b', 'c'], 4, (name) => (name === 'b' ? 9 : 1))).toEqual([['a'], ['b'], ['c']]);

  const names = ['win', 'lose', 'flip', 'buzz', 'siren'];
  ttg.prewarm('/g', names);
  ttg.prewarm('/g', names);
  expect(frames).toHaveLength(1);
  frames[0]!();
  expect(warmed).toEqual([['win', 'lose', 'flip', 'buzz']]);
  ttg.flush('/other');
  now = 41.6;
  ttg.flush('/g');
  frames[1]!();
  // The flush hands over the whole list again, not just the one sound left.
  expect(warmed.slice(1)).toEqual([names]);
  expect(ttg.pending()).toBe(false);
  ttg.go('/g');
  ttg.go('/g');
  ttg.prewarm('/none', []);
  expect(lines).toEqual(['[ttg] ready /g +42ms (flushed)', '[ttg] go /g +42ms', '[ttg] ready /none +42ms (empty)']);
});
