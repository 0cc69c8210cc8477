/** A browser has no such key. A test presses it with `window.dispatchEvent(new Event('hardwareBackPress'))`. */
const listeners: (() => boolean)[] = [];

if (typeof window !== 'undefined') {
  window.addEventListener?.('hardwareBackPress', () => void listeners.toReversed().some((listener) => listener()));
}

export function onBackButton(listener: () => boolean): () => void {
  const entry = () => listener();
  listeners.push(entry);
  return () => {
    const index = listeners.indexOf(entry);
    if (index >= 0) listeners.splice(index, 1);
  };
}

/** A page can't close itself. */
export const exitApp = (): void => {};
