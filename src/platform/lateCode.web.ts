type LoadBundle = (path: string | string[]) => Promise<void>;

const TRIES = 6;
const PAUSE_MS = 2500;

const bundler = globalThis as unknown as { __loadBundleAsync?: LoadBundle };

/**
 * A browser fetches a screen's code when it is first opened, and a screen that failed once stays broken until the page
 * is loaded anew. So code is asked for again: a few times, and for as long as there is no network at all.
 */
export function keepFetchingCode(): void {
  const load = bundler.__loadBundleAsync;
  if (!load) return;
  const patiently: LoadBundle = async (path) => {
    for (let tries = 1; ; tries += Number(navigator.onLine)) {
      try {
        return await load(path);
      } catch (error) {
        if (tries >= TRIES) throw error;
        await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      }
    }
  };
  bundler.__loadBundleAsync = Object.assign(patiently, load);
}
