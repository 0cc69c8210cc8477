export const FAVOURITE_GAMES_MAX = 40;

/** Decks of one's own and boards of a game are never pinned. */
export const isFavouriteGameKey = (value: unknown): value is string => typeof value === 'string' && /^[a-z0-9][a-z0-9-]{0,63}$/.test(value);

/** The valid keys, each once, the newest first. */
export const normalizeFavourites = (list: unknown): string[] =>
  [...new Set(Array.isArray(list) ? list.filter(isFavouriteGameKey) : [])].slice(0, FAVOURITE_GAMES_MAX);

export const addFavourite = (keys: readonly string[], key: string): string[] => normalizeFavourites([key, ...keys]);

export const removeFavourite = (keys: readonly string[], key: string): string[] => keys.filter((each) => each !== key);

export const toggleFavourite = (keys: readonly string[], key: string): string[] =>
  keys.includes(key) ? removeFavourite(keys, key) : addFavourite(keys, key);
