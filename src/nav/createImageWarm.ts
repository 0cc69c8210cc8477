interface ImageLoader {
  load: (url: string) => Promise<unknown>;
  allowed?: () => boolean;
}

const isWeb = (url: string | null | undefined): url is string => /^https?:\/\//.test(url ?? '');

/** Loads pictures ahead of need: a few at a time, each once while its address is remembered. */
export function createImageWarm(loader: ImageLoader, concurrency = 4, memory = 300) {
  const remembered = new Set<string>();
  let waiting: string[] = [];
  let running = 0;

  const remember = (url: string) => {
    remembered.add(url);
    if (remembered.size > memory) remembered.delete(remembered.values().next().value!);
  };
  const start = () => {
    while (running < concurrency && waiting.length > 0) {
      const url = waiting.shift()!;
      running += 1;
      void Promise.resolve()
        .then(() => loader.load(url))
        .catch(() => {})
        .then(() => {
          running -= 1;
          start();
        });
    }
  };

  return {
    /** What the screen would like next; what it no longer wants stops waiting. */
    want(urls: readonly (string | null | undefined)[]) {
      if (loader.allowed && !loader.allowed()) {
        waiting = [];
        return;
      }
      for (const url of waiting) remembered.delete(url);
      waiting = [...new Set(urls.filter(isWeb))].filter((url) => !remembered.has(url));
      waiting.forEach(remember);
      start();
    },
    /** Needed at once, before everything that waits. The caller has looked at the network. */
    now(urls: readonly (string | null | undefined)[]) {
      const fresh = [...new Set(urls.filter(isWeb))].filter((url) => !remembered.has(url));
      fresh.forEach(remember);
      waiting.unshift(...fresh);
      start();
    },
    cancel() {
      for (const url of waiting) remembered.delete(url);
      waiting = [];
    },
    stats: () => ({ running, queued: waiting.length }),
  };
}
