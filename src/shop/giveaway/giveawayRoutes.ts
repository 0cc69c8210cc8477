import { route } from '@/core/rest/route';

export const activeGiveawaysPath = route`/v1/giveaways/active`; // GET → {giveaways}
export const giveawayPath = route`/v1/giveaways/${'giveawayId'}`; // GET → {giveaway}
export const liveGiveawayPath = route`/v1/giveaways/${'giveawayId'}/live`; // GET → {totalEntries, entrants, at, status}
export const enterGiveawayPath = route`/v1/giveaways/${'giveawayId'}/enter`; // POST {acceptRules, rulesVersion, deviceId} → {entries}
export const skillPath = route`/v1/giveaways/${'giveawayId'}/skill`; // POST {answer} → {correct, attemptsLeft}
export const proofPath = route`/v1/giveaways/${'giveawayId'}/proof`; // GET → the seed, the entrants and the picks of a draw
export const rulesPagePath = route`/giveaways/${'giveawayId'}/rules`; // a page
export const orderEntriesPath = route`/v1/giveaways/order/${'orderId'}`; // GET → {pending, entries, giveawayId, prizeTitle, myTotal, skill}
