/*
 * Gets link previews from the server and hands them to cards. fetchPreview keeps one promise per
 * normalized address, so cards with the same link share a request, whether it is under way or
 * finished. useLinkPreview prefers a preview that came with the link, and otherwise turns the
 * shared promise into state for one card.
 */
import { useEffect, useState } from 'react';
import { type LinkPreview, normalizeLink, shapeLinkPreview } from '@/core/posts/links';
import { objectOf } from '@/core/records/readers';
import { api } from '@/core/rest/request';
import { qs, route } from '@/core/rest/route';

/** What the server says of a link. */
interface UnfurlResult {
  preview: LinkPreview | null;
  blocked: boolean;
  insecure: boolean;
}

const unfurlPath = route`/v1/unfurl`;
const MAX_KEPT = 200;
const NOTHING: UnfurlResult = { preview: null, blocked: false, insecure: false };

/** One request for each link, shared by every card. */
const requests = new Map<string, Promise<UnfurlResult>>();

async function unfurl(url: string): Promise<UnfurlResult> {
  const { preview, blocked, insecure } = objectOf(await api(`${unfurlPath()}?${qs({ url })}`));
  // Only a literal true counts as blocked or insecure; a missing or odd field reads as false.
  return { preview: shapeLinkPreview(preview), blocked: blocked === true, insecure: insecure === true };
}

export function fetchPreview(link: string): Promise<UnfurlResult> {
  const url = normalizeLink(link);
  if (!url) return Promise.resolve(NOTHING);
  const known = requests.get(url);
  if (known) return known;
  const request = unfurl(url);
  requests.set(url, request);
  // A failed request is forgotten so that the next card can ask again. The comparison matters
  // after an eviction: by then a newer request may stand under the same url, and the old failure
  // must not remove it. Callers still get the rejection.
  request.catch(() => {
    if (requests.get(url) === request) requests.delete(url);
  });
  // A Map lists its keys in the order they were added, so the first is the oldest. Adding the
  // 201st link drops the first one, even if it was read a moment ago.
  const [oldest] = requests.keys();
  if (requests.size > MAX_KEPT && oldest) requests.delete(oldest);
  return request;
}

/** The preview of one card's link: the one it came with, else the server's. */
export function useLinkPreview(url: string | null | undefined, preview?: LinkPreview | null, fetch = true) {
  const wanted = (fetch && !preview && url) || null;
  const [answer, setAnswer] = useState<{ url: string; result: UnfurlResult } | null>(null);
  useEffect(() => {
    if (!wanted) return;
    // Turned off when the link changes or the card goes, so a late answer sets no state.
    let shown = true;
    const settle = (result: UnfurlResult) => {
      if (shown) setAnswer({ url: wanted, result });
    };
    // A failure settles as NOTHING, which ends the loading state and leaves the card without a
    // preview.
    fetchPreview(wanted).then(settle, () => settle(NOTHING));
    return () => {
      shown = false;
    };
  }, [wanted]);

  if (preview) return { preview, blocked: false, loading: false };
  // Right after the link changes, the state still holds the previous link's answer; comparing
  // addresses keeps it from showing under the new one.
  const result = answer && answer.url === wanted ? answer.result : null;
  return { preview: result?.preview ?? null, blocked: result?.blocked ?? false, loading: wanted !== null && !result };
}
