/*
 * Checks the sound effects from outside: first with no player or a failing one, then installed
 * with a mocked pool while a call, the background and the preference each silence them in turn.
 * The audio mode goes to a mock, so no real sound module is needed.
 */
import { setCallAudio, setAudioForeground } from './audioFocus';
import { usePrefs } from '../prefs';
import { setSfxImpl, sfx } from './sfx';
import type { SfxPool } from './sfxInstall';

const mockMode = jest.fn(async (_mode: object) => {});
jest.mock('@/platform/sound', () => ({ setAudioMode: mockMode }));
/**
 * Required here rather than imported, because imports run before `mockMode` has its value. The
 * `mock` prefix is what lets the hoisted factory refer to it.
 */
const { installSfx } = require('./sfxInstall') as typeof import('./sfxInstall');

test('without a player, or with a broken one, a sound is only silence', () => {
  sfx.play('tap');
  sfx.warm(['tap']);
  const warm = jest.fn();
  const fail = () => {
    throw new Error('no audio');
  };
  setSfxImpl({ play: fail, preload: fail, warm });
  sfx.play('tap');
  sfx.warm(['tap']);
  expect(warm).not.toHaveBeenCalled();
});

test('sounds fall silent in a call, in the background and when switched off, and are made ready again', () => {
  const pool = { play: jest.fn(), stop: jest.fn(), dispose: jest.fn(), warm: jest.fn(), reprime: jest.fn(), setMaster: jest.fn() };
  // Replaced during installation by the check that the pool is handed, so the loop below can ask
  // it directly.
  let mayPlay = () => false;
  installSfx((_make, allowed) => {
    mayPlay = allowed;
    return pool satisfies SfxPool;
  }, {});
  // Other apps' music plays on from the very first tap.
  expect(mockMode).toHaveBeenCalledWith(expect.objectContaining({ interruptionMode: 'mixWithOthers' }));
  sfx.warm(['dice']);
  expect(pool.warm.mock.calls).toEqual([[expect.arrayContaining(['tap']), 'ui'], [['dice'], 'game']]);

  const interruptions: [string, () => void, () => void][] = [
    ['call', () => setCallAudio(true), () => setCallAudio(false)],
    ['background', () => setAudioForeground(false), () => setAudioForeground(true)],
    ['switched off', () => usePrefs.getState().setSoundEffects(false), () => usePrefs.getState().setSoundEffects(true)],
  ];
  for (const [, begin, end] of interruptions) {
    // Clears the counts, so that one stop at the beginning and one reprime at the end belong to
    // this interruption alone.
    jest.clearAllMocks();
    begin();
    expect([mayPlay(), pool.stop.mock.calls.length, pool.reprime.mock.calls.length]).toEqual([false, 1, 0]);
    end();
    expect([mayPlay(), pool.reprime.mock.calls.length]).toEqual([true, 1]);
  }
});
