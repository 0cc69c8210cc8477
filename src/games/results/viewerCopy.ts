/*
 * Composes the words on a shared card from the result, its link and a seed. One hash of these
 * picks among the possible lines, so the same input gives the same words at each drawing. A room
 * code decides the hook before a score does, and a challenger's name is read from the link.
 */
import { cardContent } from './cardContent';
import { cardHash, hashedLine } from './cardHash';
import PITCH_LINES from './content/pitches.json';
import TAUNT_LINES from './content/taunts.json';
import type { ResultShare } from './resultRecord';
import { tauntTier, type TauntTier } from './resultTone';
import { roomCodeOf } from './roomCodeOf';

/** What a card says to whoever sees it. */
export interface ViewerCopy {
  hook: string;
  byline: string | null;
  taunt: string;
  pitch: string;
  tier: TauntTier;
  /** Beside the QR code. */
  cta: string;
}

/**
 * Captures the query up to any `#`. A link without `?` doesn't match and so names no challenger.
 */
const CHALLENGE_LINK = /^https?:\/\/[^/?#]+\/join\/challenge\/[^/?#]+\/?\?([^#]*)/i;

function challengerIn(link: string): string | null {
  const query = CHALLENGE_LINK.exec(link)?.[1];
  const user = query && new URLSearchParams(query).get('u');
  // Keeps word characters and dots, at most 30: `a-b c` becomes `abc`, and an empty remainder
  // becomes null.
  return (user && user.replaceAll(/[^\w.]/g, '').slice(0, 30)) || null;
}

function hookFor(code: string | null, value: string | undefined, challenger: string | null, hash: number): string {
  if (code) return `Join my room ${code}`;
  // The second-lowest bit of the hash decides: 2 gives the dare, 1 the question.
  if (value !== undefined) return challenger && (hash >>> 1) % 2 ? `@${challenger} dares you: beat ${value}` : `Can you beat ${value}?`;
  return challenger ? `@${challenger} dares you 😤` : 'Your turn. Bet you can’t';
}

export function viewerCopy(result: ResultShare, link = '', seed = ''): ViewerCopy {
  const content = cardContent(result, link);
  const value = content.bigStat?.value;
  const hash = cardHash(`${result.gameId}|${value ?? ''}|${link}|${seed}`);
  const tier = tauntTier(content.tone, typeof result.score === 'number' ? result.score : null, result.best);
  const pitch = hashedLine(PITCH_LINES, hash);
  // Returns before the challenger and the room code are looked up.
  if (tier === 'private') {
    return { hook: content.headline, byline: null, taunt: TAUNT_LINES.private[0]!, pitch, tier, cta: 'Play together on Quipzy' };
  }
  const code = roomCodeOf(result, link);
  const challenger = challengerIn(link);
  // The taunt uses the hash shifted by three bits, so it isn't tied to the same index value as the
  // pitch.
  return {
    hook: hookFor(code, value, challenger, hash),
    byline: challenger && `@${challenger} ${value === undefined ? 'played' : 'scored'}`,
    taunt: result.roast?.trim() || hashedLine(TAUNT_LINES[tier], hash >>> 3),
    pitch,
    tier,
    cta: code ? 'Scan to join the room' : 'Scan to accept the challenge',
  };
}
