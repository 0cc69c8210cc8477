import { list, num, str, strOrNull } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { anonymousTakePath, buzzCollegesPath } from './buzzRoutes';
import type { teaBody } from './hotTake';

export interface BuzzCollege {
  slug: string;
  name: string;
  short_code: string;
  city: string;
  dp_url: string | null;
  is_live: boolean;
  /** Members of its tribes. */
  tribe_total: number;
}

/** The requests of the Adda, where colleges meet. Each rejects with an `ApiError`. */
export const ZereZaz = {
  async colleges(q: string, city: string | null, offset = 0): Promise<{ items: BuzzCollege[]; next: number | null }> {
    const asked = new URLSearchParams({ q, city: city ?? '', offset: String(offset) });
    const { items, next } = await get(`${buzzCollegesPath()}?${asked}`);
    return {
      items: list(items, (raw) => ({
        slug: str(raw.slug),
        name: str(raw.name),
        short_code: str(raw.short_code),
        city: str(raw.city),
        dp_url: strOrNull(raw.dp_url),
        is_live: raw.is_live === true,
        tribe_total: num(raw.tribe_total),
      })),
      next: num(next) || null,
    };
  },

  /** Posts a hot take without a name. */
  tea: (slug: string, take?: string | ReturnType<typeof teaBody>): Promise<unknown> =>
    post(anonymousTakePath(slug), typeof take === 'string' ? { text: take } : take),
};
