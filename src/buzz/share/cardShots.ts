import { type CardFormat, type CardShot, discardShots, shotBytes } from '@/media/cardShots/cardShot';

const KEPT = 8;
/** Pictures of cards that were shared, the oldest first. They outlive their sheet. */
const shots = new Map<string, CardShot>();

const keyOf = (card: string, format: CardFormat) => `${card}|${format}`;

/** The picture, unless the phone has tidied its file away. */
export async function knownShot(card: string, format: CardFormat): Promise<CardShot | null> {
  const shot = shots.get(keyOf(card, format));
  return shot && (await shotBytes(shot)) > 0 ? shot : null;
}

export function rememberShot(card: string, format: CardFormat, shot: CardShot): void {
  shots.delete(keyOf(card, format));
  shots.set(keyOf(card, format), shot);
  for (const [key, old] of shots) {
    if (shots.size <= KEPT) return;
    shots.delete(key);
    void discardShots([old]);
  }
}
