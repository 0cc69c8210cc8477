/*
 * Turns a text into speech on the server and plays it, one reading at a time for the whole app.
 * speakText cleans the text, settles the language, finds an address in the cache or asks for one,
 * and then plays it, while useSpeakerStore tells the buttons where it stands. Each reading takes a
 * ticket from newest and compares it after every wait, so an overtaken one ends silently.
 */
import { create } from 'zustand';
import { ApiError } from '@/core/rest/ApiError';
import { post } from '@/core/rest/calls';
import { fetchWithTimeout, pause } from '@/core/rest/timeouts';
import { createSound, setAudioMode, type Sound } from '@/platform/sound';
import { toast } from '@/ui/layers/toastStore';
import { usePrefs } from '@/ui/prefs';
import { audioIsForeground, callAudioActive, markAudioModeChanged, registerAudioStop } from '@/ui/sound/audioFocus';
import { releaseAudioPlayer } from './releaseAudioPlayer';
import { speechCache } from './speechCache';
import { speechPath } from './speechRoutes';
import { resolveLang, spokenText } from './speechText';

export type SpeakerState = 'idle' | 'loading' | 'playing' | 'error';

/** What is being read, if anything. */
export const useSpeakerStore = create<{ state: SpeakerState; key: string | null }>()(() => ({ state: 'idle', key: null }));

/**
 * The pauses grow from 700 to 2800 ms, 7 s in all, on top of up to 4 s for each answer.
 */
const TRIES = 4;
const TRY_MS = 700;
const ANSWER_MS = 4000;
const ERROR_MS = 1500;
const SILENT = { state: 'idle', key: null } as const;

let player: Sound | null = null;
let unlisten: (() => void) | null = null;
/** Only the newest reading may be heard or say anything. */
let newest = 0;

/**
 * Stops listening before the release, so that the old player's last status reports reach nobody.
 */
function free(): void {
  unlisten?.();
  unlisten = null;
  if (!player) return;
  releaseAudioPlayer(player, { pause: true });
  player = null;
  markAudioModeChanged();
}

export function stopSpeaking(): void {
  // Makes the tickets of readings still under way stale, so none of them starts to play later.
  newest++;
  free();
  useSpeakerStore.setState(SILENT);
}

registerAudioStop(stopSpeaking);

const mayBeHeard = (): boolean => audioIsForeground() && !callAudioActive();

/** The server may still be speaking it onto its disk. */
async function untilReady(url: string): Promise<void> {
  // A failed request counts as not ready. When the tries run out it returns all the same, and the
  // player finds out whether the address works.
  for (let attempt = 1; attempt <= TRIES; attempt++) {
    const ready = await fetchWithTimeout(fetch, url, { method: 'HEAD' }, ANSWER_MS).then(({ ok }) => ok, () => false);
    if (ready) return;
    await pause(TRY_MS * attempt);
  }
}

async function addressOf(text: string, lang: string): Promise<string> {
  const { url } = await post(speechPath(), { text, lang });
  if (typeof url !== 'string' || !url) throw new Error('No speech came.');
  await untilReady(url);
  return url;
}

function reason(error: unknown): string {
  // Status 0 is taken for a missing connection; errors other than ApiError get the general
  // message.
  const status = error instanceof ApiError ? error.status : null;
  if (status === 429) return 'Voice limit reached for now. Try again later.';
  return status === 0 ? 'Read aloud needs internet.' : 'Could not read this aloud.';
}

/** Reads a text in the player's language. It never rejects: failures are told to the player, unless nobody asked for a voice. */
export async function speakText(text: string, hint?: string, { unasked = false } = {}): Promise<void> {
  // Leaves before taking a ticket, so a text with nothing to say does not interrupt the current
  // reading.
  const words = spokenText(text);
  if (!mayBeHeard() || !words) return;
  const lang = resolveLang(words, hint, usePrefs.getState().voiceLang);
  const cacheKey = `${lang}|${words}`;
  const ticket = ++newest;
  free();
  useSpeakerStore.setState({ state: 'loading', key: words });

  const fail = (error: unknown) => {
    // Done even for an overtaken reading: the address may be bad, and the next try should ask for
    // a new one.
    speechCache.forget(cacheKey);
    if (ticket !== newest) return;
    free();
    useSpeakerStore.setState({ state: 'error', key: words });
    if (!unasked) toast.info(reason(error), '🔇');
    // The ticket check keeps this timer from silencing a reading begun within the 1.5 s.
    setTimeout(() => ticket === newest && useSpeakerStore.setState(SILENT), ERROR_MS);
  };
  try {
    const url = speechCache.get(cacheKey) ?? (await addressOf(words, lang));
    if (ticket !== newest) return;
    // The app may have gone to the background, or a call begun, while the address was fetched.
    if (!mayBeHeard()) {
      stopSpeaking();
      return;
    }
    await setAudioMode({ playsInSilentMode: true, shouldPlayInBackground: false }).catch(() => {});
    if (ticket !== newest) return;
    player = createSound(url);
    unlisten = player.onStatus(({ playing, finished, error }) => {
      if (ticket !== newest) return;
      // An address is worth keeping once it has been heard.
      if (playing) speechCache.add(cacheKey, url);
      if (error) fail(new Error(error));
      else if (finished) {
        free();
        useSpeakerStore.setState(SILENT);
      }
    });
    player.play();
    useSpeakerStore.setState({ state: 'playing', key: words });
  } catch (error) {
    fail(error);
  }
}
