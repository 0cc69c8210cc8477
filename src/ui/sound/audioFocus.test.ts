/*
 * Tests the ranking of audio owners on its own, then the app-wide rules built on it: who is
 * stopped, and when the sound effects may set the audio mode again. The owners are made anew in
 * each test, while the app's module keeps its state in module variables and has to be loaded
 * afresh.
 */
import { createAudioOwners } from './audioOwners';

test('letting go of the loudest owner restores the next, once', () => {
  const restored: string[] = [];
  const owners = createAudioOwners({ onRestore: (from, to) => restored.push(`${from}>${to}`) });
  const video = owners.acquire('video');
  const call = owners.acquire('call');
  const second = owners.acquire('call');
  call();
  // A second release of the same hold does nothing, so the other call hold still stands and no
  // restore is reported.
  call();
  expect(owners.holds('call')).toBe(true);
  expect(restored).toEqual([]);
  second();
  video();
  expect(restored).toEqual(['call>video', 'video>sfx']);
});

test('a hold that nobody releases ends by itself', () => {
  jest.useFakeTimers();
  const owners = createAudioOwners({ schedule: setTimeout, clear: clearTimeout });
  const release = owners.acquire('voiceNote', 100);
  expect(owners.sfxMayOwnMode()).toBe(false);
  jest.advanceTimersByTime(100);
  // The hold has already expired, so this late release changes nothing and the count stays at 1.
  release();
  expect(owners.snapshot()).toEqual({ top: 'sfx', holds: [], expired: 1 });
  owners.acquire('video', 100)();
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

describe('the app', () => {
  let focus: typeof import('./audioFocus');
  // Gives each test its own foreground flag, mode holds and registered stops.
  beforeEach(() => jest.isolateModules(() => (focus = require('./audioFocus'))));

  test('a failing player keeps nobody from stopping, and a change of screen spares the marked ones', () => {
    const heard: string[] = [];
    focus.onRouteChange(() => heard.push('route'));
    focus.registerAudioStop(() => {
      throw new Error('dead player');
    });
    focus.registerAudioStop(() => heard.push('video'));
    focus.registerAudioStop(() => heard.push('ringtone'), { keepOnRouteChange: true });
    focus.stopAppAudio('routeChange');
    // The ringtone is spared, and `splice` empties the list for the next step. Leaving the
    // foreground then stops both, without telling the route listener.
    expect(heard.splice(0)).toEqual(['route', 'video']);
    focus.setAudioForeground(false);
    expect(heard).toEqual(['video', 'ringtone']);
    expect(focus.audioIsForeground()).toBe(false);
  });

  test('a call stops everybody once; afterwards the sound effects set their mode again, once', () => {
    const stop = jest.fn();
    const returned = jest.fn();
    focus.registerAudioStop(stop);
    focus.onAudioReturn(returned);
    // Ending a call that never began returns early and does not mark the mode as changed.
    focus.setCallAudio(false);
    expect(focus.takeAudioModeChanged()).toBe(false);
    focus.setCallAudio(true);
    focus.setCallAudio(true);
    expect(stop).toHaveBeenCalledTimes(1);
    focus.markAudioModeChanged();
    // The change is remembered but not handed out while the call holds the audio.
    expect(focus.takeAudioModeChanged()).toBe(false);
    focus.setCallAudio(false);
    expect(focus.callAudioActive()).toBe(false);
    expect(returned).toHaveBeenCalledTimes(1);

    // A release too many leaves the count at 0; if it fell to -1, the next hold would only bring
    // it back to 0 and hold nothing.
    focus.holdAudioMode(false);
    focus.holdAudioMode(true);
    expect(focus.takeAudioModeChanged()).toBe(false);
    focus.holdAudioMode(false);
    expect([focus.takeAudioModeChanged(), focus.takeAudioModeChanged()]).toEqual([true, false]);
  });
});
