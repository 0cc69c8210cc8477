import { textSeed } from '@/core/chance';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import { matchPctOf } from '../matchPct';
import { blipRadius, topicOf, topicWord } from '../matchRules';

/** One match on the radar; `x` and `y` are its centre. */
export interface Blip {
  sg: MatchSuggestion;
  pct: number;
  /** Degrees, clockwise from the right. */
  angle: number;
  size: number;
  x: number;
  y: number;
}

const MOST = 10;
export const GOLDEN_ANGLE = 137.5;

/** A share from 0 up to 1 that belongs to a text. */
export const hash01 = (text: string): number => (textSeed(text) % 10_000) / 10_000;

export function layoutBlips(items: readonly MatchSuggestion[], size: number): Blip[] {
  const centre = size / 2;
  return items.slice(0, MOST).map((sg, i) => {
    const pct = matchPctOf(sg);
    const angle = (hash01(sg.id) * 360 + i * GOLDEN_ANGLE) % 360;
    const turn = (angle * Math.PI) / 180;
    const distance = centre * blipRadius(pct);
    return {
      sg,
      pct,
      angle,
      size: Math.round(Math.max(44, Math.min(60, 0.13 * size)) + (8 * pct) / 100),
      x: centre + distance * Math.cos(turn),
      y: centre + distance * Math.sin(turn),
    };
  });
}

/** The topics of what both laughed at, the user's own ones first among equals. */
export function sharedTopics({ proof }: Pick<MatchSuggestion, 'proof'>, mine: readonly string[] = []): string[] {
  const counts = new Map<string, number>();
  for (const tag of proof.flatMap(({ tags }) => tags)) counts.set(tag, (counts.get(tag) ?? 0) + 1);
  for (const topic of mine) if (counts.has(topic)) counts.set(topic, counts.get(topic)! + 2);
  return [...counts].sort(([, one], [, other]) => other - one).map(([slug]) => slug).slice(0, 6);
}

const ABOUT = [
  (word: string) => `You both lose it at ${word}. Group chat material.`,
  (word: string) => `Same ${word} trauma, same laugh. Instant inside jokes.`,
  (word: string) => `${word} memes hit you both the same way. Suspicious. Say hi.`,
  (word: string) => `Your ${word} humor is basically synced. Rare.`,
];
const PLAIN = [
  'Your meme taste overlaps way too much to ignore.',
  'Same posts, same laugh, different phones.',
  'The algorithm did not do this. Your humor did.',
];
const ofShare = <Item>(items: readonly Item[], share: number) => items[Math.floor(share * items.length)]!;

/** What the two have in common, in words that stay the same for each match. */
export function vibeLine({ id }: Pick<MatchSuggestion, 'id'>, [slug]: readonly string[]): string {
  const share = hash01(id);
  if (!slug) return ofShare(PLAIN, share);
  const label = topicOf(slug)?.label;
  return ofShare(ABOUT, share)((label ? topicWord(label) : slug.replace(/[-_]/g, ' ')).toLowerCase());
}
