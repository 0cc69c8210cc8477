/*
 * Checks how native crash records and exit records become reports, and which are left out because
 * another report covers them or because they are no fault. The table looks only at the source of
 * each report, the later tests at the full text, at shortening and at the choice of new exit
 * records. All times are set against a fixed NOW, so the results do not depend on the clock.
 */
import { buildNativeReports, deviceLine, type ExitRecord, type NativeCrash, newExitReasons, truncate } from './nativeReports';

const NOW = 1_800_000_000_000;
const ctx = { device: null, platform: 'android', osVersion: '35', appVersion: '1.0', userId: 'u1', now: NOW };

const sources = (crashes: NativeCrash[], exits: ExitRecord[], jsFatalTimes: number[] = []) =>
  buildNativeReports({ crashes, exits, jsFatalTimes, ctx }).map(({ source }) => source);

const scriptError = (at: number): NativeCrash => ({ at, kind: 'java', exception: 'x.JavascriptException' });
/**
 * One minute before NOW, unless more brings a timestamp of its own.
 */
const exit = (reason: string, more: ExitRecord = {}): ExitRecord => ({ reason, timestamp: NOW - 60_000, ...more });

// The times probe how near two records must be to count as one event. A script error 10 seconds
// from a known fatal time is dropped, one 20 seconds away is reported. A native crash 5 seconds
// after the exit record covers that exit, and so does a fatal script error 1 second before it.
test.each([
  ['a script error reported already', [scriptError(NOW + 10_000)], [], [NOW], []],
  ['a script error of another time', [scriptError(NOW + 20_000)], [], [NOW], ['native:java']],
  ['a native crash and its exit', [{ at: NOW - 55_000, kind: 'ndk' }], [exit('CRASH')], [], ['native:ndk']],
  ['the exit of a script crash', [], [exit('CRASH')], [NOW - 61_000], []],
  ['low memory in sight', [], [exit('LOW_MEMORY', { importance: 100 })], [], ['exit:low_memory']],
  ['low memory out of sight', [], [exit('LOW_MEMORY', { importance: 400 }), exit('LOW_MEMORY')], [], []],
  ['an old freeze', [], [exit('ANR', { timestamp: NOW - 15 * 86_400_000 })], [], []],
  ['an ordinary end', [], [exit('USER_REQUESTED', { importance: 100 })], [], []],
])('%s', (_name, crashes, exits, fatalTimes, expected) => {
  expect(sources(crashes, exits, fatalTimes)).toEqual(expected);
});

test('a report tells what happened, where and on which phone', () => {
  const device = { manufacturer: 'Acme', model: 'One', osVersion: '15', sdkInt: 35, totalMemMb: 3891, lowMemory: true, maxHeapMb: 256, abi: 'arm64', versionName: '2.1', versionCode: 7 };
  const [crash, anr] = buildNativeReports({
    crashes: [{ at: NOW, kind: 'java', exception: 'A', rootException: 'B', rootMessage: 'x'.repeat(600), thread: 'main', stack: 'at A' }],
    exits: [exit('ANR', { description: 'stuck', pssKb: 2048, importance: 100 })],
    jsFatalTimes: [],
    ctx: { ...ctx, device },
  });
  // 3891 MB / 1024 is about 3.8 GB. Free memory is not given, so it shows as a question mark.
  const line = 'device: Acme One | Android 15 (sdk 35) | ram=3.8GB avail=? lowMemoryNow heap=256MB | arm64 build=2.1 (7)';
  // 'A → B: ' takes 7 characters, 479 of the 600 x follow and the ending adds 13, which makes 499.
  expect(crash).toEqual({
    message: `A → B: ${'x'.repeat(479)}\n…[truncated]`,
    stack: `native java crash on thread "main"\n${line}\n\nat A`,
    fatal: true,
    source: 'native:java',
    screen: 'unknown',
    userId: 'u1',
    at: new Date(NOW).toISOString(),
    platform: 'android',
    osVersion: '35',
    appVersion: '1.0',
  });
  expect(anr?.message).toBe('ANR: stuck');
  // 2048 KB are shown as 2MB; the missing status becomes a question mark.
  expect(anr?.stack).toBe(`exit reason ANR status=? importance=100 pss=2MB\n${line}\n\n(no trace)`);
  // Without an sdk number the version stands alone, without the word Android.
  expect(deviceLine({ osVersion: '15' })).toBe('device: ? ? | 15 | ram=? avail=?');
  // One character too many, and the result is 499 long: 486 are kept and the ending takes 13.
  expect(truncate('x'.repeat(501), 500)).toHaveLength(499);
});

test('exit records come once each, in order', () => {
  const records = [{ timestamp: 5, reason: 'ANR' }, { timestamp: 3, reason: 'ANR' }, { timestamp: 5, reason: 'ANR' }, { reason: 'ANR' }, { timestamp: 1 }];
  // The last time seen is 1, so the record at 1 is not new. The second 5 and the record without a
  // time fall out too, and 3 moves ahead of 5.
  expect(newExitReasons(records, 1).map(({ timestamp }) => timestamp)).toEqual([3, 5]);
});
