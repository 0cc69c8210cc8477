/** The app's local storage: synchronous texts by key, like a browser's. */
export type LocalStorage = {
  readonly length: number;
  key(index: number): string | null;
  /** All keys at once, where asking one by one is dear. */
  keys?(): string[];
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  clear(): void;
};
