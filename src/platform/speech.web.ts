/*
 * Speaks through the browser's speech synthesis and turns the end of an utterance into true or
 * false. Without an engine, speaking gives false and the list of voices is empty.
 */
import type { SpeechOptions, Voice } from './speech';

const engine = typeof speechSynthesis === 'undefined' ? undefined : speechSynthesis;

export const speak = (text: string, { language, ...options }: SpeechOptions = {}): Promise<boolean> =>
  new Promise((resolve) => {
    // While the list is still empty nothing is spoken; awaiting speechVoices first gives it time
    // to load.
    if (!engine || engine.getVoices().length === 0) return resolve(false);
    const utterance = new SpeechSynthesisUtterance(text);
    Object.assign(utterance, options);
    if (language) utterance.lang = language;
    utterance.onend = () => resolve(true);
    // Cancelling also ends an utterance with an error event, hence false after stopSpeaking.
    utterance.onerror = () => resolve(false);
    engine.speak(utterance);
  });

export const stopSpeaking = (): void => engine?.cancel();

/** A browser loads its list in the background and tells when it has come. */
export async function speechVoices(): Promise<Voice[]> {
  if (!engine) return [];
  if (engine.getVoices().length === 0) {
    await new Promise((resolve) => {
      engine.addEventListener('voiceschanged', resolve, { once: true });
      // Some browsers never send the event; after a second the list is taken as it is, even empty.
      setTimeout(resolve, 1000);
    });
  }
  return engine.getVoices().map(({ voiceURI, lang }) => ({ id: voiceURI, language: lang }));
}
