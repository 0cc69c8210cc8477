interface Engine {
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: boolean;
      onUnhandled(id: number, reason: unknown): void;
    }): void;
  };
  ErrorUtils?: {
    getGlobalHandler(): ((error: unknown, fatal?: boolean) => void) | undefined;
    setGlobalHandler(handler: (error: unknown, fatal?: boolean) => void): void;
  };
}

const engine = globalThis as Engine;

/** Hears of an error before the toolkit deals with it as ever. */
export function onUncaughtError(listener: (error: unknown, fatal: boolean) => void): void {
  const previous = engine.ErrorUtils?.getGlobalHandler();
  engine.ErrorUtils?.setGlobalHandler((error, fatal) => {
    try {
      listener(error, Boolean(fatal));
    } finally {
      previous?.(error, fatal);
    }
  });
}

export function onUnhandledRejection(listener: (reason: unknown) => void): void {
  engine.HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled(_id, reason) {
      // This takes the place of the toolkit's own tracker, which prints them while developing.
      if (__DEV__) console.warn('Unhandled rejection:', reason);
      listener(reason);
    },
  });
}
