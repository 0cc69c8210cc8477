/*
 * Turns what the phone noted about crashes and ended processes into crash reports of one shape.
 * Stored texts are parsed into native crashes and exit records are narrowed to those after a given
 * time; buildNativeReports then drops what another report already covers, describes the rest as
 * Found and passes that to toReport, which adds the device facts and cuts the lengths. The
 * functions keep no state between calls, and the current time comes in through the context, so the
 * same input gives the same reports.
 */
import { DAY_MS } from '../time';

export interface CrashReport {
  message: string;
  stack: string;
  fatal: boolean;
  source: string;
  screen: string;
  userId: string | null;
  at: string;
  platform: string;
  osVersion: string;
  appVersion: string;
}

/** What the phone's diagnostics module wrote down when native code crashed. */
export interface NativeCrash {
  /**
   * Milliseconds since the epoch. It is the one field parseNativeCrashes insists on, because
   * matching against other records depends on it.
   */
  at: number;
  kind?: string;
  exception?: string;
  rootException?: string;
  rootMessage?: string;
  message?: string;
  thread?: string;
  screen?: string;
  stack?: string;
}

/** The operating system's record of why the app's process ended. */
export interface ExitRecord {
  timestamp?: number;
  reason?: string;
  description?: string;
  status?: number;
  importance?: number;
  pssKb?: number;
  rssKb?: number;
  screen?: string;
  trace?: string;
}

export interface DeviceInfo {
  manufacturer?: string;
  model?: string;
  osVersion?: string;
  sdkInt?: number;
  totalMemMb?: number;
  availMemMb?: number;
  isLowRamDevice?: boolean;
  lowMemory?: boolean;
  maxHeapMb?: number;
  memoryClassMb?: number;
  abi?: string;
  versionName?: string;
  versionCode?: number | string;
  previousScreen?: string;
}

interface ReportContext {
  device: DeviceInfo | null;
  platform: string;
  osVersion: string;
  appVersion: string;
  userId: string | null;
  now: number;
}

const MAX_MESSAGE = 500;
const MAX_STACK = 7000;
const SAME_CRASH_MS = 15_000;
export const MAX_AGE_MS = 14 * DAY_MS;

const CUT = '\n…[truncated]';
/**
 * Room set aside for the suffix, which is 13 characters long. With a limit of 500, a longer text
 * keeps its first 486 characters and ends up 499 long, so the limit holds.
 */
const CUT_ROOM = 14;

const ALWAYS = new Set(['CRASH', 'CRASH_NATIVE', 'ANR', 'INITIALIZATION_FAILURE', 'EXCESSIVE_RESOURCE_USAGE']);
/** In the background Android ends apps as it pleases: these count only while the user saw the app. */
const WHEN_VISIBLE = new Set(['LOW_MEMORY', 'SIGNALED', 'FREEZER']);
/**
 * Android counts importance downwards: the lower the number, the closer the app was to the user.
 * Hence the test is "at most 200": 100, the foreground, passes and 400, a cached process, doesn't.
 */
const VISIBLE = 200;
/**
 * A record without an importance is taken as far from the user, so a LOW_MEMORY exit that lacks
 * one isn't reported.
 */
const UNKNOWN_IMPORTANCE = 1000;

/** Native crashes that only carry a script error along, which the script side has reported already. */
const SCRIPT_ERROR = /JavascriptException|JSApplicationCausedNativeException|RCTFatal|ExceptionsManager/i;

export function truncate(text: string | null | undefined, max: number): string {
  const whole = text ?? '';
  return whole.length > max ? whole.slice(0, max - CUT_ROOM) + CUT : whole;
}

const byTime = (a: ExitRecord, b: ExitRecord) => (a.timestamp ?? 0) - (b.timestamp ?? 0);

/**
 * Keeps the records strictly later than `since`, oldest first, and one for each pair of time and
 * reason. Two records of the same moment with different reasons both stay. The filter makes a new
 * array, so sorting leaves the caller's list as it was.
 */
export function newExitReasons(exits: readonly ExitRecord[], since: number): ExitRecord[] {
  const seen = new Set<string>();
  return exits
    .filter(({ timestamp, reason }) => {
      const key = `${timestamp} ${reason}`;
      // The comparison is negated so that NaN, which is greater than nothing, is dropped as well.
      if (typeof timestamp !== 'number' || !(timestamp > since) || seen.has(key)) return false;
      seen.add(key);
      return true;
    })
    .sort(byTime);
}

/**
 * Gives a mark that can serve as the next `since` for newExitReasons: the record at that very time
 * is then not taken again. An empty list gives back `start`, and a record without a time counts as
 * 0.
 */
export const maxTimestamp = (exits: readonly ExitRecord[], start = 0): number =>
  exits.reduce((latest, { timestamp }) => Math.max(latest, timestamp ?? 0), start);

/**
 * A text that isn't JSON, or has no numeric `at`, costs only itself; the others are still read.
 * The remaining fields are passed on unchecked.
 */
export const parseNativeCrashes = (texts: readonly string[]): NativeCrash[] =>
  texts.flatMap((text) => {
    try {
      const crash = JSON.parse(text);
      return typeof crash?.at === 'number' ? [crash] : [];
    } catch {
      return [];
    }
  });

/**
 * A record exactly 14 days old still counts, and one with a time ahead of `now` passes the age
 * test because the difference is negative. ANR is reported at any importance, while SIGNALED needs
 * 200 or less.
 */
export function isReportableExit({ timestamp, reason = '', importance }: ExitRecord, now: number): boolean {
  if (typeof timestamp !== 'number' || !Number.isFinite(timestamp) || now - timestamp > MAX_AGE_MS) return false;
  return ALWAYS.has(reason) || (WHEN_VISIBLE.has(reason) && (importance ?? UNKNOWN_IMPORTANCE) <= VISIBLE);
}

