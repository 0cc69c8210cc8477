import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { onAppBackground, onAppResume } from '@/core/live/appHub';
import { sameSession } from '@/core/session/epoch';
import { useInFront } from '@/ui/layers/overlay';
import {
  clearSnapshot, forgetRoom, onSavesChange, readSnapshot, rememberRoom, resumeOffer, writeSnapshot,
} from './saveStore'; // prettier-ignore
import { reportRoomEnter, reportRoomExit } from './roomOnScreen';
import type { GameSnapshot, SnapshotMeta } from './snapshot';

export { onAppBackground, onAppResume, useForeground } from '@/core/live/appHub';

/** Pauses when the app is left, or another screen or a ringing call covers this one, under `condition`. Going on is up to the screen. */
export function useResumePause(condition: boolean, initial = false) {
  const [paused, setPaused] = useState(initial);
  const leave = useEffectEvent(() => {
    if (condition) setPaused(true);
  });
  useEffect(() => onAppBackground(() => leave()), []);
  const covered = !useInFront();
  if (covered && condition && !paused) setPaused(true);
  return [paused, setPaused] as const;
}

/**
 * Keeps the snapshot of a game up to date, also when the app is left or the screen closes. A state of null says that
 * there is nothing to go on with, and removes it; undefined says that the game doesn't know yet.
 */
export function useAutoSave(key: string, meta: SnapshotMeta, state: unknown, delayMs = 800): void {
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const dirty = useRef(false);

  const flush = useEffectEvent((isMine: () => boolean) => {
    clearTimeout(pending.current);
    pending.current = undefined;
    if (!dirty.current || !isMine()) return;
    dirty.current = false;
    if (state === null) clearSnapshot(key);
    else writeSnapshot(key, meta, state);
  });
  const leave = useEffectEvent((isMine: () => boolean) => {
    if (state !== null && state !== undefined) dirty.current = true;
    flush(isMine);
  });

  // Whoever signs in next must not find the game of whoever just left.
  const [isMine] = useState(sameSession);

  useEffect(() => {
    if (state === undefined) return;
    dirty.current = true;
    if (state === null) flush(isMine);
    else pending.current ??= setTimeout(() => flush(isMine), delayMs);
  }, [state, key, delayMs, isMine]);

  useEffect(() => {
    const release = onAppBackground(() => leave(isMine));
    return () => {
      release();
      flush(isMine);
    };
  }, [isMine]);
}

/** The game as it was left, read once when the screen opens. */
export function useRestored(key: string): GameSnapshot | null {
  const [restored] = useState(() => readSnapshot(key));
  return restored;
}

/**
 * While a room is on screen and running, the phone remembers it, and squads hear of it. `squad: false` for rooms that
 * have no free seat for anybody; while one `waits` for its only guest, its host is offered the way back.
 */
export function useRoomPresence(
  game: string,
  code: string,
  title: string,
  active: boolean,
  emoji: string,
  { squad = true, waits = false }: { squad?: boolean; waits?: boolean } = {},
): void {
  // Up to date before the effect below is undone, which has to know why.
  const now = useRef({ active, code, waits, mounted: true });
  useLayoutEffect(() => {
    now.current = { active, code, waits, mounted: true };
    return () => {
      now.current.mounted = false;
    };
  }, [active, code, waits]);

  useEffect(() => {
    if (!active || !code) return;
    const isMine = sameSession();
    const remember = () => {
      if (isMine()) rememberRoom(game, code, title, emoji);
    };
    remember();
    if (squad) reportRoomEnter({ game, code, title, emoji });
    const release = onAppBackground(remember);
    return () => {
      release();
      if (!now.current.waits) forgetRoom(code);
      if (!squad) return;
      const next = now.current;
      if (!next.mounted || next.code !== code) reportRoomExit(code, 'left');
      else if (!next.active) reportRoomExit(code, 'ended');
    };
  }, [game, code, title, emoji, active, squad]);
}

/** The game or room to offer for going on. */
export function useResumeOffer(): GameSnapshot | null {
  const [offer, setOffer] = useState<GameSnapshot | null>(null);
  useEffect(() => {
    // Reading throws away what is stale, which is a change as well.
    let reading = false;
    const look = () => {
      if (reading) return;
      reading = true;
      setOffer(resumeOffer());
      reading = false;
    };
    look();
    const releases = [onSavesChange(look), onAppResume(look)];
    return () => releases.forEach((release) => release());
  }, []);
  return offer;
}
