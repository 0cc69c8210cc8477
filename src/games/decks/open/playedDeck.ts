import type { AiDeck } from '../AiDeck';
import { isCouplesLike, type PlayableDeck } from './canPlayLive';

export const DECK_COLOR = '#F6EBFF';

/** A deck among what was played lately. */
export const playedDeck = ({ id, title, emoji }: Pick<AiDeck, 'id' | 'title' | 'emoji'>) => ({ href: `/play-deck/${id}`, title, emoji, color: DECK_COLOR });

/** Where a deck is played on one phone; one for two has a corner of its own. */
export const onePhoneHref = (deck: PlayableDeck): string =>
  isCouplesLike(deck) ? `/couples/deck?id=${encodeURIComponent(deck.id)}` : `/play-deck/${encodeURIComponent(deck.id)}?phones=one`;
