import { useEffect } from 'react';
import { useMeLite } from '@/core/session/SessionProvider';
import { openFavourites } from './favouritesStore';

/** Keeps the favourites those of whoever is signed in. */
export function useFavouritesBoot(): void {
  const id = useMeLite()?.id ?? null;
  useEffect(() => openFavourites(id), [id]);
}
