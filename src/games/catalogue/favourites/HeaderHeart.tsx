/*
 * Shows the heart in a header, but loads it, and the catalogue behind it, only where a game may be
 * open.
 */
import { usePathname } from 'expo-router';
import { type ComponentProps, lazy, Suspense } from 'react';

/**
 * `lazy` expects a default export, so the named one is wrapped as such.
 */
const FavouriteHeart = lazy(async () => ({ default: (await import('./FavouriteHeart')).FavouriteHeart }));

/** The paths beneath which games lie: elsewhere a header needs no catalogue. */
const GAME_PATH =
  /^\/(puzzles|arcade|minigames|life|couples|couples-room|games|together|party|chits|xox|bingo|guess|tambola|atlas|cricket|court|auction|movie-auction|draw|snakes|ludo|snake-showdown)(\/|$)/;

export function HeaderHeart(props: ComponentProps<typeof FavouriteHeart>) {
  const onGame = GAME_PATH.test(usePathname());
  // A `gameKey` shows the heart on any path; an `href` alone doesn't.
  if (!onGame && !props.gameKey) return null;
  return (
    <Suspense fallback={null}>
      <FavouriteHeart {...props} />
    </Suspense>
  );
}
