/** How long a tap takes to become a mounted screen, and then content: lines beginning "[nav]". */

type ContentSource = 'cache' | 'net' | 'local';

const NAV_WINDOW_MS = 10_000;

interface MarkOptions {
  now: () => number;
  log: (line: string) => void;
}

export function createNavMarks({ now, log }: MarkOptions) {
  let tappedAt = -Infinity;
  let tappedPath = '';
  const marked = new Set<string>();

  const elapsed = () => {
    const ms = now() - tappedAt;
    return ms >= 0 && ms <= NAV_WINDOW_MS ? `+${Math.round(ms)}ms` : '+?';
  };

  return {
    tap(path: string) {
      tappedAt = now();
      tappedPath = path;
      marked.clear();
      log(`[nav] tap ${path}`);
    },
    mount: (path: string) => log(`[nav] mount ${path} ${elapsed()}`),
    content(key: string, source: ContentSource = 'net') {
      if (marked.has(key)) return;
      marked.add(key);
      log(`[nav] content ${key} ${elapsed()} (${source})`);
    },
    lastTap: () => tappedPath,
  };
}

export const nav = createNavMarks({
  now: () => globalThis.performance?.now() ?? Date.now(),
  log: (line) => console.log(line),
});

export function hrefPath(href: unknown): string {
  if (typeof href === 'string') return href.split('?', 1)[0] ?? '';
  const target = href as { pathname?: unknown; params?: Record<string, string | number> } | null;
  if (typeof target?.pathname !== 'string') return '?';
  return target.pathname.replace(/\[(\w+)\]/g, (_, name: string) => String(target.params?.[name] ?? name));
}

type Navigate = (...args: unknown[]) => unknown;

/** Every push, navigate and replace of the router leaves a tap mark first. */
export function instrumentRouter(router: object, onTap: (path: string) => void): void {
  const target = router as Record<string, unknown>;
  try {
    if (target.__navMarked) return;
    target.__navMarked = true;
    for (const name of ['push', 'navigate', 'replace']) {
      const original = target[name];
      if (typeof original !== 'function') continue;
      target[name] = (...args: unknown[]) => {
        try {
          onTap(hrefPath(args[0]));
        } catch {
          // A lost mark never stops a navigation.
        }
        return (original as Navigate).apply(router, args);
      };
    }
  } catch {
    // A router that can't be wrapped still navigates.
  }
}
