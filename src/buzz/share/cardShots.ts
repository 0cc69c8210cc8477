import { type CardFormat, type CardShot, discardShots, shotBytes } from '@/media/cardShots/cardShot';
import type { BuzzShareCard } from './buzzCard';

const KEPT = 8;
/** Pictures of cards that were shared, the oldest first. They outlive their sheet. */
const shots = new Map<string, { shot: CardShot; shows: string }>();

const keyOf = ({ key }: BuzzShareCard, format: CardFormat) => `${key}|${format}`;

/** The picture, unless the phone has tidied its file away or the card says something else by now. */
export async function knownShot(card: BuzzShareCard, format: CardFormat): Promise<CardShot | null> {
  const known = shots.get(keyOf(card, format));
  // Its key leaves out the user's own verdict and the words of a review.
  return known?.shows === JSON.stringify(card) && (await shotBytes(known.shot)) > 0 ? known.shot : null;
}

export function rememberShot(card: BuzzShareCard, format: CardFormat, shot: CardShot): void {
  const key = keyOf(card, format);
  const outdated = shots.get(key);
  shots.delete(key);
  shots.set(key, { shot, shows: JSON.stringify(card) });
  const surplus = [...shots].slice(0, -KEPT);
  for (const [old] of surplus) shots.delete(old);
  void discardShots([outdated?.shot ?? null, ...surplus.map(([, old]) => old.shot)]);
}
