/*
 * Files errors with the server and keeps each report in storage until it is settled. reportError
 * queues a report and tries to deliver it at once; flushPendingCrashes first adds reports on
 * earlier native crashes and exits, then offers all that wait. Screen, user and device are held
 * here and copied into a report when it is made, so setCrashContext affects later reports only.
 */
import { fetchWithTimeout } from '@/core/rest/timeouts';
import { readJson, writeJson } from '@/core/storedJson';
import { device as phone } from '@/platform/device';
import { nativeModule } from '@/platform/nativeModules';
import { settings } from '@/platform/settings';
import { onUncaughtError, onUnhandledRejection } from '@/platform/uncaughtErrors';
import { isFault } from './isFault';
import {
  buildNativeReports,
  type CrashReport,
  type DeviceInfo,
  type ExitRecord,
  maxTimestamp,
  newExitReasons,
  parseNativeCrashes,
} from './nativeReports';
import { crashPath } from './telemetryRoutes';

const PENDING = 'crash.pending';
const FATAL_TIMES = 'crash.jsFatalAt';
const KEEP_REPORTS = 10;
const KEEP_FATAL_TIMES = 5;

/**
 * Used as a Partial, since the native side may lack some of these methods; hence the optional
 * calls.
 */
interface Diagnostics {
  takeCrashes(): Promise<string[]>;
  getExitReasons(): Promise<ExitRecord[]>;
  getDeviceInfo(): Promise<DeviceInfo>;
  markExitReasonsSeen(timestamp: number): Promise<void>;
  setScreen(screen: string): Promise<void>;
}

let screen = 'boot';
let userId: string | null = null;
let device: DeviceInfo | null = null;

/**
 * Undefined means not looked up yet. Null means there is no such module, and is remembered so that
 * the lookup is not repeated.
 */
let found: Partial<Diagnostics> | null | undefined;
const diagnostics = () => (found === undefined ? (found = nativeModule<Diagnostics>('QuipzyDiagnostics')) : found);

function readList<T>(key: string): T[] {
  const list = readJson(key);
  return Array.isArray(list) ? list : [];
}

/**
 * Beyond ten the oldest reports fall out: with ten waiting, one more pushes out the first.
 */
const queue = (reports: readonly CrashReport[]) =>
  writeJson(PENDING, [...readList(PENDING), ...reports].slice(-KEEP_REPORTS));

function appVersion(): string {
  if (!device?.versionName) return settings.version || '0';
  // Gives '2.1 (7)', or '2.1' where the code is missing. The loose comparison lets a code of 0
  // through.
  return device.versionCode == null ? device.versionName : `${device.versionName} (${device.versionCode})`;
}

const context = () => ({
  userId,
  platform: phone.os,
  osVersion: phone.apiLevel ? String(phone.apiLevel) : phone.osVersion,
  appVersion: appVersion(),
});

/** True when this report need never be offered again. */
async function send(report: CrashReport): Promise<boolean> {
  const { ok, status } = await fetchWithTimeout(fetch, settings.apiUrl + crashPath(), {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(report),
  });
  // With 400, 413 and 429 the report is given up although it was not accepted. Any other failure,
  // such as 503, keeps it in the queue.
  return ok || status === 429 || status === 413 || status === 400;
}

/**
 * Texts of the reports being sent right now. A flush can meet a report that reportError is still
 * delivering, and must not send it twice.
 */
const underWay = new Set<string>();

async function deliver(report: CrashReport): Promise<void> {
  const text = JSON.stringify(report);
  if (underWay.has(text)) return;
  underWay.add(text);
  try {
    if (!(await send(report))) return;
    // Read again after the request, because other errors may have been queued in the meantime and
    // an older list would wipe them out.
    const waiting = readList(PENDING);
    const left = waiting.filter((other) => JSON.stringify(other) !== text);
    // The report may have been pushed out by newer ones already; then there is nothing to write.
    if (left.length < waiting.length) writeJson(PENDING, left);
  } catch {
    // No network: it waits for the next pass.
  } finally {
    underWay.delete(text);
  }
}

