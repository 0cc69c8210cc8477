/**
 * A browser clicks on whatever lies under a finger that is let go, also on what has only just opened there. `started` hears
 * of each touch; where `keepsClick` holds at its end, there is no click.
 */
export function watchTouches(started: () => void, keepsClick: () => boolean): void {
  document.addEventListener('touchstart', started, { capture: true, passive: true });
  document.addEventListener('touchend', (event) => keepsClick() && event.preventDefault(), { capture: true, passive: false });
}
