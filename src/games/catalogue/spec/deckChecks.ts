import { isRecord } from '@/core/records/readers';
import { COUPLES_FORMATS } from './cardFormats';
import { isOneOf } from './textCheck';

interface OptionCard {
  answer?: unknown;
  options?: readonly unknown[];
  format?: string;
}

const FIXED = ['true_false', 'order', 'fill_blank', ...COUPLES_FORMATS];

/** Whether a card's options may change places: its answer must be found by its text. */
export function isShufflable({ answer, options, format }: OptionCard): boolean {
  if (!Array.isArray(options) || options.length < 2 || typeof answer !== 'string' || !answer) return false;
  if (format ? FIXED.includes(format) : options.length < 3) return false;
  return options.includes(answer);
}

/** A deck for two, however it says so: by its kind, its extras, or each of its cards. */
export function isCouplesDeck(value: unknown): boolean {
  if (!isRecord(value)) return false;
  const { kind, deck, cards } = value;
  if (kind === 'couples' || (isRecord(deck) && deck.couples === true)) return true;
  return Array.isArray(cards) && cards.length > 0 && cards.every((card) => isRecord(card) && isOneOf(COUPLES_FORMATS, card.format));
}
