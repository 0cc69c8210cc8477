/*
 * Checks the effects by what a player would notice: which sounds and haptics come, in what order
 * and when. The sound player and the haptic cues are replaced by recorders that write to two
 * shared lists, and fake timers let a test step through seconds at once. Each test renders a
 * component or calls a rule directly, moves the clock with `pass` and compares the lists. The
 * setup before each test empties them, so a test sees only its own cues.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ActivePage } from '@/ui/activity';
import { haptic } from '@/ui/touch/haptic';
import { usePrefs } from '@/ui/prefs';
import { setSfxImpl } from '@/ui/sound/sfx';
import { CountUpBurst } from './CountUpBurst';
import { CountdownRing } from './CountdownRing';
import { DealIn } from './DealIn';
import { JuicyButton } from './JuicyButton';
import { PopIn } from './PopIn';
import { WinBurst } from './WinBurst';
import { juice } from './juice';
import { aimBurst } from './particles/particleRules';

const heard: string[] = [];
const felt: string[] = [];

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, because the recorders and tests all hold these same arrays.
  heard.length = 0;
  felt.length = 0;
  setSfxImpl({ play: (name) => void heard.push(name) });
  // Each cue writes down its own name and the real haptic doesn't run.
  for (const cue of ['tap', 'tick', 'thud', 'boom', 'success'] as const) {
    jest.spyOn(haptic, cue).mockImplementation(() => void felt.push(cue));
  }
});
afterEach(async () => {
  // The preference lives in a store that outlasts a single test, so calm mode would leak into the
  // next one. `act` covers components that are still mounted and render again.
  await act(() => usePrefs.getState().setReduceMotion(false));
  jest.restoreAllMocks();
  jest.useRealTimers();
});
/**
 * Wrapped in `act`, so the state updates set off by timers are rendered before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

// The call without a count gives "streak" and "thud", the one with 4 gives "levelUp" and "boom".
// The whoosh adds to the sounds only.
test('a long combo is cheered more than a short one, and air makes no haptic', () => {
  juice.combo();
  juice.combo(4);
  juice.whoosh();
  expect([heard, felt]).toEqual([['streak', 'levelUp', 'whoosh'], ['thud', 'boom']]);
});

test('a countdown ticks in its last three seconds and ends once', async () => {
  const done = jest.fn();
  await render(<CountdownRing total={5} onDone={done} />);
  // At 1.9 s more than three of the five seconds are left, so nothing has ticked. At 4.9 s all
  // three ticks are in but the end isn't; 5 s further on there is one end and no extra tick.
  await pass(1900);
  expect(heard).toEqual([]);
  await pass(3000);
  expect([heard.length, done.mock.calls.length]).toEqual([3, 0]);
  await pass(5000);
  expect([heard.length, done.mock.calls.length]).toEqual([3, 1]);
  expect(screen.getByText('0')).toBeTruthy();
});

test.each([
  ['a countdown', () => <CountdownRing total={3} />],
  ['what pops up', () => <PopIn sound />],
  ['a dealt card', () => <DealIn />],
  ['a winner', () => <WinBurst />],
  ['a score', () => <CountUpBurst value={20} />],
])('%s is heard and felt, but not under another screen', async (_, draw) => {
  // A sound or a haptic is enough. The lists aren't emptied between the two renders, so the second
  // check relies on the first having found them empty.
  const cues = () => heard.length + felt.length > 0;
  const covered = await render(<ActivePage active={false}>{draw()}</ActivePage>);
  await pass(5000);
  expect(cues()).toBe(false);
  await covered.unmount();
  await render(draw());
  await pass(5000);
  expect(cues()).toBe(true);
});

test('a countdown that stands still neither ticks nor ends', async () => {
  const done = jest.fn();
  const view = await render(<CountdownRing total={3} onDone={done} />);
  await view.rerender(<CountdownRing total={3} onDone={done} running={false} />);
  await pass(9000);
  // The one tick comes from the first render, as a total of 3 begins inside the ticking stretch.
  // The pause follows before the clock moves.
  expect([heard.length, done.mock.calls.length]).toEqual([1, 0]);
});

// The columns are the name, the start, the target, calm mode and the expected landings. Only a
// count that rises outside calm mode lands.
test.each([
  ['up', 20, 250, false, 1],
  ['down', 50, 20, false, 0],
  ['up in calm mode', 20, 250, true, 0],
])('a number that goes %s lands as often as it should', async (_, from, value, calm, landings) => {
  await act(() => usePrefs.getState().setReduceMotion(calm));
  const land = jest.fn();
  await render(<CountUpBurst from={from} value={value} format={(n) => `${n} pts`} onLand={land} />);
  // Long enough to be seen counting.
  await pass(200);
  expect(land).not.toHaveBeenCalled();
  await pass(2300);
  // Both numbers must match: each landing calls `onLand` once and makes one haptic.
  expect([land.mock.calls.length, felt.length]).toEqual([landings, landings]);
  expect(screen.getByText(`${value} pts`)).toBeTruthy();
});

test('a number throws its sparkles as it arrives, not as it sets out again', async () => {
  // Looks for sparkles by the beginning of their path data in the rendered tree, so changing that
  // shape means changing this text too.
  const sparkles = () => JSON.stringify(screen.toJSON()).includes('"d":"M50 0');
  const view = await render(<CountUpBurst value={20} />);
  await pass(1000);
  expect(sparkles()).toBe(true);
  await pass(2000);
  await view.rerender(<CountUpBurst value={250} />);
  expect(sparkles()).toBe(false);
  await pass(1000);
  expect(sparkles()).toBe(true);
});

test('a game button plays its moment before it acts', async () => {
  // Writes to the same list as the sounds, which makes their order visible.
  const press = jest.fn(() => void heard.push('acted'));
  await render(
    <GestureHandlerRootView>
      <JuicyButton label="Deal" moment="deal" onPress={press} />
      <JuicyButton label="Quiet" moment="none" onPress={press} />
      <JuicyButton label="Not yet" disabled onPress={press} />
    </GestureHandlerRootView>,
  );
  for (const label of ['Deal', 'Quiet', 'Not yet']) await fireEvent.press(screen.getByLabelText(label));
  // "Deal" gives its sound and then acts, "Quiet" only acts, and the disabled button adds nothing.
  expect(heard).toEqual(['swipe', 'acted', 'acted']);
});

test('a burst never holds more than its share of particles, and calm mode only a few slow ones', () => {
  const area = { width: 200, height: 100 };
  // A random source fixed at 0.5 makes the result repeatable. 90 particles are cut to 24, and
  // without a given place the origin is the middle of the area.
  expect(aimBurst({ count: 90 }, area, false, () => 0.5)).toMatchObject({ count: 24, origin: [100, 50], duration: 1300 });
  const calm = aimBurst({ kind: 'stars', count: 90, gravity: 900 }, area, true, () => 0.5);
  expect(calm).toMatchObject({ count: 6, duration: 360 });
  // Takes the first two params as a vector and checks its length, so the direction doesn't matter.
  expect(Math.hypot(calm.params[0]!, calm.params[1]!)).toBeCloseTo(60);
  expect(calm.params[5]).toBeCloseTo(10);
});

test('a dealt card is heard as it lands, not long after', async () => {
  await render(<DealIn />);
  // Still silent at 150 ms; the one sound has to come by 600 ms.
  await pass(150);
  expect(heard).toEqual([]);
  await pass(450);
  expect(heard).toEqual(['swipe']);
});
