import { useFavouritesBoot } from './useFavouritesBoot';

/** Keeps the pinned games in step with the account. */
export function FavouritesHost() {
  useFavouritesBoot();
  return null;
}
