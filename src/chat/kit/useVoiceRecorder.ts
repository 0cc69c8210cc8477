/*
 * Takes a voice note from press to chat: `start` asks for the microphone and opens it, `finish`
 * stops it and either drops the note or uploads it and hands it over. The refs hold what is true
 * at this moment, for handlers that run between two draws, while the React state is for showing. A
 * recording that has opened ends through `stopRecording`, which also leaves voice mode. Losing the
 * screen's focus or going to the background drops it unsent.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ChatMediaUpload, uploadVoiceNote } from '@/compose/chatMedia';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { mayRecover } from '@/core/rest/recovery';
import { onAppState } from '@/platform/appState';
import { lastingUri } from '@/platform/files';
import { keepAwake, letSleep } from '@/platform/keepAwake';
import { type Recording, type RecorderStatus, recorder } from '@/platform/recorder';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { toast } from '@/ui/layers/toast';
import { useScreenFocused } from '@/ui/screenHooks';
import { enterVoiceMode, leaveVoiceMode } from './voiceMode';

const LONGEST_MS = 60_000;
/** Sent a moment before the recorder stops by itself. */
const SEND_AT_MS = 59_850;
/**
 * Measured by the clock from the moment the recording began; anything shorter gets a hint instead
 * of an upload.
 */
const SHORTEST_MS = 700;
/**
 * The time between two looks at the recorder. The first look past 59,850 ms is due by 59,950,
 * still ahead of the 60,000 at which the recorder stops.
 */
export const STATUS_MS = 100;
const QUIETEST_DB = -60;
const AWAKE_TAG = 'voice-note';

export interface VoiceRecorder {
  /**
   * Goes from idle to recording, perhaps to locked, then to sending and back to idle. A dropped
   * note skips sending.
   */
  state: 'idle' | 'recording' | 'locked' | 'sending';
  /** Milliseconds recorded so far. */
  elapsed: number;
  /** How loud it is now, 0 to 1. */
  level: number;
  start: () => Promise<void>;
  finish: (send: boolean) => Promise<void>;
  /** The recording goes on without the finger; false when there is none to lock. */
  lock: () => boolean;
}

const SILENT: RecorderStatus = { durationMs: 0, decibels: null };

/**
 * Spreads -60 to 0 decibels over 0 to 1: -30 gives 0.5, and anything quieter than -60 stays at 0.
 */
const levelOf = (decibels: number | null) =>
  decibels === null ? 0 : Math.min(1, Math.max(0, 1 - decibels / QUIETEST_DB));

/**
 * Never rejects, so callers can wait for it without a catch; null means there is no file. Voice
 * mode is left only after the recorder has stopped.
 */
const stopRecording = async (recording: Recording): Promise<string | null> => {
  const file = await recording.stop().catch(() => null);
  await leaveVoiceMode('record').catch(() => {});
  return file && file.uri;
};

