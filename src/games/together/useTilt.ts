/*
 * Follows the motion sensor while `on` holds and turns its readings into answers, undos and word
 * that the phone is in place. Each reading goes through `hear`, which feeds the pose tracker and
 * calls the callbacks; what must last between readings lives in one ref, so changing it causes no
 * redraw by itself. A timer beside it keeps asking which input mode applies, since a sensor that
 * goes quiet sends nothing that could tell of it.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { motion } from '@/platform/motion';
import type { MotionReading } from '@/platform/motion.types';
import { isLandscapeGravity, TILT_INTERVAL_MS } from './tilt/gravity';
import { createPose, type Pose, recalibrate, stepPose } from './tilt/poseTracker';
import { inputMode } from './tilt/tiltInput';
import type { TiltAnswer } from './tilt/tiltTracker';

interface TiltInput {
  /** Played with the phone on the forehead. */
  on: boolean;
  /** Answers count. */
  armed: boolean;
  /** The phone has been held sideways for a moment. */
  onPlaced: () => void;
  onAnswer: (answer: TiltAnswer) => void;
  onUndo: () => void;
}

const PLACED_MS = 500;
const FORGOTTEN_MS = 2500;
const LOOK_MS = 300;

/** Turns the way that a phone is held into answers. It redraws only when the pose changes. */
export function useTilt({ on, armed, onPlaced, onAnswer, onUndo }: TiltInput) {
  const [mode, setMode] = useState<ReturnType<typeof inputMode>>(on ? 'pending' : 'fallback');
  const [pose, setPose] = useState<Pose>('unknown');
  const [side, setSide] = useState<1 | -1>(1);
  /** It was tilted for an answer and never came back. */
  const [forgotten, setForgotten] = useState(false);
  // Zero in `sideSince` and `waitSince` means that no wait is running; otherwise they hold the
  // time at which it began.
  const live = useRef({ lastSample: 0, sideSince: 0, waitSince: 0, pose: createPose(motion.opposite) });

  // As an effect event it sees the latest `armed` and callbacks, though the effect below restarts
  // only with `on`.
  const hear = useEffectEvent(({ gyroY, ...a }: MotionReading) => {
    const now = Date.now();
    const held = live.current;
    held.lastSample = now;
    if (!armed) {
      if (!isLandscapeGravity(a)) held.sideSince = 0;
      else if (held.sideSince === 0) held.sideSince = now;
      else if (now - held.sideSince > PLACED_MS) {
        // The count starts again, so `onPlaced` isn't called on every reading, but once more after
        // another wait of over 500 ms if still unarmed and sideways.
        held.sideSince = 0;
        onPlaced();
      }
    }
    const step = stepPose(held.pose, { a, t: now, gyroY }, armed);
    held.pose = step.tracker;
    setPose(step.pose);
    setSide(step.tracker.side);
    if (!armed) return;
    if (step.tracker.tilt.phase !== 'waitNeutral') {
      held.waitSince = 0;
      setForgotten(false);
    } else if (held.waitSince === 0) held.waitSince = now;
    else if (now - held.waitSince > FORGOTTEN_MS) setForgotten(true);
    if (step.event === 'undo') onUndo();
    else if (step.event) onAnswer(step.event);
  });

  useEffect(() => {
    if (!on) return;
    let available: boolean | null = null;
    let stop = () => {};
    let gone = false;
    const startedAt = Date.now();
    motion.available().then(
      (can) => {
        available = can;
        // Availability may be answered after the cleanup has run; following then would have nobody
        // left to stop it.
        if (can && !gone) stop = motion.follow(TILT_INTERVAL_MS, (reading) => hear(reading));
      },
      () => {
        available = false;
      },
    );
    const look = setInterval(() => setMode(inputMode(available, live.current.lastSample, startedAt, Date.now())), LOOK_MS);
    return () => {
      gone = true;
      stop();
      clearInterval(look);
    };
  }, [on]);

  return {
    mode,
    pose,
    side,
    forgotten,
    /** The way it is held now is level. */
    level: () => {
      live.current.pose = recalibrate(live.current.pose);
    },
  };
}
