/*
 * Runs the caller with sound and speech mocked, so that clips and spoken lines land in one list in
 * the order they were asked for. The steps share the caller's module state and build on one
 * another: closed, held twice, in the background, closed again.
 */
import { setAudioForeground, takeAudioModeChanged } from '@/ui/sound/audioFocus';

const heard: string[] = [];
jest.mock('@/platform/sound', () => ({
  setAudioMode: async () => {},
  createSound: (source: string) => ({ play: () => mockHear(source), pause() {}, setVolume() {}, release() {} }),
}));
jest.mock('@/games/shell/voice/readAloud', () => ({
  speakText: async (line: string, lang: string) => mockHear(`${lang}: ${line}`),
  useSpeakerStore: { getState: () => ({ state: 'playing' }) },
}));
/**
 * Jest lets a mock factory refer to an outer name only if it begins with mock.
 */
function mockHear(what: string) {
  heard.push(what);
}
const { callExtra, callNumber, closeCaller, openCaller, TAMBOLA_EXTRA_CLIPS, TAMBOLA_NUMBER_CLIPS } =
  require('./numberCaller') as typeof import('./numberCaller');
/**
 * Empties the list as it reads it, so each check sees only its own calls.
 */
const newly = () => heard.splice(0);

test('the caller is heard while somebody holds it open and the app is in front', () => {
  Object.assign(TAMBOLA_NUMBER_CLIPS, { 7: 'seven' });
  Object.assign(TAMBOLA_EXTRA_CLIPS, { bogey: 'oh no' });
  const callAll = () => {
    callNumber(7, 'Thala');
    callNumber(8, 'Dinner');
    callNumber(9, null);
    callExtra('bogey');
    callExtra('top');
    return newly();
  };
  setAudioForeground(true);
  // A close without an open must not push the count of holders below zero.
  closeCaller();
  expect(callAll()).toEqual([]);
  openCaller();
  openCaller();
  closeCaller();
  // One of two holders is left. 9 has neither clip nor line, and an extra without a clip isn't
  // read aloud, so both stay silent.
  expect(callAll()).toEqual(['seven', 'en: Dinner', 'oh no']);
  setAudioForeground(false);
  expect(callAll()).toEqual([]);
  setAudioForeground(true);
  expect(takeAudioModeChanged()).toBe(false);
  closeCaller();
  expect(callAll()).toEqual([]);
  // The sound effects set the phone up for themselves again.
  expect(takeAudioModeChanged()).toBe(true);
});
