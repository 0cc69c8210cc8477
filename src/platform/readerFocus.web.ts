/** The first thing in it that takes the focus. Whoever types or has chosen something keeps their place, and no frame is drawn for a finger. */
export function readerFocus(view: unknown): void {
  const free = !document.activeElement || document.activeElement === document.body;
  if (free && view instanceof HTMLElement) view.querySelector<HTMLElement>('button, [tabindex="0"]')?.focus({ preventScroll: true, focusVisible: matchMedia('(pointer: fine)').matches });
}
