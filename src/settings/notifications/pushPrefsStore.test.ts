/*
 * Tests the preferences store without any screen: loading, changing, saving and signing out
 * against stubbed server calls. The store, its pending wishes and the running read are module
 * state that outlives a test, so they are reset before each one.
 */
import { PushApi } from '@/core/push/push';
import { nextSessionEpoch } from '@/core/session/epoch';
import { runSignOutResets } from '@/core/session/signOutResets';
import { useToasts } from '@/ui/layers/toastStore';
import { DEFAULT_PUSH_PREFS, type PushPrefs } from '../push/pushPrefs';
import { changePushPrefs, openPushPrefs, usePushPrefs } from './pushPrefsStore';

const SAVE_FAILED = 'Could not save. Check your connection and try again.';
/**
 * What the stubbed server holds. The tests expect these values to survive a change to some other
 * field.
 */
const stored: PushPrefs = { ...DEFAULT_PUSH_PREFS, cats: { ...DEFAULT_PUSH_PREFS.cats, drops: false }, quietOn: false };
const load = jest.spyOn(PushApi, 'prefs') as unknown as jest.SpyInstance<Promise<{ prefs: PushPrefs }>>;
const save = jest.spyOn(PushApi, 'savePrefs') as unknown as jest.SpyInstance<Promise<{ prefs: PushPrefs }>, [PushPrefs]>;
/**
 * Waits for a timer, which lets the promise callbacks already queued run first.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
const shown = () => usePushPrefs.getState();

// Takes the same two steps as a change of user: a new epoch turns late answers away, and the
// resets put the store back to its start.
beforeEach(() => {
  nextSessionEpoch();
  runSignOutResets();
  load.mockReset().mockResolvedValue({ prefs: stored });
  save.mockReset().mockImplementation(async (prefs) => ({ prefs }));
});

test('after a failed load a change is made to what the server holds, never to the defaults', async () => {
  // Fails once, so the read that the first change starts will succeed.
  load.mockRejectedValueOnce(new Error('offline'));
  await openPushPrefs();
  expect(shown().note).toBe('Could not load your notification settings. Changes still save.');
  // Neither is awaited yet. The first change starts a new read and the second joins it.
  const changing = [changePushPrefs({ cats: { dm: false } }), changePushPrefs({ quietEnd: 360 })];
  expect(shown().prefs).toMatchObject({ cats: { dm: false }, quietEnd: 360 });
  await Promise.all(changing);
  await settled();
  const wanted = { ...stored, cats: { ...stored.cats, dm: false }, quietEnd: 360 };
  // The save carries the whole set of preferences, so the last call must hold both changes on top
  // of `stored`.
  expect(save.mock.lastCall).toEqual([wanted]);
  expect(shown().prefs).toEqual(wanted);
});

test('what can neither be read nor saved turns back', async () => {
  // Fails for good: neither opening nor the read started by the changes gets an answer, so there
  // is nothing to apply them to.
  load.mockRejectedValue(new Error('offline'));
  await openPushPrefs();
  await Promise.all([changePushPrefs({ cats: { dm: false } }), changePushPrefs({ quietOn: false })]);
  expect(save).not.toHaveBeenCalled();
  expect(shown()).toMatchObject({ prefs: DEFAULT_PUSH_PREFS, note: SAVE_FAILED });
  expect(useToasts.getState().list.at(-1)?.text).toBe(SAVE_FAILED);
});

test('one save at a time, then the newest wish; a failure keeps what was saved', async () => {
  await openPushPrefs();
  const answers: ((ok: boolean) => void)[] = [];
  save.mockImplementation((prefs) => new Promise((resolve, reject) => answers.push((ok) => (ok ? resolve({ prefs }) : reject(new Error('offline'))))));
  // 1260 is sent at once. 1320 waits behind it and is replaced by 0 before it is ever sent.
  for (const quietStart of [1260, 1320, 0]) void changePushPrefs({ quietStart });
  expect(save).toHaveBeenCalledTimes(1);
  answers[0]!(true);
  await settled();
  expect(save.mock.calls.map(([prefs]) => prefs.quietStart)).toEqual([1260, 0]);
  answers[1]!(false);
  await settled();
  // The save of 0 failed, so the store returns to 1260, the last value the server confirmed, and
  // not to what was first loaded.
  expect(shown()).toMatchObject({ prefs: { ...stored, quietStart: 1260 }, note: expect.stringContaining('Could not save') });
});

test('an answer for one user never reaches the next', async () => {
  let answer: (found: { prefs: PushPrefs }) => void = () => {};
  load.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const opening = openPushPrefs();
  nextSessionEpoch();
  runSignOutResets();
  // The answer arrives after the sign-out, so the read must drop it: neither the values nor an
  // error note may show.
  answer({ prefs: stored });
  await opening;
  expect(shown()).toMatchObject({ prefs: DEFAULT_PUSH_PREFS, note: null });
});
