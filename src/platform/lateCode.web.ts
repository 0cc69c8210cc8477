type LoadBundle = (path: string | string[]) => Promise<void>;

const TRIES = 6;
const PAUSE_MS = 2500;
const RELOADED = 'qz.reloaded';
const RELOAD_EVERY_MS = 600_000;

const bundler = globalThis as unknown as { __loadBundleAsync?: LoadBundle };

/** Where somebody was when an older build had no code for them. */
const missedAt = new WeakMap<object, string>();

const pause = () => new Promise((resolve) => setTimeout(resolve, PAUSE_MS));

/**
 * A browser fetches a screen's code when it is first opened, and a screen that failed once stays broken until the page
 * is loaded anew. So code is asked for again: a few times, and for as long as there is no network at all. Code that went
 * with an older build never comes: then the page loads itself anew, as soon as nobody is busy with it.
 */
export function keepFetchingCode(isBusy: () => boolean): void {
  const load = bundler.__loadBundleAsync;
  if (!load) return;
  let renewing = false;
  const patiently: LoadBundle = async (path) => {
    for (let tries = 1; ; tries += Number(navigator.onLine)) {
      try {
        return await load(path);
      } catch (error) {
        if (tries >= TRIES) {
          if (renewing && !isBusy()) missedAt.set(error as object, location.href);
          throw error;
        }
        await pause();
      }
    }
  };
  bundler.__loadBundleAsync = Object.assign(patiently, load);

  const renew = async (file: string) => {
    if (renewing || !(await isGone(file)) || renewing) return;
    renewing = true;
    while (isBusy() || document.activeElement?.matches('input, textarea, [contenteditable]')) await pause();
    if (mayReload()) location.reload();
  };
  // Scripts that don't come are heard on their way down only.
  addEventListener('error', (event) => void renew(brokenFile(event)), true);
}

/** Opens the page that failed in the newer build. False when it failed for another reason. */
export function openInNewBuild(error: Error): boolean {
  const address = missedAt.get(error);
  if (address) location.assign(address);
  return address !== undefined;
}

/** The script that didn't come, or was none. */
function brokenFile(event: Event): string {
  if (event.target instanceof HTMLScriptElement) return event.target.src;
  return event instanceof ErrorEvent && event.error instanceof SyntaxError ? event.filename : '';
}

/** Of a file that it no longer has, a server says so or sends its front page. */
async function isGone(file: string): Promise<boolean> {
  if (!file.startsWith(location.origin)) return false;
  const answer = await fetch(file, { method: 'HEAD', cache: 'no-store' }).catch(() => null);
  return answer?.status === 404 || (answer?.ok === true && /html/.test(answer.headers.get('content-type') ?? ''));
}

/** Once in a while, or a build with a hole in it would load itself for ever. */
function mayReload(): boolean {
  try {
    if (Date.now() - Number(sessionStorage.getItem(RELOADED)) < RELOAD_EVERY_MS) return false;
    sessionStorage.setItem(RELOADED, String(Date.now()));
    return true;
  } catch {
    return false;
  }
}
