/*
 * Packs a page and the kind of take into flat string parameters, and reads them back on the
 * composer's side. What comes back is checked anew, because a screen's address may hold anything:
 * a bad id, slug or name voids the page, while a bad type or picture is replaced. `teaBody` then
 * builds the request from what was written.
 */
import { isBuzzType } from '@/core/records/buzzTypes';
import type { PostMedia } from '@/core/records/post';
import { httpsLink } from './buzzReaders';
import type { BuzzRef } from './buzzRecords';
import { isBuzzId, isBuzzSlug } from './buzzRules';

/** How a hot take about a Buzz page travels to the composer, and on to the server. */

type HotTakeEntity = BuzzRef & { dp_url: string | null };
type TakeKind = 'roast' | 'text';
/** What a screen's address brings; one that is repeated comes as a list. */
type Params = Record<string, string | string[] | undefined>;

interface TeaBody {
  text?: string;
  type: TakeKind;
  media?: PostMedia[];
}

export const HOT_TAKE_MAX = 280;
const NAME_MAX = 60;
/**
 * Counted in UTF-16 units, as `slice` does: '🍛' takes two.
 */
const EMOJI_MAX = 8;

export const composeMax = (isHotTake: boolean, normalMax: number): number => (isHotTake ? HOT_TAKE_MAX : normalMax);

/**
 * Takes the first of a repeated parameter and gives '' for a missing one, so the readers need no
 * null checks.
 */
function textOf(params: Params, name: string): string {
  const value = params[name];
  return (Array.isArray(value) ? value[0] : value) ?? '';
}

export const hotTakeParams = (
  { id, slug, name, type, emoji, dp_url }: HotTakeEntity,
  { kind = 'text', campus = false }: { kind?: TakeKind; campus?: boolean } = {},
): Record<string, string> => ({
  buzzId: id,
  buzzSlug: slug,
  buzzName: name,
  buzzType: type,
  buzzEmoji: emoji ?? '',
  buzzDp: dp_url ?? '',
  kind,
  hotTake: '1',
  ...(campus && { anon: '1' }),
});

export function paramEntity(params: Params): HotTakeEntity | null {
  const [id, slug, type, dp] = ['buzzId', 'buzzSlug', 'buzzType', 'buzzDp'].map((name) => textOf(params, name)) as [string, string, string, string];
  // Trimmed and cut before the length test: ' x ' shrinks to one letter and voids the page, while
  // 70 letters are kept as 60.
  const name = textOf(params, 'buzzName').trim().slice(0, NAME_MAX);
  if (!isBuzzId(id) || !isBuzzSlug(slug) || name.length < 2) return null;
  return {
    id,
    slug,
    name,
    type: isBuzzType(type) ? type : 'other',
    emoji: textOf(params, 'buzzEmoji').slice(0, EMOJI_MAX) || null,
    dp_url: httpsLink(dp),
  };
}

/**
 * Anything but 'text' reads as a roast, a missing kind included; `teaBody` leans the other way and
 * sends 'text' for anything but 'roast'.
 */
export const paramKind = (params: Params): TakeKind => (textOf(params, 'kind') === 'text' ? 'text' : 'roast');

/**
 * The parameter can narrow `allowed` but not widen it, so an address alone does not grant
 * anonymity.
 */
export const paramAnonAllowed = (params: Params, allowed: boolean): boolean => allowed && textOf(params, 'anon') === '1';

export function teaBody({ text, kind, media }: { text: string; kind: string; media: readonly PostMedia[] }): TeaBody {
  const words = text.trim();
  // Spreading '' or false adds no key, so blank words and an empty media list are left out of the
  // body.
  return { ...(words && { text: words }), type: kind === 'roast' ? 'roast' : 'text', ...(media.length > 0 && { media: [...media] }) };
}
