const page = typeof window === 'undefined' ? undefined : window;

/** A page lives on after an error: none is fatal. */
export function onUncaughtError(listener: (error: unknown, fatal: boolean) => void): void {
  page?.addEventListener?.('error', ({ error, message }) => listener(error ?? message, false));
}

export function onUnhandledRejection(listener: (reason: unknown) => void): void {
  page?.addEventListener?.('unhandledrejection', ({ reason }) => listener(reason));
}
