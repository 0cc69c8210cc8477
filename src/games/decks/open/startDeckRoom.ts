/*
 * Opens a room on the server for a deck and moves the phone into it. The deck's kind decides the
 * route: a couples deck passes an age question first and posts to the couples rooms, while other
 * decks go through DeckRoomApi. Both ways yield a code, which roomRoute turns into the screen to
 * enter.
 */
import { couplesAgeOk } from '@/core/people/ageGate';
import { str } from '@/core/records/readers';
import { post } from '@/core/rest/calls';
import { roomRoute } from '@/nav/roomGames';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { roomEntrance } from '../../rooms/entry/roomEntrance';
import { roomsPath } from '../../rooms/roomRoutes';
import { DeckRoomApi } from '../live/DeckRoomApi';
import { passCouplesAge } from '../passCouplesAge';
import { isCouplesLike, type PlayableDeck } from './canPlayLive';

const FAILED = 'Could not open a room. Try again.';

const isAdult = () =>
  passCouplesAge({
    title: 'Are you 18+?',
    message: 'Couples rooms are for adults only. Confirm you are 18 or older to continue.',
    confirmLabel: "Yes, I'm 18+",
    cancelLabel: 'No',
  });

const roomForTwo = async (deckId: string) => str((await post(roomsPath('couples'), { deckId, confirm18: couplesAgeOk() })).code);

/** Opens a live room for a deck and goes there. False when the phone stays where it is. */
export async function startDeckRoom(deck: PlayableDeck, { replace = false } = {}): Promise<boolean> {
  haptic.tap();
  const forTwo = isCouplesLike(deck);
  if (forTwo && !(await isAdult())) return false;
  // A room for two is pushed even when the caller asks for replace, so the screen underneath stays
  // in the history.
  const enter = roomEntrance(replace && !forTwo ? 'replace' : 'push');
  try {
    const code = forTwo ? await roomForTwo(deck.id) : (await DeckRoomApi.create(deck.id)).code;
    // An empty code joins failed requests in the catch below. This error carries its own text, so
    // the couples wording there appears just when the thrown value has no message.
    if (!code) throw new Error(FAILED);
    return enter(roomRoute(forTwo ? 'couples' : 'deck', code));
  } catch (error) {
    haptic.error();
    toast.err((error instanceof Error && error.message) || (forTwo ? 'Could not open a couples room.' : FAILED));
    return false;
  }
}

/** For a button: of two quick presses the second does nothing. */
export function useDeckRoom(deck: PlayableDeck) {
  const { busy, alone } = useAlone();
  const start = (options?: { replace?: boolean; onOpen?: () => void }) =>
    alone(async () => {
      // A refused age question or a failed request gives false, and onOpen is then skipped.
      if (await startDeckRoom(deck, options)) options?.onOpen?.();
    });
  return { busy, start };
}
