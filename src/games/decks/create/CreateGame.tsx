/*
 * Takes a player from an idea to a finished deck in three steps: the form, the writing and the
 * preview. Which step shows is derived from `deck` and `writing`, and the wish stays in state
 * throughout, so going back to the form finds it as it was. `useDeckWriting` delivers the finished
 * deck through its callback. Publishing and deleting act on the deck in the preview and then drop
 * the cached lists that contain it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { invalidate } from '@/core/cache/responseCache';
import { FocusScreen } from '@/ui/activity';
import { dismissKeyboard } from '@/ui/keyboard';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { MatchHeader } from '../../pass-the-phone/MatchHeader';
import { goBackToPlay } from '../../play/grid/goBackToPlay';
import { RoomBackdrop } from '../../rooms/lobby/RoomBackdrop';
import { aiErrorMessage } from '../aiErrorMessage';
import type { AiDeck } from '../AiDeck';
import { AiGames } from '../AiGames';
import type { DeckKind } from '../deckKinds';
import { passCouplesAge } from '../passCouplesAge';
import { DeckForm } from './DeckForm';
import { DeckPreview } from './DeckPreview';
import { type DeckWish, FIRST_WISH, MIN_IDEA, requestOf, withKind } from './deckWish';
import { Generating } from './Generating';
import { useDeckWriting } from './useDeckWriting';

/**
 * Shows the alert without waiting for it to close, so a caller's cleanup isn't held up.
 */
const tell = (error: unknown) => {
  const { emoji, title, body } = aiErrorMessage(error);
  void sheet.alert(`${emoji} ${title}`, body);
};

const mayChooseCouples = () =>
  passCouplesAge({
    title: 'Couples is 18+',
    message: 'Romantic and flirty, never explicit. Decks stay private between you two. Are you both 18 or older?',
    confirmLabel: "We're both 18+",
    cancelLabel: 'Not now',
  });

/** An idea in a few words becomes a deck while one watches. */
export function CreateGame() {
  const { top } = useSafeAreaInsets();
  const [wish, setWish] = useState<DeckWish>(FIRST_WISH);
  const [writing, setWriting] = useState(false);
  const [deck, setDeck] = useState<AiDeck | null>(null);
  // A deck goes before `writing`, so the preview shows as soon as there is one. With neither, the
  // form is back.
  const step = deck ? 'preview' : writing ? 'generating' : 'form';
  const { busy: publishing, alone } = useAlone();
  const { view, write, stop } = useDeckWriting((made) => {
    setDeck(made);
    setWriting(false);
  });

  const chooseKind = async (kind: DeckKind) => {
    // The age question is awaited, and the wish may change meanwhile. The updater works on the
    // newest one, so those edits survive. A refusal leaves the kind as it was.
    if (kind !== 'couples' || (await mayChooseCouples())) setWish((old) => withKind(old, kind));
  };
  const generate = () => {
    const request = requestOf(wish);
    // Checked on the request and not the raw wish, since its prompt is what gets sent. Nothing has
    // changed yet at this point, so the form simply stays open.
    if (request.prompt.length < MIN_IDEA) return toast.info('Tell the AI what your game is about.', '✍️');
    haptic.thud();
    dismissKeyboard();
    setWriting(true);
    write(request);
  };
  // Serves both cancelling and editing. The writing is stopped before the form returns, and the
  // wish is left alone so that the idea can be reworked.
  const edit = () => {
    stop();
    setWriting(false);
  };

  const publish = async () => {
    if (!deck) return;
    try {
      // An answer that names no deck still comes back as public, with the status `toDeck` fills
      // in, "approved". It therefore counts as published below.
      const { visibility, moderation_status: status } = await AiGames.publish(deck.id);
      // By now another deck may lie here.
      setDeck((now) => (now?.id === deck.id ? { ...now, visibility: visibility || 'public', moderation_status: status || now.moderation_status } : now));
      // Both lists are dropped: the community one gains a deck, and one's own shows its
      // visibility.
      invalidate('games:community');
      invalidate('games:mine');
      haptic.success();
      // A status such as "pending" means that others can't see the deck yet, so the message
      // promises less.
      toast.ok(/pending|review/i.test(status) ? 'Sent for a quick review. It goes live soon!' : 'Published to community!', '🌍');
    } catch (error) {
      tell(error);
    }
  };
  const remove = async () => {
    if (!deck) return;
    const sure = await sheet.confirm({ title: 'Delete this game?', message: 'It will be gone for good.', confirmLabel: 'Delete', destructive: true });
    // Saying no ends here, before anything is sent.
    if (!sure) return;
    try {
      await AiGames.remove(deck.id);
    } catch (error) {
      // When deleting fails, the deck stays in the preview and the cached lists are kept, so it
      // can be tried again.
      tell(error);
      return;
    }
    invalidate('games:mine');
    invalidate('games:community');
    // Clears the preview just if it still shows the deleted deck, as another may have taken its
    // place during the request. The form then returns with the old wish.
    setDeck((now) => (now?.id === deck.id ? null : now));
    toast.info('Deleted.', '🗑️');
  };

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop lamp="#54348F" />
      <View style={{ paddingTop: top + 4 }}>
        <MatchHeader title={step === 'preview' ? 'Your new game' : 'Make a game'} sub={step === 'form' ? 'One idea in, one deck out' : undefined} onLeave={goBackToPlay} />
      </View>
      {step === 'form' && <DeckForm wish={wish} onChange={(change) => setWish((old) => ({ ...old, ...change }))} onKind={(kind) => void chooseKind(kind)} onWrite={generate} />}
      {step === 'generating' && <Generating view={view} onCancel={edit} onRetry={generate} onEdit={edit} />}
      {deck && (
        <DeckPreview
          deck={deck}
          publishing={publishing}
          onPublish={() => void alone(publish)}
          onRemove={() => void remove()}
          onAgain={() => {
            // A new game starts from an empty idea. Without this the form would open with the wish
            // behind the deck just left.
            setWish(FIRST_WISH);
            setDeck(null);
          }}
        />
      )}
    </FocusScreen>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: '#0A1215' } });