/**
 * The latest time given out. Two errors at millisecond 1000 get 1000 and 1001, so even equal
 * errors differ in their text, by which deliver finds the one to remove.
 */
let lastTime = 0;

/** Tells two errors of one millisecond apart. */
const uniqueTime = () => (lastTime = Math.max(Date.now(), lastTime + 1));

/** Files an error with the server. It waits in storage until it has arrived; this never throws. */
export function reportError(error: unknown, { source = 'js', fatal = false } = {}): void {
  if (!isFault(error)) return;
  try {
    // String() itself can throw, for example on an object without a prototype, so this stands
    // inside the try.
    const { message, stack } = error instanceof Error ? error : new Error(String(error));
    const at = uniqueTime();
    const report: CrashReport = {
      message: String(message).slice(0, 500),
      stack: String(stack ?? '').slice(0, 4000),
      fatal: Boolean(fatal),
      source,
      screen,
      at: new Date(at).toISOString(),
      ...context(),
    };
    // Stored before the sending starts, so the report outlasts an app that dies during the
    // request.
    queue([report]);
    // Kept apart from the queue, since collectNativeReports needs these times even after the
    // report has been delivered, to recognise the native record of the same crash.
    if (fatal) writeJson(FATAL_TIMES, [...readList(FATAL_TIMES), at].slice(-KEEP_FATAL_TIMES));
    void deliver(report);
  } catch (failure) {
    console.warn('[crash] report failed', failure);
  }
}

async function collectNativeReports(): Promise<void> {
  const module = diagnostics();
  if (!module) return;
  // Each call has its own catch, so one that fails does not cost the results of the others. A
  // missing method gives undefined, which the checks below turn into an empty list or null.
  const [texts, exits, info] = await Promise.all([
    module.takeCrashes?.().catch(() => []),
    module.getExitReasons?.().catch(() => []),
    module.getDeviceInfo?.().catch(() => null),
  ]);
  // Set before the reports are built, since context() takes the app version from it.
  device = info ?? null;
  const ended = newExitReasons(Array.isArray(exits) ? exits : [], 0);
  queue(
    buildNativeReports({
      exits: ended,
      crashes: parseNativeCrashes(Array.isArray(texts) ? texts : []),
      jsFatalTimes: readList(FATAL_TIMES),
      ctx: { ...context(), device, now: Date.now() },
    }),
  );
  // Comes after the queueing: if building the reports throws, the records are not marked as seen.
  if (ended.length > 0) await module.markExitReasonsSeen?.(maxTimestamp(ended));
}

/** Gathers what the phone wrote down about earlier crashes and offers every waiting report once. */
export async function flushPendingCrashes(): Promise<void> {
  await collectNativeReports().catch((error) => console.warn('[crash] native records failed', error));
  // One at a time, so that reports arrive in the order of the queue. Reports queued during the
  // loop are not part of this list.
  for (const report of readList<CrashReport>(PENDING)) await deliver(report);
}

export function setCrashContext(context: { screen?: string; userId?: string | null }): void {
  // Null signs the user out of later reports; leaving userId out keeps the one that is set.
  if (context.userId !== undefined) userId = context.userId;
  if (!context.screen || context.screen === screen) return;
  screen = context.screen;
  diagnostics()
    ?.setScreen?.(screen)
    .catch(() => {});
}

let installed = false;

export function installCrashHandler(): void {
  // A second installation would report each uncaught error twice.
  if (installed) return;
  installed = true;
  try {
    onUncaughtError((error, fatal) => reportError(error, { source: 'global', fatal }));
    onUnhandledRejection((reason) => reportError(reason, { source: 'promise' }));
  } catch (error) {
    console.warn('[crash] handler missing', error);
  }
}
