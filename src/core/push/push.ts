import { create } from 'zustand';
import { getNetHealth } from '@/core/rest/netHealth';
import { retryUntilReleased } from '@/core/rest/recovery';
import { api, API_URL, token as accessToken } from '@/core/rest/request';
import { fetchRetry, settleWithin } from '@/core/rest/timeouts';
import { sameSession, sessionEpoch } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import { readJson, removeStored, writeJson } from '@/core/storedJson';
import { openAppSettings } from '@/platform/browser';
import { device } from '@/platform/device';
import { nativeModule } from '@/platform/nativeModules';
import { loadPush, type PushPermission } from '@/platform/pushToken';
import { settings } from '@/platform/settings';
import { storage } from '@/platform/storage';
import { pushOpenedPath, pushPrefsPath, pushRegisterPath, pushUnregisterPath } from './pushRoutes';
import {
  needsRegister,
  parsePrime,
  type Prime,
  primeDecision,
  recordPrime,
  type RegReason,
  type RegRecord,
  regReason,
  type RegStatus,
  shouldRetryOnForeground,
} from './pushRules';

const REG_KEY = 'qz.push.reg.v1';
/** The phone's token while the server still rings it for somebody who has signed out. */
const LEFT_KEY = 'qz.push.left.v1';
const PRIME_KEY = 'qz.push.prime.v1';

/** The part of the phone's call module that deals with notifications. */
interface CallModule {
  ensurePushChannels(): unknown;
  canUseFullScreenIntent(): boolean;
  openFullScreenIntentSettings(): unknown;
  cancelCallRing(code: string): unknown;
}

const callModule = () => nativeModule<CallModule>('QuipzyCall');

export const pushBuilt = (): boolean => settings.pushEnabled;

const post = (path: string, body: object) => api(path, { method: 'POST', body: JSON.stringify(body) });

export const PushApi = {
  prefs: <Prefs>(): Promise<{ prefs: Prefs }> => api(pushPrefsPath()),
  savePrefs: <Prefs>(prefs: Prefs): Promise<{ prefs: Prefs }> =>
    api(pushPrefsPath(), { method: 'PUT', body: JSON.stringify({ prefs }) }),
  async opened(cid: string): Promise<void> {
    await post(pushOpenedPath(), { cid }).catch(() => {});
  },
};

export async function osStatus(): Promise<PushPermission> {
  const push = await loadPush();
  if (!push) return { status: 'denied', canAskAgain: false };
  try {
    const { status, canAskAgain } = await push.permission();
    return { status, canAskAgain: canAskAgain !== false };
  } catch {
    return { status: 'undetermined', canAskAgain: true };
  }
}

const IDLE: { status: RegStatus; at: number } = { status: { state: 'idle' }, at: 0 };

/** How the last registration went, for the notification settings. */
export const usePushReg = create(() => IDLE);
onSignOutReset(() => usePushReg.setState(IDLE));

const readRecord = () => readJson(REG_KEY) as RegRecord | null;

function writeRecord(record: RegRecord | null): void {
  if (record) writeJson(REG_KEY, record);
  else removeStored(REG_KEY);
}

class RegFailure extends Error {
  constructor(
    readonly reason: RegReason,
    override readonly cause?: unknown,
  ) {
    super(reason);
  }
}

async function register(uid: string | null, force: boolean, stillSigned: () => boolean): Promise<void> {
  if (!pushBuilt()) throw new RegFailure('not_built');
  if (!uid) throw new RegFailure('signed_out');
  const push = await loadPush();
  if (!push) throw new RegFailure('no_module');
  if (!stillSigned()) throw new RegFailure('signed_out');
  usePushReg.setState({ status: { state: 'working' }, at: Date.now() });
  await forgetLast().catch((error) => {
    throw new RegFailure(regReason('api', error), error);
  });

  try {
    await callModule()?.ensurePushChannels?.();
  } catch {
    // Notifications then arrive on the system's own channel.
  }
  if ((await osStatus()).status !== 'granted') throw new RegFailure('permission');
  const token = await push.deviceToken().catch((error) => {
    throw new RegFailure(regReason('token', error), error);
  });
  if (!token) throw new RegFailure('empty_token');
  if (!stillSigned()) throw new RegFailure('signed_out');
  if (!force && !needsRegister(readRecord(), uid, token, Date.now())) return;

  try {
    await post(pushRegisterPath(), {
      token,
      platform: device.os,
      appVersion: settings.version || null,
      locale: device.locale(),
      tz: device.timeZone(),
    });
  } catch (error) {
    if (stillSigned()) writeRecord(null);
    throw new RegFailure(regReason('api', error), error);
  }
  if (stillSigned()) writeRecord({ uid, token, at: Date.now() });
}

