/*
 * Writes the message sent along with a card: a sentence chosen by the kind of card, a line break,
 * then the link. A caller that already has the pulse can hand it in; otherwise it is worked out
 * from the input.
 */
import { clamp } from '@/core/clamp';
import { clipLine } from '@/core/clipLine';
import { type BuzzCardInput, isAnonymousCard } from './cardInput';
import { type CardPulse, cardPulse } from './cardPulse';
import { cardEmoji } from './cardWords';

const QUOTED_MAX = 120;
const quoted = (text: string) => `"${clipLine(text, QUOTED_MAX)}"`;

/** The words that travel with a card; the link stands on a line of its own. */
export function captionText(input: BuzzCardInput, url: string, pulse: CardPulse | null = cardPulse(input.pulse)): string {
  // The loose comparison covers a missing pulse as well as one without a number, be it early or
  // under 25%.
  const note = pulse?.value == null ? '' : ` (${pulse.headline} on Quipzy Pulse)`;
  return `${wordsOf(input, note)}\n${url}`;
}

function wordsOf(input: BuzzCardInput, note: string): string {
  const { name } = input.entity;
  switch (input.kind) {
    case 'entity':
      return `${cardEmoji(input.entity)} ${name}${note}: worth it or overrated? Drop your verdict on Quipzy:`;
    case 'review': {
      const { spoiler, text, rating, author } = input.review;
      // The assertion holds because isAnonymousCard is true whenever the author is null; the take
      // below relies on the same.
      const by = isAnonymousCard(input) ? 'an anonymous roaster' : `@${author!.username}`;
      // Held to 1 to 5 after rounding, so 4.4 gives four stars and 0 still gives one.
      const stars = '★'.repeat(clamp(Math.round(rating), 1, 5));
      return `${spoiler ? 'Spoiler review' : quoted(text)} ${stars} by ${by} on ${name}${note}. Read it on Quipzy:`;
    }
    case 'take': {
      const { text, author } = input.post;
      const by = isAnonymousCard(input) ? '(anonymous)' : `by @${author!.username}`;
      return `🌶️ Hot take on ${name}: ${quoted(text)} ${by}. Agree or roast it:`;
    }
    case 'verdict': {
      const { emoji, label } = input.verdict;
      return `My verdict on ${name}: ${emoji ? `${emoji} ` : ''}${label}${note}. What's yours?`;
    }
  }
}