/** Records a voice note, uploads it and hands it to `send`, which tells whether the chat took it. */
export function useVoiceRecorder(send: (note: ChatMediaUpload) => boolean | Promise<boolean>): VoiceRecorder {
  const [state, setState] = useState<VoiceRecorder['state']>('idle');
  const [status, setStatus] = useState(SILENT);
  /** Ahead of the next draw, so that of two quick events only one acts. */
  const now = useRef(state);
  const recording = useRef<Recording>(null);
  const startedAt = useRef(0);
  const starting = useRef(false);
  // The finger was lifted while `start` was still at work.
  const released = useRef(false);
  // The screen was left; a microphone that opens after that is closed at once.
  const gone = useRef(false);
  // The latest stop, which the next recording waits for.
  const stopped = useRef<Promise<unknown>>(null);

  const become = (next: VoiceRecorder['state']) => {
    now.current = next;
    setState(next);
  };
  const isOn = () => now.current === 'recording' || now.current === 'locked';

  const allowed = async () => {
    if ((await recorder.permission()).granted) return true;
    if ((await recorder.askPermission()).granted) toast.ok('Mic ready — hold to record', '🎤');
    else toast.err('Allow microphone access to send voice notes.', '🎤');
    // Even when permission has just been given, this press records nothing: the user holds again.
    return false;
  };

  const record = async () => {
    // Otherwise the former recording could still be closing, and its leaving of voice mode would
    // fall into the new one.
    await stopped.current;
    try {
      await enterVoiceMode('record');
      recording.current = await recorder.start(LONGEST_MS);
    } catch {
      // Entering takes a hold even when it fails, so it has to be paired with a leave here too.
      await leaveVoiceMode('record').catch(() => {});
      toast.err('Could not start recording.');
      return;
    }
    // Leaving the screen found nothing to stop while the microphone was opening, so it is made up
    // for here.
    if (gone.current) {
      await stopRecording(recording.current);
      return;
    }
    // Set only now, so that the wait for the microphone doesn't count towards the length.
    startedAt.current = Date.now();
    setStatus(SILENT);
    become('recording');
    haptic.thud();
    sfx.play('pop');
  };

  const start = async () => {
    if (now.current !== 'idle' || starting.current) return;
    starting.current = true;
    released.current = false;
    try {
      if (await allowed()) await record();
    } catch {
      toast.err('Could not start recording.');
    }
    starting.current = false;
    // Has to follow the reset of `starting`, or `finish` would merely note the release again.
    if (released.current) await finish(false);
  };

  const finish = async (sending: boolean) => {
    // There is nothing to stop yet. `start` cancels the recording once it is through, even if
    // `sending` was true.
    if (starting.current) {
      released.current = true;
      return;
    }
    if (!isOn() || !recording.current) return;
    const length = Math.min(LONGEST_MS, Date.now() - startedAt.current);
    // Changed before the first wait, so that a release and the time limit coming together send one
    // note: the second call finds the recording no longer on.
    become(sending ? 'sending' : 'idle');
    const stopping = stopRecording(recording.current);
    stopped.current = stopping;
    const file = await stopping;
    if (!sending) {
      haptic.warn();
      sfx.play('swipe');
      return;
    }
    if (file && length >= SHORTEST_MS) await deliver(file, length);
    else toast.err('Hold to record, release to send.', '🎤');
    become('idle');
  };

  const deliver = async (file: string, length: number) => {
    // Taken before the upload. If the session has changed by the time it ends, the note is neither
    // sent nor reported as failed.
    const stillSigned = sameSession();
    try {
      const note = await uploadVoiceNote(file, length);
      if (!stillSigned()) return;
      if (!(await send(note))) return;
      haptic.success();
      sfx.play('whoosh');
    } catch (failure) {
      if (!stillSigned()) return;
      haptic.error();
      if (mayRecover(failure)) await keep(file, length, stillSigned);
      else toast.err(failureText(failure, 'Voice note not sent'));
    }
  };

  /** The chat takes it as it lies on the phone, and uploads it when it sends it again. */
  const keep = async (file: string, length: number, stillSigned: () => boolean) => {
    // If no lasting copy can be had, the recorder's own file is used.
    const mediaUrl = await lastingUri(file).catch(() => file);
    if (stillSigned()) void send({ mediaUrl, mediaType: 'audio', meta: { durationMs: length } });
  };

  const lock = () => {
    if (now.current !== 'recording') return false;
    become('locked');
    haptic.tick();
    return true;
  };

  /** The chat or the app was left, or a call was taken over it: nothing is sent, and nothing is heard. */
  const drop = () => {
    // A note that is already being sent isn't on any more, so leaving doesn't break off its
    // upload.
    if (!isOn() || !recording.current) return;
    become('idle');
    stopped.current = stopRecording(recording.current);
  };

  const report = useEffectEvent(() => {
    if (!recording.current) return;
    const reported = recording.current.status();
    setStatus(reported);
    if (reported.durationMs >= SEND_AT_MS) void finish(true);
  });
  // Locking keeps this true, so the timer runs on without a restart.
  const on = state === 'recording' || state === 'locked';
  useEffect(() => {
    if (!on) return;
    const timer = setInterval(() => report(), STATUS_MS);
    // Nobody touches the phone during a locked note, and one that falls asleep has left the app.
    void keepAwake(AWAKE_TAG);
    return () => {
      clearInterval(timer);
      void letSleep(AWAKE_TAG);
    };
  }, [on]);

  const leave = useEffectEvent(drop);
  const onShow = useScreenFocused();
  useEffect(() => {
    if (!onShow) return;
    gone.current = false;
    const release = onAppState((app) => app === 'background' && leave());
    return () => {
      release();
      // The mark covers a microphone still opening, `leave` one that is already recording.
      gone.current = true;
      leave();
    };
  }, [onShow]);

  return {
    state,
    elapsed: state === 'idle' ? 0 : Math.min(LONGEST_MS, status.durationMs),
    level: levelOf(status.decibels),
    start,
    finish,
    lock,
  };
}
