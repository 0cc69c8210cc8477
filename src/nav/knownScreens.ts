let known: readonly string[] = [];

/** The shell names every screen of the app, as the router does. */
export const setKnownScreens = (screens: readonly string[]): void => {
  known = screens;
};

/** Whether a path leads somewhere: what isn't there yet isn't offered. */
export function hasScreen(path: string): boolean {
  const wanted = path.replace(/\/?([?#].*)?$/, '').slice(1).split('/');
  return known.some((screen) => {
    const pieces = screen.replace(/\/index$/, '').split('/');
    return pieces.length === wanted.length && pieces.every((piece, i) => piece.startsWith('[') || piece === wanted[i]);
  });
}
