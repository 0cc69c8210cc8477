/*
 * Turns a hint that somebody may open something into early work. Upper modules hand in their
 * loaders through `plugWarmers`, which fills one shared object that the prepare functions read at
 * the time of use. The prefetch functions get data and pictures without touching screen code,
 * which is the prepare functions' part. For lists, `topIds` packs the ids into one string, and
 * `warmTop` waits for a settle before it warms up to three of them.
 */
import { prefetch } from '@/core/cache/responseCache';
import { prefetchChannel } from '@/core/chat/threadCache';
import { isUsername } from '@/core/people/usernameRules';
import { tagValue } from '@/core/posts/richText';
import { Api } from '@/core/rest/Api';
import { getNetHealth } from '@/core/rest/netHealth';
import { prefetchPost, prefetchProfile } from '@/core/session/warmUp';
import { usePrefs } from '@/ui/prefs';
import { afterSettle } from './afterSettle';
import { imageWarm } from './imageWarm';

/**
 * Getting a screen ready a moment before somebody opens it: its code once a run, its data
 * through the response cache, its picture on a healthy network. All of it silent.
 */

type Loader = () => Promise<unknown>;
type ScreenKind = 'post' | 'profile' | 'buzz' | 'product' | 'channel' | 'game';

/** Screens live on upper floors: they plug their code and data in here. */
interface Warmers {
  screens: Partial<Record<ScreenKind, Loader>>;
  /** By the section's name. */
  settings: Partial<Record<string, Loader>>;
  buzzEntity: (slug: string) => void;
  event: (id: string) => Promise<unknown>;
}
const plugged: Partial<Warmers> = {};

/**
 * The key is spent before its loader runs, so one that fails or isn't plugged yet isn't tried
 * again; plug the loaders first. True means the first call for that key, not that anything loaded.
 * `loaders` is a function so that what is plugged after creation is still found.
 */
export function createOnce(loaders: () => Partial<Record<string, Loader>> | undefined) {
  const ran = new Set<string>();
  return (key: string): boolean => {
    if (ran.has(key)) return false;
    ran.add(key);
    // Starting from a resolved promise turns a loader's synchronous throw into a rejection, which
    // the catch swallows.
    void Promise.resolve()
      .then(() => loaders()?.[key]?.())
      .catch(() => {});
    return true;
  };
}

const loadScreen = createOnce(() => plugged.screens);
const loadSettings = createOnce(() => plugged.settings);

export function plugWarmers(warmers: Partial<Warmers>): void {
  // The merge is shallow: plugging `screens` again replaces the whole map and leaves the other
  // fields alone.
  Object.assign(plugged, warmers);
}

const planKey = (id: string) => `plan:${id}`;
const productKey = (id: string) => `product:${id}`;
export const tagKey = (tag: string) => `tag:${tag}`;
export const normTag = (tag: string) => tagValue(tag.replace(/^#/, ''));

function warmPicture(url?: string | null): void {
  // `imageWarm.now` doesn't look at the network itself, so the check has to happen here.
  if (url && getNetHealth() === 'ok') imageWarm.now([url]);
}

export const prepareRoute = (kind: ScreenKind): boolean => loadScreen(kind);

export function preparePost(id?: string | null): void {
  if (!id) return;
  loadScreen('post');
  prefetchPost(id);
}

export function prepareProfile(username?: string | null): void {
  if (!username || !isUsername(username)) return;
  loadScreen('profile');
  prefetchProfile(username);
}

export function prepareBuzz(slug?: string | null, imageUrl?: string | null): void {
  if (!slug) return;
  loadScreen('buzz');
  plugged.buzzEntity?.(slug);
  warmPicture(imageUrl);
}

export function prefetchProduct(id?: string | null, imageUrl?: string | null): void {
  if (!id) return;
  prefetch(productKey(id), () => Api.product(id));
  warmPicture(imageUrl);
}

export function prepareProduct(id?: string | null, imageUrl?: string | null): void {
  // The code loads even without an id; only the data needs one.
  loadScreen('product');
  prefetchProduct(id, imageUrl);
}

export function prepareChannel(id?: string | null, skip = false): void {
  if (!id || skip) return;
  loadScreen('channel');
  prefetchChannel(id);
}

export const prepareGame = (): boolean => loadScreen('game');

export const prepareSettings = (section: string): void => void loadSettings(section);

export function prefetchEvent(id?: string | null, imageUrl?: string | null): void {
  if (!id || !plugged.event) return;
  // Taking the function out now fixes which one the later callback calls, whatever is plugged in
  // between.
  const { event } = plugged;
  prefetch(planKey(id), () => event(id));
  warmPicture(imageUrl);
}

export function prefetchTag(tag: string): void {
  // The same form makes the cache key and the request, so a leading # makes no second entry. An
  // empty result fetches nothing.
  const hashtag = normTag(tag);
  if (hashtag) prefetch(tagKey(hashtag), () => Api.feed({ hashtag }));
}

export const mayWarmDetail = (health: string, quality: string): boolean => health === 'ok' && quality !== 'saver';

/**
 * Blanks and repeats go before the cut, so a, null, a, b gives "a,b". A comma inside an id would
 * split it in `warmTop`.
 */
export const topIds = (ids: readonly (string | null | undefined)[], n = 3): string =>
  [...new Set(ids.filter(Boolean))].slice(0, n).join(',');

export function nextThumbs<T>(
  items: readonly T[],
  index: number,
  max: number,
  thumbOf: (item: T) => string | null | undefined,
): string[] {
  const thumbs: string[] = [];
  // `max` counts thumbs found, not items passed, so items without one are skipped over. An index
  // of -1 starts at the first item.
  for (let i = Math.max(0, index + 1); i < items.length && thumbs.length < max; i += 1) {
    const thumb = thumbOf(items[i]!);
    if (thumb) thumbs.push(thumb);
  }
  return thumbs;
}

function warmTop(list: string, minMs: number, warm: (id: string) => void) {
  if (!list) return { cancel() {} };
  return afterSettle(
    () => {
      // Network and quality are read after the wait, so a change in the meantime counts.
      if (mayWarmDetail(getNetHealth(), usePrefs.getState().videoQuality)) list.split(',').slice(0, 3).forEach(warm);
    },
    { minMs },
  );
}

/** What people open next, once a list has settled; `list` as `topIds` makes it. */
export const warmTopPosts = (list: string) => warmTop(list, 1500, prefetchPost);
/**
 * The wrapper looks `buzzEntity` up when it warms, so it may be plugged after this line has run.
 */
export const warmTopBuzz = (list: string) => warmTop(list, 2000, (slug) => plugged.buzzEntity?.(slug));
