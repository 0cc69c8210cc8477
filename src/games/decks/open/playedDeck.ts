import type { AiDeck } from '../AiDeck';

export const DECK_COLOR = '#F6EBFF';

/** A deck among what was played lately. */
export const playedDeck = ({ id, title, emoji }: Pick<AiDeck, 'id' | 'title' | 'emoji'>) => ({ href: `/play-deck/${id}`, title, emoji, color: DECK_COLOR });
