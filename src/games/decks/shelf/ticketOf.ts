/*
 * Turns a deck record into the words, colour, route and cover that a ticket shows.
 */
import { compact } from '@/ui/format';
import type { AiDeck } from '../AiDeck';
import type { PlayableDeck } from '../open/canPlayLive';
import { DECK_COLOR } from '../open/playedDeck';

export interface DeckTicketData {
  deck: PlayableDeck;
  id: string;
  emoji: string;
  name: string;
  /**
   * Falls back to kind and size when the deck has no description, as in 'quiz · 12 cards'.
   */
  desc: string;
  meta: string;
  color: string;
  href: string;
  cover: string | null;
}

/** A deck as lists show it. */
export function ticketOf(deck: AiDeck, mine: boolean): DeckTicketData {
  const { id, emoji, title, description, kind, cards, plays, visibility, owner_username: owner, coverUrl } = deck;
  const whose = mine ? (visibility === 'public' ? '🌍 Public' : '🔒 Private') : `@${owner ?? 'roaster'}`;
  return {
    deck: { id, kind, cards },
    id,
    emoji,
    name: title,
    desc: description || `${kind} · ${cards.length} cards`,
    meta: `▶ ${compact(plays)} · ${whose}`,
    color: DECK_COLOR,
    href: `/play-deck/${id}`,
    cover: coverUrl,
  };
}
