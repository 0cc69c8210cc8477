/*
 * Checks when ensurePersonalisedRecs asks the server and which answers it accepts.
 * Api.privacyPrefs is replaced by promises that wait in answers, so each test decides when and how
 * a request ends.
 */
import { Api } from '../rest/Api';
import { runSignOutResets } from '../session/signOutResets';
import { ensurePersonalisedRecs, usePersonalisedRecs } from './personalisedRecs';

const answers: { say: (on: boolean) => void; fail: () => void }[] = [];
jest.spyOn(Api, 'privacyPrefs').mockImplementation(
  () =>
    new Promise((resolve, reject) =>
      answers.push({
        say: (personalisedRecs) => resolve({ personalisedRecs, personalisedAds: false }),
        fail: () => reject(new Error('offline')),
      }),
    ),
);
/**
 * The next tick comes after the promise callbacks already queued, so the answer has been dealt
 * with by then.
 */
const settled = () => new Promise(process.nextTick);
const consent = () => usePersonalisedRecs.getState().on;

beforeEach(() => {
  answers.length = 0;
  // The store and the request under way belong to the module and would leak into the next test.
  runSignOutResets();
});

test('asks once at a time, and again after a failure', async () => {
  ensurePersonalisedRecs();
  ensurePersonalisedRecs();
  expect(answers).toHaveLength(1);
  answers[0]!.fail();
  await settled();
  ensurePersonalisedRecs();
  answers[1]!.say(false);
  await settled();
  ensurePersonalisedRecs();
  expect([answers.length, consent()]).toEqual([2, false]);
});

test("an answer never overrules the user's own choice", async () => {
  ensurePersonalisedRecs();
  // Choosing marks the store as loaded, and that makes the late answer void.
  usePersonalisedRecs.getState().set(true);
  answers[0]!.say(false);
  await settled();
  expect(consent()).toBe(true);
});

test("the next person doesn't get the last one's answer", async () => {
  ensurePersonalisedRecs();
  runSignOutResets();
  ensurePersonalisedRecs();
  // This answers the request from before the reset, which is no longer the current one, so the
  // default of true stays.
  answers[0]!.say(false);
  await settled();
  expect([answers.length, consent()]).toEqual([2, true]);
});
