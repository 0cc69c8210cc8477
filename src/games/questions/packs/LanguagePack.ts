/** A thing to act, hum or explain. Indian languages stand in Latin letters, as people text them; `native` is the script. */
export interface PackItem {
  text: string;
  native?: string;
  hint?: string;
  /** From 1, the easiest, to 3. */
  d?: number;
}

/** What parties play with in one language. */
export interface LanguagePack {
  movies: readonly PackItem[];
  songs: readonly PackItem[];
  headsup: readonly PackItem[];
  taboo: readonly (PackItem & { forbidden: readonly string[] })[];
  dialogues: readonly (PackItem & { answer: string })[];
  rapid: readonly (PackItem & { answer: string })[];
}
