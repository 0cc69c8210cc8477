/*
 * Declares the user's preferences as one persisted store, each field with its storage key and its
 * default. The lists of choices give the ids that may be stored and the labels that go with them,
 * and oneOf checks stored text against them.
 */
import { type StoredField, flag, persistedStore } from '@/core/persistedStore';

/**
 * The id is what gets stored, so a label can be reworded freely, while a changed id sends those
 * who chose it back to the default.
 */
export interface Choice {
  id: string;
  label: string;
}

export const VOICE_LANGS: readonly Choice[] = [
  { id: 'auto', label: 'Auto' },
  { id: 'en', label: 'English' },
  { id: 'hinglish', label: 'Hinglish' },
  { id: 'hi', label: 'हिन्दी' },
  { id: 'te', label: 'తెలుగు' },
  { id: 'ta', label: 'தமிழ்' },
];

export const AUTOPLAY_MODES: readonly Choice[] = [
  { id: 'always', label: 'Always' },
  { id: 'wifi', label: 'Wi-Fi only' },
  { id: 'never', label: 'Never' },
];

export const VIDEO_QUALITIES: readonly Choice[] = [
  { id: 'auto', label: 'Auto' },
  { id: 'high', label: 'High' },
  { id: 'saver', label: 'Data saver' },
];

/**
 * Ids are plain strings here, so the compiler doesn't notice a fallback that is missing from the
 * list.
 */
const oneOf = (key: string, choices: readonly Choice[], fallback: string): StoredField<string> => ({
  key,
  fallback,
  // A text that is no longer on offer reads as the fallback: 'medium' for the video quality would
  // give 'auto'.
  read: (text) => (choices.some(({ id }) => id === text) ? text : fallback),
  write: (id) => id,
});

interface Prefs {
  haptics: boolean;
  /** The tick of each typed letter; counts only while `haptics` is on. */
  typingHaptics: boolean;
  reduceMotion: boolean;
  glass: boolean;
  soundEffects: boolean;
  chatSounds: boolean;
  /** Spoken shout-outs; needs `soundEffects` too. */
  hypeVoice: boolean;
  readAloud: boolean;
  voiceLang: string;
  autoplay: string;
  videoQuality: string;
  videoMuted: boolean;
  autoAdvance: boolean;
}

/**
 * Values are found by these keys: under a renamed key, a preference starts again from its default.
 */
export const usePrefs = persistedStore<Prefs>({
  haptics: flag('pref.haptics', true),
  typingHaptics: flag('pref.typingHaptics', true),
  reduceMotion: flag('pref.reduceMotion', false),
  glass: flag('pref.glass', true),
  soundEffects: flag('pref.soundEffects', true),
  chatSounds: flag('pref.chatSounds', true),
  hypeVoice: flag('pref.hypeVoice', true),
  readAloud: flag('pref.readAloud', false),
  voiceLang: oneOf('pref.voiceLang', VOICE_LANGS, 'auto'),
  autoplay: oneOf('pref.autoplay', AUTOPLAY_MODES, 'always'),
  videoQuality: oneOf('pref.videoQuality', VIDEO_QUALITIES, 'auto'),
  videoMuted: flag('pref.videoMuted', true),
  autoAdvance: flag('pref.autoAdvance', false),
});