async function run(uid: string | null, force: boolean): Promise<boolean> {
  const stillSigned = sameSession();
  let status: RegStatus = { state: 'ok' };
  try {
    await register(uid, force, stillSigned);
  } catch (error) {
    const { reason, cause } = error instanceof RegFailure ? error : new RegFailure('unknown', error);
    status = { state: 'failed', reason };
    if (reason !== 'signed_out' && reason !== 'not_built') {
      console.warn(`[push] register failed: ${reason}${cause instanceof Error ? ` (${cause.message})` : ''}`);
    }
  }
  if (stillSigned()) usePushReg.setState({ status, at: Date.now() });
  return status.state === 'ok';
}

let running: { epoch: number; outcome: Promise<boolean> } | null = null;

/** Makes this phone ring for the user. One run at a time; a call meanwhile gets that run's outcome. */
export function registerPush(uid: string | null, force = false): Promise<boolean> {
  if (running?.epoch === sessionEpoch()) return running.outcome;
  const started = { epoch: sessionEpoch(), outcome: run(uid, force) };
  running = started;
  void started.outcome.finally(() => {
    if (running === started) running = null;
  });
  return started.outcome;
}

export function registerOnForeground(uid: string | null): void {
  const { status, at } = usePushReg.getState();
  if (shouldRetryOnForeground(status, at, Date.now())) void registerPush(uid);
}

const FINISH_MS = 2000;
const GOODBYE_MS = 20_000;

/** Ends a goodbye that hasn't got through, also one under way: arriving later, it would silence the next registration. */
let stopGoodbye = (): void => {};

/** In the name of whoever leaves, also when they have gone by then: at once, or as soon as there is a line. */
async function sayGoodbye(left: string, bearer: string): Promise<void> {
  const underWay = new AbortController();
  const init = {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${bearer}` },
    body: JSON.stringify({ token: left }),
    signal: underWay.signal,
  };
  let busy = false;
  const say = async (): Promise<void> => {
    if (busy) return;
    busy = true;
    const answer = await fetchRetry(fetch, API_URL + pushUnregisterPath(), init, { timeoutMs: GOODBYE_MS }).catch(() => null);
    busy = false;
    if (!answer || answer.status >= 500) return;
    release();
    if (answer.ok && readJson(LEFT_KEY) === left) removeStored(LEFT_KEY);
  };
  const release = retryUntilReleased(() => void say());
  stopGoodbye = () => {
    release();
    underWay.abort();
  };
  await say();
}

/** Whoever signs in next says it, where the last one could not. */
async function forgetLast(): Promise<void> {
  stopGoodbye();
  const left = readJson(LEFT_KEY);
  if (typeof left !== 'string') return;
  await post(pushUnregisterPath(), { token: left });
  removeStored(LEFT_KEY);
}

export async function unregisterPush(): Promise<void> {
  // A registration that arrived after this would leave the phone ringing for someone who has gone.
  if (running) await settleWithin(running.outcome, FINISH_MS, false);
  const token = readRecord()?.token;
  writeRecord(null);
  if (!token) return;
  writeJson(LEFT_KEY, token);
  const stillSigned = sameSession();
  const bearer = await accessToken();
  if (!bearer || !stillSigned()) return;
  const said = sayGoodbye(token, bearer);
  // Without a line it is said later, and nobody waits for it.
  if (getNetHealth() !== 'offline') await said;
}

export async function askOsPermission(uid: string | null): Promise<boolean> {
  try {
    const answer = await (await loadPush())?.askPermission();
    if (answer?.status !== 'granted') return false;
  } catch {
    return false;
  }
  await registerPush(uid);
  return true;
}

export const openOsSettings = (): void => void openAppSettings();

/** Whether an incoming call may fill the locked screen. */
export const fullScreenCallsAllowed = (): boolean => callModule()?.canUseFullScreenIntent?.() ?? true;

export async function openFullScreenSettings(): Promise<void> {
  try {
    if (await callModule()?.openFullScreenIntentSettings?.()) return;
  } catch {
    // The app's own page leads there too.
  }
  openOsSettings();
}

/** Silences the phone's own ring once the app shows the call. */
export async function cancelCallRing(code: string): Promise<void> {
  try {
    await callModule()?.cancelCallRing?.(code);
  } catch {
    // It stops by itself when the call ends.
  }
}

/** The invitation to allow notifications: which one is open, and what led to it. */
export const usePushPrime = create<{ open: Prime | null; moment: string | null }>(() => ({ open: null, moment: null }));

export const closePrime = (): void => usePushPrime.setState({ open: null });
onSignOutReset(closePrime);

async function prime(moment: string): Promise<void> {
  const { status, canAskAgain } = await osStatus();
  if (usePushPrime.getState().open) return;
  const record = parsePrime(storage.getItem(PRIME_KEY));
  const now = Date.now();
  const open = primeDecision(record, status, canAskAgain, now);
  if (open === 'none') return;
  storage.setItem(PRIME_KEY, JSON.stringify(recordPrime(record, open, moment, now)));
  usePushPrime.setState({ open, moment });
}

/** A good moment to ask for notifications; whether anything shows is decided here. */
export function pushMoment(moment: string): void {
  if (pushBuilt() && !usePushPrime.getState().open) {
    prime(moment).catch((error) => console.warn('[push] no invitation', error));
  }
}
