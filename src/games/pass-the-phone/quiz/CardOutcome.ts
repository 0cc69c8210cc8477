import type { GameCard } from '../../catalogue/spec/GameSpec';

/** How a card ended that was answered on the phone. */
export interface CardOutcome {
  ok: boolean;
  /** A typed answer that was let through with a slip of the pen. */
  close: boolean;
  timeout: boolean;
}

export const isTyped = ({ format, options }: Pick<GameCard, 'format' | 'options'>): boolean => format === 'fill_blank' || (format === 'emoji_riddle' && !options);
