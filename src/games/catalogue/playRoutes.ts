import { route } from '@/core/rest/route';

export const favouritesPath = route`/v1/games/favourites`; // GET → {keys, ready}; PUT {keys} → {keys}
export const favouritePath = route`/v1/games/favourites/${'key'}`; // PUT; DELETE
export const featuredPath = route`/v1/play/featured`; // GET → {gameId, source}
/** What somebody had written for them; couples deal theirs in a room of their own. */
export const myDecksPath = route`/v1/games/mine`;
