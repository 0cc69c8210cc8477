/*
 * Opens a sound for the note's address as soon as the hook mounts, starts it once the phone's
 * voice mode has settled, and turns the player's reports into position and progress. Hooks share
 * `endActive`: a newly opened note calls the `onDone` of the one before it. Ending only calls
 * `onDone`; the sound itself is released when the hook unmounts or `uri` changes.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { createSound, type Sound } from '@/platform/sound';
import { registerAudioStop } from '@/ui/sound/audioFocus';
import { haptic } from '@/ui/touch/haptic';
import { useAppActive, useScreenFocused } from '@/ui/screenHooks';
import { toast } from '@/ui/layers/toast';
import { enterVoiceMode, leaveVoiceMode } from './voiceMode';

const STATUS_MS = 100;
const SPEEDS = [1, 1.5, 2] as const;

/** Ends the voice note that is open: there is one at a time. */
let endActive: (() => void) | null = null;

/** Plays a voice note as soon as it is there. Times are milliseconds. */
export function useVoicePlayer(uri: string, durationMs: number, onDone: () => void) {
  const player = useRef<Sound>(null);
  // Whether the note should be playing. A pause that comes while voice mode is still being set
  // clears it, so `start` then leaves the sound alone.
  const wanted = useRef(true);
  const [speed, setSpeed] = useState<number>(SPEEDS[0]);
  const [{ playing, at, ofPlayer }, setStatus] = useState({ playing: false, at: 0, ofPlayer: 0 });
  // The given length serves until the player reports one above 0.
  const length = ofPlayer || durationMs;

  const pause = () => {
    wanted.current = false;
    player.current?.pause();
  };

  const done = useEffectEvent(onDone);
  useEffect(() => {
    const sound = createSound(uri, STATUS_MS);
    player.current = sound;
    wanted.current = true;
    const end = () => done();
    endActive?.();
    endActive = end;
    sound.onStatus((status) => {
      if (status.error) toast.err('Could not play this voice note');
      if (status.finished || status.error) return end();
      // The player counts in seconds: 3 becomes 3000 ms.
      setStatus({ playing: status.playing, at: 1000 * status.currentTime, ofPlayer: 1000 * status.duration });
    });
    const start = () => {
      if (player.current === sound && wanted.current) sound.play();
    };
    // Refused, it plays in whatever way the phone is set.
    enterVoiceMode('play').then(start, start);
    const forget = registerAudioStop(pause);
    return () => {
      forget();
      player.current = null;
      sound.release();
      leaveVoiceMode('play').catch(() => {});
      // A newer note may have put its own `end` here already, and that one must stay.
      if (endActive === end) endActive = null;
    };
  }, [uri]);

  const [focused, active] = [useScreenFocused(), useAppActive()];
  const seen = focused && active;
  // Coming back into view doesn't resume the note; that takes a tap.
  useEffect(() => {
    if (!seen) pause();
  }, [seen]);

  return {
    playing,
    at,
    length,
    speed,
    progress: length > 0 ? Math.min(1, at / length) : 0,
    toggle(): void {
      haptic.tap();
      if (playing) return pause();
      wanted.current = true;
      player.current?.play();
    },
    seek(fraction: number): void {
      // Half of a 9000 ms note seeks to 4.5 seconds.
      player.current?.seekTo((fraction * length) / 1000).catch(() => {});
    },
    nextSpeed(): void {
      // After 2x the index wraps round to 1x.
      const next = SPEEDS[(SPEEDS.findIndex((each) => each === speed) + 1) % SPEEDS.length]!;
      haptic.tick();
      player.current?.setRate(next);
      setSpeed(next);
    },
  };
}
