/** The languages that a profile may hold, in the order in which screens offer them. */
export const PROFILE_LANGUAGES = [
  { id: 'en', label: 'English' },
  { id: 'hi', label: 'Hindi' },
  { id: 'hinglish', label: 'Hinglish' },
  { id: 'bn', label: 'Bengali' },
  { id: 'mr', label: 'Marathi' },
  { id: 'te', label: 'Telugu' },
  { id: 'ta', label: 'Tamil' },
  { id: 'gu', label: 'Gujarati' },
  { id: 'ur', label: 'Urdu' },
  { id: 'kn', label: 'Kannada' },
  { id: 'or', label: 'Odia' },
  { id: 'ml', label: 'Malayalam' },
  { id: 'pa', label: 'Punjabi' },
  { id: 'as', label: 'Assamese' },
] as const;

/** The known languages of a list, in the order above. */
export const cleanLanguages = (value: unknown): string[] =>
  Array.isArray(value) ? PROFILE_LANGUAGES.map(({ id }) => id).filter((id) => value.includes(id)) : [];

/** Voices that the phone reads with, the one that says most about its listener first. */
const VOICES = ['te', 'ta', 'hinglish', 'hi', 'en'];

export const voiceLangFor = (languages: readonly string[]): string | null =>
  VOICES.find((voice) => languages.includes(voice)) ?? null;
