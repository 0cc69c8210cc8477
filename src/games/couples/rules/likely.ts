/*
 * Runs a voting game in which both partners answer the same prompts with 0 for the first of them
 * or 1 for the second. The seed and version decide which prompts are dealt, so a link needs to
 * carry only those two, the first partner's masked votes and both names. Once the second has
 * voted, the two lists are compared place by place, and the agreed count leads to the verdict and
 * the share text.
 */
import bank from '../content/likely.json';
import { COUPLES_LINK_BASE, couplesName, enc, maskPicks, parseSeed, pickIndices, unmaskPicks } from './basics';
import { type LinkParams, linkVersion } from './knowMe';
import { type Verdict, verdictOf } from './verdicts';

export const LIKELY_GAME_ID = 'couples-whos-more-likely';
export const LIKELY_ROUNDS = 10;
export const LIKELY_V2_SIZE = 80;
const LIKELY_V1_SIZE = 64;

/** New prompts stand at the end: old links deal from the beginning. */
export const LIKELY_BANK: readonly string[] = bank;

/**
 * The draw depends on the size of the range, so the sizes for versions 1 and 2 must stay as they
 * are, or their links would deal other prompts. Version 3 follows the bank's current length.
 */
export function likelyRound(seed: number, version = 3): number[] {
  const size = { 1: LIKELY_V1_SIZE, 2: LIKELY_V2_SIZE }[version] ?? LIKELY_BANK.length;
  return pickIndices(seed, size, LIKELY_ROUNDS);
}

export const likelyAgreements = (votesA: readonly number[], votesB: readonly number[]): number =>
  votesA.filter((vote, i) => i < votesB.length && votesB[i] === vote).length;

/**
 * Votes of both partners are pooled: [0, 1, 1] and [1, 0, 1] make six, four of them for B, which
 * gives [2, 4].
 */
export function likelyTally(votesA: readonly number[], votesB: readonly number[]): [number, number] {
  const votes = [...votesA, ...votesB];
  const forB = votes.filter(Boolean).length;
  return [votes.length - forB, forB];
}

/**
 * Each limit belongs to its own tier, so 7 of 10 is already "Vibe matched". With no rounds the
 * ratio is set to 0, as 0 / 0 would be NaN.
 */
export const likelyVerdict = (agreed: number, total: number): Verdict =>
  verdictOf(
    [
      [0.9, '🧠', 'Same brain, two bodies', 'You agree on literally everything. Scary cute.'],
      [0.7, '💘', 'Vibe matched', 'Mostly on the same page — the rest is just banter.'],
      [0.4, '😂', 'Healthy debate couple', 'Agree to disagree… over chai.'],
      [0, '🙈', 'Total opposites', 'Opposites attract, right? Right?!'],
    ],
    total ? agreed / total : 0,
  );

export function likelyShareText(nameA: string, nameB: string, agreed: number, total: number): string {
  const { emoji, title } = likelyVerdict(agreed, total);
  return `${emoji} ${nameA} & ${nameB} agreed on ${agreed}/${total} "Who's More Likely" prompts — ${title}. Try it on Quipzy 💜`;
}

// oxlint-disable-next-line max-params -- Two names and two numbers, in the order of the link.
export function likelyLink(seed: number, votesA: readonly number[], nameA: string, nameB: string, base = `${COUPLES_LINK_BASE}/likely`, version = 3): string {
  const names = `&a=${enc(couplesName(nameA, 'Partner A'))}&b=${enc(couplesName(nameB, 'Partner B'))}`;
  return `${base}?version=${version}&s=${seed}&v=${maskPicks(seed, votesA, 2)}${names}`;
}

export function likelyParseLink(params: LinkParams): { version: number; seed: number; votesA: number[]; nameA: string; nameB: string } | null {
  const version = linkVersion(params['version']);
  const seed = parseSeed(params['s']);
  // The votes can be unmasked only with the seed that masked them, so it has to be read first.
  const votesA = seed === null ? null : unmaskPicks(seed, params['v'], LIKELY_ROUNDS, 2);
  if (!version || seed === null || !votesA) return null;
  return { version, seed, votesA, nameA: couplesName(params['a'], 'Partner A'), nameB: couplesName(params['b'], 'Partner B') };
}
