import { createListeners } from '@/core/createListeners';
import { getNetHealth, subscribeNetHealth } from '@/core/rest/netHealth';
import { type NetworkKind, networkKind, onNetworkKind } from '@/platform/network';
import { callAudioActive, onAudioReturn, registerAudioStop } from '@/ui/sound/audioFocus';
import { usePrefs } from '@/ui/prefs';
import {
  AUTOPLAY_KEEP,
  type Box,
  autoplayAllowed,
  makeSettle,
  nearRatio,
  pickAutoplay,
  pickWarm,
  playbackAllowed,
  visibleRatio,
} from './autoplayRules';
import { videoBus } from './videoBus';

/** Starts the inline video that is best in view and readies the next. It works only while one may start. */

/** Answers with where the player stands, or with nothing when it has no view. */
export type Measure = (answer: (box: Box | null) => void) => void;

const TICK_MS = 250;
/** The app's start belongs to its first screen. */
const QUIET_MS = 3000;

const quietUntil = Date.now() + QUIET_MS;
const players = new Map<string, Measure>();
/** Played to their end, and still in view since. */
const finished = new Set<string>();
const switches = createListeners();
const settle = makeSettle();

let width = 0;
let height = 0;
let connection: NetworkKind = 'unknown';
let inCall = false;
let timer: ReturnType<typeof setInterval> | null = null;
let started = false;

export function autoplayEnabled(): boolean {
  const { autoplay: preference, videoQuality } = usePrefs.getState();
  return (
    videoQuality !== 'saver' &&
    autoplayAllowed(preference, connection, getNetHealth()) &&
    playbackAllowed({ inCall, suspended: videoBus.suspended })
  );
}

async function tick(): Promise<void> {
  if (Date.now() < quietUntil || !width || !height) return;
  const places = await Promise.all(
    [...players].map(async ([id, measure]) => ({ id, box: await new Promise<Box | null>(measure) })),
  );
  if (!autoplayEnabled()) return;

  const candidates = places.flatMap(({ id, box }) => {
    if (!box || !players.has(id)) return [];
    const ratio = visibleRatio(box, width, height);
    if (ratio < AUTOPLAY_KEEP) finished.delete(id);
    return finished.has(id) ? [] : { id, ratio, near: nearRatio(box, width, height), top: box.y };
  });
  const next = settle(pickAutoplay(candidates, videoBus.active), Date.now(), videoBus.active);
  if (next) videoBus.play(next);
  videoBus.warm(pickWarm(candidates, videoBus.active, height));
}

function runOrRest(): void {
  const wanted = players.size > 0 && autoplayEnabled();
  if (wanted === (timer !== null)) return;
  if (timer === null) {
    timer = setInterval(() => void tick(), TICK_MS);
    return;
  }
  clearInterval(timer);
  timer = null;
  videoBus.warm(null);
}

function reconsider(): void {
  runOrRest();
  switches.emit();
}

function connected(kind: NetworkKind): void {
  connection = kind;
  reconsider();
}

/** A call silences all app audio as it begins, and gives it back as it ends. */
function followCall(): void {
  if (inCall === callAudioActive()) return;
  inCall = !inCall;
  if (inCall) {
    if (videoBus.active !== null) videoBus.stop(videoBus.active);
    videoBus.warm(null);
  }
  reconsider();
}

function start(): void {
  if (started) return;
  started = true;
  inCall = callAudioActive();
  registerAudioStop(followCall);
  onAudioReturn(followCall);
  networkKind().then(connected, () => {});
  onNetworkKind(connected);
  usePrefs.subscribe((now, before) => {
    if (now.autoplay !== before.autoplay || now.videoQuality !== before.videoQuality) reconsider();
  });
  subscribeNetHealth(reconsider);
  videoBus.onSuspendChange(reconsider);
}

export const autoplay = {
  /** While registered, a player may be started. Returns the removal. */
  register(id: string, measure: Measure, windowWidth: number, windowHeight: number): () => void {
    start();
    width = windowWidth;
    height = windowHeight;
    players.set(id, measure);
    runOrRest();
    return () => {
      if (players.get(id) === measure) players.delete(id);
      finished.delete(id);
      if (videoBus.warmId === id) videoBus.warm(null);
      runOrRest();
    };
  },
  /** It rests until it was scrolled away. */
  finished(id: string): void {
    finished.add(id);
  },
  /** Told whenever autoplay may have been turned on or off. */
  subscribe: (listener: () => void): (() => void) => {
    start();
    return switches.subscribe(listener);
  },
};
