const WEB_LINK = /^https?:\/\/([^/?#]+)([^?#]*)/i;

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** A link as people would say it. */
export function displayLink(url: string): string {
  const [, fullHost, fullPath = ''] = WEB_LINK.exec(url) ?? [];
  if (!fullHost) return url;
  const site = fullHost.toLowerCase().replace(/^www\./, '');
  const host = site.includes('quipzy') ? 'quipzy' : site;
  if (fullPath.startsWith('/join/challenge/')) return `${host} · take my challenge`;
  const path = fullPath.replace(/\/+$/, '');
  const code = /^\/join\/[^/]+\/([^/]+)$/.exec(path)?.[1];
  return code ? `${host} · join #${decoded(code).toUpperCase()}` : host + decoded(path);
}

/** A link that can be typed, without what every address begins with. */
export const shortLink = (link: string): string => link.trim().replace(/^https?:\/\/(?:www\.)?/i, '').replace(/\/$/, '');

/** What the QR code of a card holds: cameras want the whole address. */
export const qrValue = (link: string): string => link.trim();
