import { isMinor } from '@/core/people/ageGate';
import { isPlayable } from '../../catalogue/playable';
import { isCouplesDeck } from '../../catalogue/spec/deckChecks';
import type { AiDeck } from '../AiDeck';
import { toLiveCards } from '../live/liveCard';

export type PlayableDeck = Pick<AiDeck, 'id' | 'kind' | 'cards'>;

export const DECK_ROOM_MIN_CARDS = 3;
/** The id under which rooms for two arrive; they have no tile of their own. */
const COUPLES_ROOMS = 'couples-room';

export const isCouplesLike = ({ kind, cards }: Pick<PlayableDeck, 'kind' | 'cards'>): boolean => isCouplesDeck({ kind, cards });

/** Forty cards are read for it: once a deck is enough for a list that scrolls. */
const known = new WeakMap<PlayableDeck['cards'], boolean>();

function hasLiveCards({ kind, cards }: PlayableDeck): boolean {
  let enough = known.get(cards);
  if (enough === undefined) {
    enough = toLiveCards(cards, kind).length >= DECK_ROOM_MIN_CARDS;
    known.set(cards, enough);
  }
  return enough;
}

/** Whether a deck can be played with everybody on their own phone. */
export const canPlayLive = (deck: PlayableDeck): boolean => (isCouplesLike(deck) ? !isMinor() && isPlayable(COUPLES_ROOMS) : hasLiveCards(deck));
