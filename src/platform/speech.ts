import * as Speech from 'expo-speech';

export type SpeechOptions = { language?: string; rate?: number; pitch?: number; volume?: number };
export type Voice = { id: string; language: string };

/** Resolves once the text is spoken; false when it was stopped or no voice could say it. */
export const speak = (text: string, options: SpeechOptions = {}): Promise<boolean> =>
  new Promise((resolve) => {
    Speech.speak(text, {
      ...options,
      onDone: () => resolve(true),
      onStopped: () => resolve(false),
      onError: () => resolve(false),
    });
  });

export const stopSpeaking = (): void => void Speech.stop().catch(() => {});

/** Empty when the phone has none installed. */
export const speechVoices = async (): Promise<Voice[]> =>
  (await Speech.getAvailableVoicesAsync()).map(({ identifier, language }) => ({ id: identifier, language }));
