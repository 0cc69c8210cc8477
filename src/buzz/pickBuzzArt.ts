import { settings } from '@/platform/settings';

/** Where the server keeps its own logos of Buzz pages. */
export const LOGO_BASE_URL = `${settings.apiUrl}/logos`;

export interface BuzzArtChoice {
  /** "legacy" is an older picture of the caller's, "fallback" the drawing of the page's type. */
  kind: 'dp' | 'logo' | 'legacy' | 'fallback';
  url?: string;
}

export const isOwnLogoUrl = (url: unknown): url is string =>
  typeof url === 'string' && url.startsWith(`${LOGO_BASE_URL}/`) && url.endsWith('.svg');

export const buzzLogoFor = ({ logo_url }: { logo_url?: string | null }): string | null =>
  isOwnLogoUrl(logo_url) ? logo_url : null;

/** The best picture of a page that has not failed to load. */
export function pickBuzzArt(
  dpUrl: string | null | undefined,
  entity: { logo_url?: string | null },
  failedUrl?: string | null,
  legacyUrl?: string | null,
): BuzzArtChoice {
  const candidates = [
    { kind: 'dp', url: dpUrl },
    { kind: 'logo', url: buzzLogoFor(entity) },
    { kind: 'legacy', url: legacyUrl },
  ] as const;
  const chosen = candidates.find(({ url }) => url && url !== failedUrl);
  return chosen ? { kind: chosen.kind, url: chosen.url! } : { kind: 'fallback' };
}
