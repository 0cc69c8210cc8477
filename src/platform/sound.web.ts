/*
 * Plays a sound through an HTML audio element, which holds the state: the getters read it on
 * demand, and its events are turned into fresh statuses for the listeners. A timer adds reports
 * when they are wanted more often than the browser sends them. Releasing ends timer and listeners
 * before it pauses, so that last pause is reported to nobody.
 */
import type { AudioMode, Sound, SoundSource, SoundStatus } from './sound';

const EVENTS = ['loadeddata', 'play', 'playing', 'pause', 'waiting', 'timeupdate', 'seeked', 'ended', 'error'] as const;

/**
 * A duration is NaN until the metadata has come and Infinity for a live stream; both become 0.
 */
const finite = (seconds: number) => (Number.isFinite(seconds) ? seconds : 0);

/** The browser reports a playing sound about four times a second; more often only when asked to. */
const OWN_PACE_MS = 250;

export function createSound(source: SoundSource, statusEveryMs = OWN_PACE_MS): Sound {
  const audio = new Audio(typeof source === 'object' ? source.uri : String(source));
  audio.preload = 'auto';
  const listeners = new Set<(status: SoundStatus) => void>();

  // buffering and finished come from the event at hand, so they hold for that one report; the rest
  // is read from the element.
  const report = (event: Pick<Event, 'type'>) => {
    const status: SoundStatus = {
      playing: !audio.paused && !audio.ended,
      loaded: audio.readyState >= audio.HAVE_CURRENT_DATA,
      buffering: event.type === 'waiting',
      currentTime: audio.currentTime,
      duration: finite(audio.duration),
      finished: event.type === 'ended',
      error: audio.error?.message ?? null,
    };
    for (const listener of listeners) listener(status);
  };
  for (const event of EVENTS) audio.addEventListener(event, report);
  const follow = () => !audio.paused && report({ type: 'timeupdate' });
  // At 100 ms a timer runs beside the browser's own events; at the default of 250 there is none.
  const pace = statusEveryMs < OWN_PACE_MS ? setInterval(follow, statusEveryMs) : undefined;

  return {
    get playing() {
      return !audio.paused && !audio.ended;
    },
    get volume() {
      return audio.volume;
    },
    get currentTime() {
      return audio.currentTime;
    },
    get duration() {
      return finite(audio.duration);
    },
    // Refused before the first tap: the "pause" event that follows says so.
    play: () => void audio.play().catch(() => {}),
    pause: () => audio.pause(),
    seekTo: async (seconds) => void (audio.currentTime = seconds),
    // The element throws outside 0 to 1, so 1.2 is set as 1.
    setVolume: (volume) => void (audio.volume = Math.min(1, Math.max(0, volume))),
    setLoop: (loop) => void (audio.loop = loop),
    setRate: (rate) => void (audio.playbackRate = rate),
    onStatus(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    release() {
      clearInterval(pace);
      listeners.clear();
      audio.pause();
      // Pausing alone keeps the media; without a source, load() makes the element let go of it.
      audio.removeAttribute('src');
      audio.load();
    },
  };
}

/** A browser mixes and routes sound as it sees fit. */
export const setAudioMode = async (_mode: Partial<AudioMode>): Promise<void> => {};
