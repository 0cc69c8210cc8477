import { parseUrl } from '@/core/parseUrl';
import { settings } from '@/platform/settings';
import { safeRef } from '@/shop/referrals/shareRef';

const SITE_HOST = parseUrl(settings.siteUrl)?.host ?? '';
export const SHARE_ORIGIN = `https://${SITE_HOST}`;
/** Tells links of shared cards from others. */
export const SHARE_SRC = 'buzz_share';
const QR_MAX = 200;

interface SharedItem {
  slug: string;
  reviewId?: string | null;
  postId?: string | null;
  /** The username of who shares it. */
  ref?: string | null;
  anonymous?: boolean;
}

/** The public address of a page, or of a review or hot take on it. An anonymous one doesn't tell who shared it. */
export function buzzShareLink({ slug, reviewId, postId, ref, anonymous = false }: SharedItem): string {
  const sharer = anonymous ? null : safeRef(ref);
  const asked = new URLSearchParams({
    ...(reviewId ? { review: reviewId } : postId ? { post: postId } : {}),
    ...(sharer && { ref: sharer }),
    src: SHARE_SRC,
  });
  return `${SHARE_ORIGIN}/buzz/${encodeURIComponent(slug)}?${asked}`;
}

/** What the QR code of a card holds: its link, without the sharer where that makes it too long. */
export function qrPayload(url: string): string {
  if (!SITE_HOST || !url.startsWith(`${SHARE_ORIGIN}/`)) throw new Error(`QR payload must be a ${SITE_HOST} link`);
  if (url.length <= QR_MAX) return url;
  const shorter = new URL(url);
  shorter.searchParams.delete('ref');
  return shorter.href.slice(0, QR_MAX);
}

/** The address as it is printed on the card. */
export const shortLink = (slug: string): string => `${SITE_HOST}/buzz/${slug}`;
