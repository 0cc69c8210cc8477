import { invalidate } from '@/core/cache/responseCache';
import { parseSkill } from '@/core/records/productDrop';
import { list, num, objectOf, type Raw, str, strOrNull } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { pause } from '@/core/rest/timeouts';
import { deviceId } from '../referrals/referralCode';
import { type Giveaway, parseGiveaway } from './giveaway';
import * as paths from './giveawayRoutes';

/** A proof is compared by position: what can't be read keeps its place. */
const inPlace = <T>(sent: unknown, read: (item: Raw) => T): T[] => (Array.isArray(sent) ? sent.map((item) => read(objectOf(item))) : []);

/** The requests of giveaways. Each rejects with an `ApiError`. */
export const GiveawayApi = {
  active: async (): Promise<Giveaway[]> => list((await get(paths.activeGiveawaysPath())).giveaways, parseGiveaway).filter(({ id }) => id),

  one: async (id: string): Promise<Giveaway> => parseGiveaway(objectOf((await get(paths.giveawayPath(id))).giveaway)),

  async live(id: string) {
    const { totalEntries, entrants, at, status } = await get(paths.liveGiveawayPath(id));
    return { totalEntries: num(totalEntries), entrants: num(entrants), at: str(at), status: str(status) };
  },

  /** Takes the free entry; gives all that the user then has. */
  async enterFree(id: string, rulesVersion: Giveaway['rulesVersion']): Promise<{ entries: number }> {
    const { entries } = await post(paths.enterGiveawayPath(id), { acceptRules: true, rulesVersion, deviceId: deviceId() || undefined });
    return { entries: num(entries) };
  },

  /** What an order brought into the draw of its product. */
  async forOrder(orderId: string) {
    const { pending, entries, giveawayId, prizeTitle, myTotal, skill } = await get(paths.orderEntriesPath(orderId));
    return {
      /** The server is still at it. */
      pending: pending === true,
      entries: num(entries),
      giveawayId: strOrNull(giveawayId),
      prizeTitle: strOrNull(prizeTitle),
      myTotal: myTotal === null || myTotal === undefined ? null : num(myTotal),
      skill: parseSkill(skill),
    };
  },

  async answerSkill(id: string, answer: string) {
    const { correct, attemptsLeft } = await post(paths.skillPath(id), { answer });
    return { correct: correct === true, attemptsLeft: num(attemptsLeft) };
  },

  /** How the winner was drawn, for everybody to repeat. */
  async proof(id: string) {
    const sent = await get(paths.proofPath(id));
    return {
      algorithm: str(sent.algorithm),
      seedHash: strOrNull(sent.seedHash),
      seed: strOrNull(sent.seed),
      entriesDigest: strOrNull(sent.entriesDigest),
      totalEntries: num(sent.totalEntries),
      entrants: num(sent.entrants),
      alternates: num(sent.alternates),
      /** The user's own in `list`. */
      myKey: str(sent.myKey),
      picks: inPlace(sent.picks, ({ slot, key, ticket, poolTotal }) => ({ slot: num(slot), key: str(key), ticket: num(ticket), poolTotal: num(poolTotal) })),
      list: inPlace(sent.list, ({ k, w }) => ({ k: str(k), w: num(w) })),
    };
  },
};

export type OrderEntries = Awaited<ReturnType<typeof GiveawayApi.forOrder>>;

export const GIVEAWAYS_KEY = 'drops:giveaways';
export const giveawayKey = (id: string): string => `${GIVEAWAYS_KEY}:${id}`;

/** After whatever changes somebody's entries. */
export const refreshGiveaways = (): void => invalidate(GIVEAWAYS_KEY);

/** Entries follow a moment after the payment. Null when the order brought none, or none in time. */
export async function waitForOrderEntries(orderId: string, tries = 5): Promise<OrderEntries | null> {
  for (let i = 0; i < tries; i += 1) {
    const answer = await GiveawayApi.forOrder(orderId).catch(() => null);
    if (answer && answer.entries > 0) return answer;
    if (answer && !answer.pending && !answer.giveawayId && i > 0) return null;
    await pause(1500 + 500 * i);
  }
  return null;
}