const gigabytes = (megabytes: unknown) =>
  typeof megabytes === 'number' ? `${(megabytes / 1024).toFixed(1)}GB` : '?';

export function deviceLine(device: DeviceInfo | null | undefined): string {
  if (!device) return 'device: unknown';
  const os = device.osVersion ?? '?';
  // Uses || and not ??, so that a maximum heap of 0 also gives way to the memory class.
  const heap = device.maxHeapMb || device.memoryClassMb;
  const code = device.versionCode == null ? '' : ` (${device.versionCode})`;
  // Flags that don't apply leave false, undefined or 0 in the list; the filter below takes these
  // out before joining.
  const memory = [
    `ram=${gigabytes(device.totalMemMb)} avail=${gigabytes(device.availMemMb)}`,
    device.isLowRamDevice && 'lowRamDevice',
    device.lowMemory && 'lowMemoryNow',
    heap && `heap=${heap}MB`,
  ];
  const facts = [
    `device: ${device.manufacturer ?? '?'} ${device.model ?? '?'}`,
    device.sdkInt ? `Android ${os} (sdk ${device.sdkInt})` : os,
    memory.filter(Boolean).join(' '),
    device.abi,
  ];
  return facts.filter(Boolean).join(' | ') + (device.versionName ? ` build=${device.versionName}${code}` : '');
}

interface Found {
  message: string;
  source: string;
  screen?: string;
  at: number;
  header: string;
  body: string;
}

/**
 * The root cause is named only when it differs from the outer exception: RuntimeException caused
 * by IOException with "disk full" reads "RuntimeException → IOException: disk full".
 */
function describeCrash(crash: NativeCrash): Found {
  const name = crash.exception || crash.kind || '';
  const caused = crash.rootException && crash.rootException !== crash.exception;
  const message = caused
    ? `${name} → ${crash.rootException}: ${crash.rootMessage ?? ''}`
    : `${name}: ${crash.message ?? ''}`;
  return {
    message: message.trim(),
    source: `native:${crash.kind}`,
    screen: crash.screen,
    at: crash.at,
    header: `native ${crash.kind} crash${crash.thread ? ` on thread "${crash.thread}"` : ''}`,
    body: crash.stack ?? '',
  };
}

function describeExit(exit: ExitRecord & { timestamp: number }, device: DeviceInfo | null): Found {
  const { reason = '', description, status = '?', importance = '?', pssKb, rssKb } = exit;
  // Sizes come in kilobytes: a pssKb of 204800 is written as " pss=200MB". A missing or zero size
  // adds nothing.
  const memory = [
    pssKb ? ` pss=${Math.round(pssKb / 1024)}MB` : '',
    rssKb ? ` rss=${Math.round(rssKb / 1024)}MB` : '',
  ].join('');
  return {
    message: description ? `${reason}: ${description}` : reason,
    source: `exit:${reason.toLowerCase()}`,
    screen: exit.screen || device?.previousScreen,
    at: exit.timestamp,
    header: `exit reason ${reason} status=${status} importance=${importance}${memory}`,
    body: exit.trace || '(no trace)',
  };
}

/**
 * The header and device line stand before the body, so a long trace loses its end and not these
 * facts. A time that isn't finite is replaced by `now`, since toISOString throws on an invalid
 * date.
 */
function toReport({ message, source, screen, at, header, body }: Found, ctx: ReportContext): CrashReport {
  return {
    message: truncate(message || source, MAX_MESSAGE),
    stack: truncate(`${header}\n${deviceLine(ctx.device)}\n\n${body}`, MAX_STACK),
    fatal: true,
    source: source.slice(0, 60),
    screen: (screen || 'unknown').slice(0, 200),
    userId: ctx.userId,
    at: new Date(Number.isFinite(at) ? at : ctx.now).toISOString(),
    platform: ctx.platform,
    osVersion: ctx.osVersion,
    appVersion: ctx.appVersion,
  };
}

interface Evidence {
  exits: readonly ExitRecord[];
  crashes: readonly NativeCrash[];
  /** When the script side reported fatal errors itself. */
  jsFatalTimes: readonly number[];
  ctx: ReportContext;
}

/** One crash often leaves a script error, a native crash and an exit record: it is reported once. */
export function buildNativeReports({ exits, crashes, jsFatalTimes, ctx }: Evidence): CrashReport[] {
  const near = (times: readonly number[], at: number) => times.some((time) => Math.abs(time - at) <= SAME_CRASH_MS);
  // Takes the times of all native crashes, also of those filtered out below as script errors. A
  // CRASH exit that follows such an error is thereby recognised too.
  const knownTimes = [...crashes.map(({ at }) => at), ...jsFatalTimes];

  // A native crash that looks like a script error is dropped only if the script side reported one
  // within 15 seconds, before or after. Without such a report it is kept, or the crash would go
  // unreported.
  const native = crashes.filter(
    ({ exception, rootException, message, at }) =>
      !(SCRIPT_ERROR.test(`${exception} ${rootException} ${message}`) && near(jsFatalTimes, at)),
  );
  // Only the plain CRASH reason is matched against known times; an ANR at the same moment keeps
  // its own report.
  const ended = exits.filter(
    (exit): exit is ExitRecord & { timestamp: number } =>
      isReportableExit(exit, ctx.now) && !(exit.reason === 'CRASH' && near(knownTimes, exit.timestamp ?? 0)),
  );
  return [
    ...native.map(describeCrash),
    ...ended.sort(byTime).map((exit) => describeExit(exit, ctx.device)),
  ].map((found) => toReport(found, ctx));
}
