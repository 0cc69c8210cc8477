/*
 * Tests the reading aloud, the choice of language and the shout-outs with a fake sound player and
 * a fake post. Each player made lands in players, where a test sees its source and release and can
 * play the device by calling status. That list and the mocks are cleared before each test, but the
 * modules stay loaded, so a text read in one test is not used for reading in another.
 */
import type { SoundStatus } from '@/platform/sound';
import { resolveLang, spokenText } from './speechText';

const players: { source: unknown; status?: (status: Partial<SoundStatus>) => void; released: boolean }[] = [];
jest.mock('@/platform/sound', () => ({
  setAudioMode: async () => {},
  createSound: (source: unknown) => {
    const player: (typeof players)[number] = { source, released: false };
    players.push(player);
    return {
      play() {},
      pause() {
        // Stopping must survive a player that is gone; an error let through from here would fail
        // the tests that replace a player.
        throw new Error('already gone');
      },
      setVolume() {},
      onStatus: (listener: never) => ((player.status = listener), () => {}),
      release: () => void (player.released = true),
    };
  },
}));
const mockPost = jest.fn(async (_path: string, _body: unknown) => ({ url: 'https://x/speech.wav' }));
jest.mock('@/core/rest/calls', () => ({ post: (path: string, body: unknown) => mockPost(path, body) }));

/**
 * Loaded by require, after players and mockPost exist; an import would be hoisted above both.
 */
const { createHype } = require('./hype') as typeof import('./hype');
const { speakText, stopSpeaking, useSpeakerStore } = require('./readAloud') as typeof import('./readAloud');

beforeEach(() => {
  players.length = 0;
  mockPost.mockClear();
  globalThis.fetch = jest.fn(async () => ({ ok: true }) as Response);
});

test('a text is read in the language that was asked for, else in its own', () => {
  const cases = [['hello', 'HI', 'auto'], ['hello', 'hinglish', 'auto'], ['hello', 'Telugu (slang)', 'auto'], ['నమ வணக்', 'fr', 'auto'], ['hello', 'te', 'hi']] as const; // prettier-ignore
  expect(cases.map(([text, hint, preferred]) => resolveLang(text, hint, preferred))).toEqual(['hi', 'hinglish', 'te', 'te', 'hi']);
  expect(spokenText(' Who  [drum roll]\nwon? ')).toBe('Who won?');
});

test('what was heard once is not asked for again, and what failed is forgotten', async () => {
  await speakText('[sigh]');
  expect(useSpeakerStore.getState().state).toBe('idle');
  await speakText('Who won?');
  players[0]!.status!({ playing: true });
  // Without its cue the text has the key Who won? again, so a second player is made but nothing is
  // posted.
  await speakText('Who [drum roll] won?');
  expect(mockPost).toHaveBeenCalledTimes(1);
  expect(players.map(({ released }) => released)).toEqual([true, false]);
  players[1]!.status!({ error: 'gone' });
  expect(useSpeakerStore.getState()).toMatchObject({ state: 'error', key: 'Who won?' });
  await speakText('Who won?');
  expect(mockPost).toHaveBeenCalledTimes(2);
});

test('only the newest reading is heard', async () => {
  const first = speakText('One');
  const second = speakText('Two');
  await Promise.all([first, second]);
  expect(players).toHaveLength(1);
  expect(useSpeakerStore.getState()).toEqual({ state: 'playing', key: 'Two' });
  const third = speakText('Three');
  stopSpeaking();
  await third;
  expect(players).toHaveLength(1);
  expect(useSpeakerStore.getState().state).toBe('idle');
});

test('a line that hangs holds up no reading for ever', async () => {
  jest.useFakeTimers();
  // This fetch never settles, so the reading can only go on by a time limit within the 30 seconds
  // advanced below.
  globalThis.fetch = jest.fn(() => new Promise<Response>(() => {}));
  const reading = speakText('Anybody there?');
  await jest.advanceTimersByTimeAsync(30_000);
  await reading;
  jest.useRealTimers();
  expect(useSpeakerStore.getState().state).toBe('playing');
});

test('shout-outs keep their distance, and none comes twice in a row', () => {
  let now = 10_000;
  const hype = createHype({ win: ['a', 'b'] }, () => now, () => 0);
  const play = (after: number) => {
    now += after;
    hype.play('win', true);
  };
  // The calls fall at 10000, 11499, 11500 and 13000. The second comes 1499 ms after the first and
  // is dropped; the third, at 1500 ms, is heard. Since the random source is fixed at 0, b can only
  // come from the rule against repeats. After stop, one millisecond is distance enough, and lose
  // has no sounds to play.
  [0, 1499, 1, 1500].forEach(play);
  hype.stop();
  play(1);
  hype.play('lose', true);
  expect(players.map(({ source }) => source)).toEqual(['a', 'b', 'a', 'b']);
});
