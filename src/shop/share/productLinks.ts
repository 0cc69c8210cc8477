import { cutAt } from '@/core/cutAt';
import { firstLink } from '@/core/posts/links';
import { parseLink } from '@/core/posts/parseLink';
import type { Message } from '@/core/records/message';
import { isProductId, readProductShareMeta } from '@/core/records/productShare';
import { OWN_HOSTS } from '@/nav/links';

const PRODUCT_PATH = /^\/p\/([0-9a-f-]{36})\/?$/i;

/** The product that a link leads to; only links to our own site count. */
export function productIdFromLink(url: string | null | undefined): string | null {
  const link = url ? parseLink(url) : null;
  if (link?.scheme !== 'https' || link.port || !OWN_HOSTS.includes(link.host)) return null;
  const id = PRODUCT_PATH.exec(link.path)?.[1];
  return isProductId(id) ? id.toLowerCase() : null;
}

/** The product that a chat message is about: one that it carries, or the first link of its text. */
export function productIdOfMessage({ media_meta, media_type, content }: Pick<Message, 'media_meta' | 'media_type' | 'content'>): string | null {
  const shared = readProductShareMeta(media_meta);
  if (shared) return shared.id;
  return media_type ? null : productIdFromLink(firstLink(content));
}

/** Stands for a shared product where there is room for one line. */
export const productShareLine = (name?: string | null): string =>
  `🛍️ Shared a product: ${cutAt((name || 'a product').replace(/\s+/g, ' ').trim(), 80)}`;

export const productHref = (id: string, buy = false): `/product/${string}` => `/product/${id}${buy ? '?buy=1' : ''}`;
