import type { CardFormat } from '@/media/cardShots/cardShot';
import type { BuzzShareCard } from './buzzCard';
import { VERDICT_MAX } from './cardPulse';

interface CardLayout {
  /** How many bars. */
  verdicts: number;
  quote: boolean;
  /** The most lines of it. */
  quoteLines: number;
}

const LONG_TITLE = 28;

/** What of a card has room in a picture of that shape. */
export function cardLayout({ kind, title, quote, pulse }: Pick<BuzzShareCard, 'kind' | 'title' | 'quote' | 'pulse'>, format: CardFormat): CardLayout {
  const bars = pulse?.bars.length ?? 0;
  const verdicts = Math.min(bars, VERDICT_MAX);
  if (format === 'story') return { verdicts, quote: quote !== null, quoteLines: bars > 4 ? 3 : 5 };
  if (!quote || (kind === 'entity' && bars > 0 && title.length > LONG_TITLE)) return { verdicts, quote: false, quoteLines: 0 };
  return { verdicts: Math.min(bars, 4), quote: true, quoteLines: bars > 0 ? 2 : 4 };
}
