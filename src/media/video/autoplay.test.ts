/*
 * Drives autoplay with fake time and a replaced network module, and reads the outcome from
 * videoBus. put sets the place that a registered video reports at the next tick, and pass lets the
 * ticks run. The autoplay module is loaded once, so the quiet time at its start is used up by the
 * first test, which must stay first. Each test also has to put back the preferences and network
 * state it changes.
 */
import { setNetHealth } from '@/core/rest/netHealth';
import type { NetworkKind } from '@/platform/network';
import { setCallAudio } from '@/ui/sound/audioFocus';
import { usePrefs } from '@/ui/prefs';
import type { Box } from './autoplayRules';
import { videoBus } from './videoBus';

/**
 * Set once autoplay starts listening, which the first register or subscribe brings about.
 */
let tellNetwork: (kind: NetworkKind) => void;
jest.mock('@/platform/network', () => ({
  networkKind: async () => 'wifi',
  onNetworkKind: (listener: typeof tellNetwork) => {
    tellNetwork = listener;
  },
}));
jest.useFakeTimers();
/**
 * Loading the module fixes the end of its quiet time from Date.now(), so it must come after the
 * fake timers; an import would run before them.
 */
const { autoplay, autoplayEnabled } = require('./autoplay') as typeof import('./autoplay');

const places: Record<string, Box> = {};
const unregister: (() => void)[] = [];
/** A video of half a screen's height, this far down. */
function put(id: string, y: number) {
  // Registers an id once. Later calls only replace its box, which the measure function looks up
  // anew each time.
  if (!places[id]) unregister.push(autoplay.register(id, (answer) => answer(places[id]!), 360, 800));
  places[id] = { x: 0, y, w: 360, h: 400 };
}
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const state = () => [videoBus.active, videoBus.warmId];

afterEach(() => {
  while (unregister.length) unregister.pop()!();
  for (const id of Object.keys(places)) delete places[id];
  // Unregistering clears a warm video but leaves the playing one, so it is stopped here.
  if (videoBus.active) videoBus.stop(videoBus.active);
});

test('the app starts in peace; then the best video plays and the next one is ready', async () => {
  put('a', 100);
  put('b', 500);
  await pass(2900);
  expect(state()).toEqual([null, null]);
  // The tick at 3000 ms only notes 'a'. The one at 3250 ms finds it held for longer than the 150
  // ms of settling and starts it.
  await pass(600);
  expect(state()).toEqual(['a', 'b']);
  // Now 100 of its 400 points show, a share of 0.25, which is below the 0.35 that keeps a playing
  // video.
  put('a', -300);
  put('b', 100);
  await pass(250);
  expect(videoBus.active).toBe('a');
  await pass(250);
  expect(state()).toEqual(['b', 'a']);
});

test('a video that has ended rests until it was scrolled away', async () => {
  put('a', 100);
  await pass(500);
  autoplay.finished('a');
  videoBus.stop('a');
  await pass(1000);
  expect(videoBus.active).toBeNull();
  // Again a share of 0.25: one tick at this place is enough to lift the rest.
  put('a', 700);
  await pass(250);
  put('a', 100);
  await pass(500);
  expect(videoBus.active).toBe('a');
});

test.each([
  ['on mobile data, if the user wants Wi-Fi', () => (usePrefs.getState().setAutoplay('wifi'), tellNetwork('cellular')), () => (usePrefs.getState().setAutoplay('always'), tellNetwork('wifi'))],
  ['in the data saver', () => usePrefs.getState().setVideoQuality('saver'), () => usePrefs.getState().setVideoQuality('auto')],
  ['on a slow network', () => setNetHealth('slow'), () => setNetHealth('ok')],
])('nothing starts by itself %s, but what plays plays on', async (_, begin, end) => {
  put('a', 100);
  put('b', 500);
  await pass(500);
  const heard = jest.fn();
  const stop = autoplay.subscribe(heard);
  begin();
  // Checked without letting time pass: the change itself drops the warm video, not a later tick.
  expect([autoplayEnabled(), ...state()]).toEqual([false, 'a', null]);
  expect(heard).toHaveBeenCalled();
  stop();
  end();
  // One tick is enough, since 'a' still plays and only 'b' has to be readied.
  await pass(250);
  expect(state()).toEqual(['a', 'b']);
});

test('a call stops the video, and its end lets it play again', async () => {
  put('a', 100);
  put('b', 500);
  await pass(500);
  setCallAudio(true);
  expect(state()).toEqual([null, null]);
  await pass(1000);
  expect(videoBus.active).toBeNull();
  setCallAudio(false);
  // Two ticks are needed, because the call stopped 'a' and it has to settle again.
  await pass(500);
  expect(videoBus.active).toBe('a');
});

test('an older registration ends without harm to the newer one', async () => {
  const box: Box = { x: 0, y: 0, w: 360, h: 400 };
  const old = autoplay.register('a', (answer) => answer(null), 360, 800);
  unregister.push(autoplay.register('a', (answer) => answer(box), 360, 800));
  // The removal compares measure functions, so it leaves the newer entry under the same id alone.
  old();
  await pass(500);
  expect(videoBus.active).toBe('a');
});
