import { invalidate } from '@/core/cache/responseCache';
import { parseSkill, type ProductDrop } from '@/core/records/productDrop';
import { num, strOrNull } from '@/core/records/readers';
import { get } from '@/core/rest/calls';
import { route } from '@/core/rest/route';
import { pause } from '@/core/rest/timeouts';

const orderEntriesPath = route`/v1/giveaways/order/${'orderId'}`; // GET → {pending, entries, giveawayId, prizeTitle, myTotal, skill}

export const GIVEAWAYS_KEY = 'drops:giveaways';

/** What an order brought into the draw of its product. */
export interface OrderEntries {
  /** The server is still at it. */
  pending: boolean;
  entries: number;
  giveawayId: string | null;
  prizeTitle: string | null;
  myTotal: number | null;
  skill: ProductDrop['skill'];
}

async function entriesOfOrder(orderId: string): Promise<OrderEntries> {
  const { pending, entries, giveawayId, prizeTitle, myTotal, skill } = await get(orderEntriesPath(orderId));
  return {
    pending: pending === true,
    entries: num(entries),
    giveawayId: strOrNull(giveawayId),
    prizeTitle: strOrNull(prizeTitle),
    myTotal: myTotal == null ? null : num(myTotal),
    skill: parseSkill(skill),
  };
}

/** Entries follow a moment after the payment. Null when the order brought none, or none in time. */
export async function waitForOrderEntries(orderId: string, tries = 5): Promise<OrderEntries | null> {
  for (let i = 0; i < tries; i += 1) {
    const answer = await entriesOfOrder(orderId).catch(() => null);
    if (answer && answer.entries > 0) return answer;
    if (answer && !answer.pending && !answer.giveawayId && i > 0) return null;
    await pause(1500 + 500 * i);
  }
  return null;
}

/** After whatever changes somebody's entries. */
export const refreshGiveaways = (): void => invalidate(GIVEAWAYS_KEY);
