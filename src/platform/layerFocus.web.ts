/** The answer gives the focus back to where it is now, unless something else has taken it. */
export function rememberFocus(): () => void {
  const from = document.activeElement;
  const giveBack = () => {
    const now = document.activeElement;
    const lost = !now || now === document.body || now.closest('[inert]');
    if (lost && from instanceof HTMLElement) from.focus({ preventScroll: true });
  };
  // What the layer covered can be reached again a moment after it has gone.
  return () => void setTimeout(giveBack);
}

/** The layer takes the focus and the name of its title, unless one of its fields has the focus already. */
export function focusWithin(layer: unknown): void {
  if (!(layer instanceof HTMLElement) || layer.contains(document.activeElement)) return;
  const title = layer.querySelector('h1, h2, h3');
  if (title && !layer.ariaLabel) layer.ariaLabelledByElements = [title];
  layer.tabIndex = -1;
  layer.style.outline = 'none';
  layer.focus({ preventScroll: true });
}
