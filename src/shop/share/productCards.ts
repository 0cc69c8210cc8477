/*
 * Holds product cards in one module-wide store, from which a component reads the card of one id.
 * An id without a fresh card goes into a pending set, a short timer gathers more of them, and one
 * request asks for the whole batch. The answer replaces the stored map, so the components that
 * read a changed card render again. A card that the caller already has goes straight into the
 * store and starts no request.
 */
import { useEffect } from 'react';
import { create } from 'zustand';
import { deepEqualJson } from '@/core/cache/equality';
import { parseProductCard, PRODUCT_SHARE_LIMITS, type SharedProductCard } from '@/core/records/productShare';
import { objectOf } from '@/core/records/readers';
import { getWith } from '@/core/rest/calls';
import { productCardsPath } from '../shopRoutes';

/** The cards of shared products, kept for a minute and fetched a batch at a time. */

interface CardEntry {
  card: SharedProductCard;
  /** When it was stored. */
  at: number;
}
type Cards = ReadonlyMap<string, CardEntry>;

export const CARD_TTL_MS = 60_000;
const BATCH_MS = 40;
const PRIMED_MS = 1000;
const CARDS_MAX = 150;

const useCards = create<{ cards: Cards }>(() => ({ cards: new Map() }));
const pending = new Set<string>();
const inFlight = new Set<string>();
let timer: ReturnType<typeof setTimeout> | null = null;

const isStale = (entry: CardEntry | undefined, now: number) => !entry || now - entry.at > CARD_TTL_MS;

function store(found: readonly SharedProductCard[]): void {
  const at = Date.now();
  // A copy, so a map that was read earlier stays as it was.
  const cards = new Map(useCards.getState().cards);
  for (const card of found) cards.set(card.id, { card, at });
  // A map lists its keys by first insertion, so with 153 cards the first three inserted go.
  for (const id of [...cards.keys()].slice(0, Math.max(0, cards.size - CARDS_MAX))) cards.delete(id);
  useCards.setState({ cards });
}

/** Keeps a card that came with something else. */
export function primeProductCard(card: SharedProductCard | null | undefined): void {
  if (!card) return;
  const known = useCards.getState().cards.get(card.id);
  // An equal card stored less than a second ago is not written again, which spares the subscribers
  // an update.
  if (!known || Date.now() - known.at >= PRIMED_MS || !deepEqualJson(known.card, card)) store([card]);
}

export function idsToFetch(wanted: Iterable<string>, cards: Cards, busy: ReadonlySet<string>, now: number, max: number = PRODUCT_SHARE_LIMITS.maxCards): string[] {
  const missing = [...new Set(wanted)].filter((id) => !busy.has(id) && isStale(cards.get(id), now));
  return missing.slice(0, max);
}

async function fetchPending(): Promise<void> {
  // Reset before anything else, so that `want` can start the next timer further down.
  timer = null;
  // No limit here: ids beyond one batch must survive the clearing of the set, and go back in
  // through `want`.
  const wanted = idsToFetch(pending, useCards.getState().cards, inFlight, Date.now(), Infinity);
  const ids = wanted.splice(0, PRODUCT_SHARE_LIMITS.maxCards);
  pending.clear();
  wanted.forEach(want);
  if (ids.length === 0) return;
  for (const id of ids) inFlight.add(id);
  try {
    const { cards } = await getWith(productCardsPath(), { ids: ids.join(',') });
    store(Object.values(objectOf(cards)).map(parseProductCard).filter((card) => card !== null));
  } catch {
    // The cards on screen stay as they are; the next one that comes into view asks again.
  } finally {
    // Done after a failure too, or these ids would count as busy for good and never be asked for
    // again.
    for (const id of ids) inFlight.delete(id);
  }
}

function want(id: string): void {
  if (!isStale(useCards.getState().cards.get(id), Date.now())) return;
  pending.add(id);
  timer ??= setTimeout(() => void fetchPending(), BATCH_MS);
}

/** The newest card of a product; `initial` is the one that came with the message. */
export function useProductCard(productId: string | null | undefined, initial?: SharedProductCard | null) {
  const id = productId?.toLowerCase();
  const known = useCards(({ cards }) => (id ? cards.get(id)?.card : undefined));
  useEffect(() => {
    if (initial) primeProductCard(initial);
    else if (id) want(id);
  }, [id, initial]);
  const card = known ?? (initial && initial.id === id ? initial : null);
  return { card, loading: !card && !!id };
}
