/*
 * Lists the host's own decks as rows and has the room deal the one that is touched. The request
 * goes straight to the room service, and onChosen runs only after it succeeds.
 */
import { useState } from 'react';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toastStore';
import { CouplesRoomApi } from './CouplesRoomApi';
import { GameRow } from '../stage/GameRow';

/**
 * Renamed because React's lint rules take a name that starts with "use" for a hook, and this one
 * is called inside an event handler.
 */
const { useDeck: dealDeck, ownDecks } = CouplesRoomApi;

interface OwnDecksProps {
  code: string;
  /** The deck that the room knows already. */
  known?: string;
  disabled: boolean;
  onChosen: () => void;
}

/** What the host had written for the two: one touch, and this room deals it. */
export function OwnDecks({ code, known, disabled, onChosen }: OwnDecksProps) {
  // An empty list until the decks are there, so no rows are drawn before that.
  const { data: decks = [] } = useLoad('couples:decks', ownDecks);
  const [busy, setBusy] = useState(false);
  const choose = async (id: string) => {
    setBusy(true);
    try {
      await dealDeck(code, id);
      onChosen();
    } catch (error) {
      toast.err(failureText(error, 'That deck didn’t come. Try again.'), '');
    }
    // Reached after a failure as well, since the catch doesn't throw again; the rows can then be
    // touched once more.
    setBusy(false);
  };
  return decks
    .filter(({ id }) => id !== known)
    .map(({ id, title, cards }) => (
      <GameRow key={id} meta={{ name: title, line: `${cards} cards, made by you two.`, art: 'cards' }} on={false} disabled={disabled || busy} onPress={() => void choose(id)} />
    ));
}
