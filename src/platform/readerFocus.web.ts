/** Whoever types or has chosen something keeps their place. */
export function readerFocus(view: unknown): void {
  const free = !document.activeElement || document.activeElement === document.body;
  if (free && view instanceof HTMLElement) view.focus({ preventScroll: true });
}
