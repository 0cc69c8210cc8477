/*
 * Loads one deck by the id in the route and decides which screen plays it. Until both the deck and
 * its spec are there, it shows a loader or an error with a way to retry. After that, a deck that
 * can be live first offers `HowToPlay`, a deck for couples is sent on to its own route, and the
 * rest run as a `PartyMatch` on this phone. Choosing one phone sets `onePhone`, which lets the
 * same checks fall through to the later screens.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Mascot, rasaForError } from '@/art/mascot/Mascot';
import { MarkPulse } from '@/art/MarkPulse';
import { useLoad } from '@/core/cache/useLoad';
import { Aurora } from '@/games/shell/Aurora';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { recordPlay } from '../../catalogue/recentPlays';
import { PartyMatch } from '../../pass-the-phone/PartyMatch';
import { goBackToPlay } from '../../play/grid/goBackToPlay';
import { AiGames } from '../AiGames';
import { KIND_TAG } from '../deckKinds';
import { aiDealer, deckToSpec } from '../deckToSpec';
import { canPlayLive, isCouplesLike } from './canPlayLive';
import { HowToPlay } from './HowToPlay';
import { playedDeck } from './playedDeck';

/**
 * One for each of the first three steps. A fourth or later step gets the die instead.
 */
const STEP_EMOJI = ['👥', '📱', '✅'];

/** One deck: on this phone, or on everybody's. */
export function PlayDeck() {
  const { id = '', phones } = useLocalSearchParams<{ id?: string; phones?: string }>();
  const { top, bottom } = useSafeAreaInsets();
  const { data: deck, error, loading, reload } = useLoad(`deck:${id}`, () => AiGames.get(id));
  // Built again only when the loaded deck changes, so the match keeps the same `spec` object
  // across renders. Without a deck it stays empty.
  const spec = useMemo(() => deck && deckToSpec(deck), [deck]);
  // With `phones=one` in the route this starts out true, so `HowToPlay` is skipped.
  const [onePhone, setOnePhone] = useKeyedState(id, phones === 'one');

  if (!deck || !spec) {
    return (
      <FocusScreen statusBar="light" style={[styles.waiting, { paddingTop: top, paddingBottom: bottom }]}>
        <Aurora palette="night" ambient={false} />
        {loading || !error ? (
          <MarkPulse size={48} label="Loading game" />
        ) : (
          <View style={styles.failed}>
            <Mascot rasa={rasaForError(error)} size={110} />
            <Text {...dense} role="heading" style={styles.title}>
              Couldn&apos;t open this game
            </Text>
            <Text {...dense} style={styles.text}>
              {error}
            </Text>
            <Button3D tone="white" label="Try again" onPress={() => void reload()} style={styles.wide} />
            <Button3D tone="ghost" label="Back" onPress={goBackToPlay} style={styles.wide} />
          </View>
        )}
      </FocusScreen>
    );
  }
  // Must come before the redirect below: a couples deck that can be live would otherwise never
  // offer two phones. Once `onePhone` is set, such a deck goes on to the redirect.
  if (!onePhone && canPlayLive(deck)) return <HowToPlay deck={deck} onOnePhone={() => setOnePhone(true)} />;
  // The id is encoded so that a character such as "&" stays part of it and doesn't start another
  // parameter.
  if (isCouplesLike(deck)) return <Redirect href={`/couples/deck?id=${encodeURIComponent(id)}`} />;
  const { title, kind, emoji, howToPlay } = deck;
  // The key makes React mount a new match when the id changes, so nothing carries over from the
  // previous deck. An empty `howToPlay` passes undefined for the steps, not an empty list.
  return (
    <PartyMatch
      key={id}
      gameId={`deck:${id}`}
      spec={spec}
      dealer={aiDealer}
      tag={KIND_TAG[kind] ?? 'YOUR CARD'}
      label={title}
      steps={howToPlay.length ? howToPlay.map((text, i) => ({ emoji: STEP_EMOJI[i] ?? '🎲', text })) : undefined}
      glyph={(size) => <Emoji e={emoji} size={size} />}
      onStart={() => {
        // Recorded when the match starts, not when the deck is opened. The call after it isn't
        // awaited, so a slow or failed request doesn't hold up the game.
        recordPlay(playedDeck(deck));
        AiGames.play(id).catch(() => {
          // A match is played whether or not it is counted.
        });
      }}
    />
  );
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', justifyContent: 'center', backgroundColor: C.night },
  failed: { width: '100%', maxWidth: 360, alignItems: 'center', gap: 10, paddingHorizontal: 24 },
  title: { fontFamily: F.display, fontSize: 23, lineHeight: 28, textAlign: 'center', color: C.white },
  text: { marginBottom: 6, fontFamily: F.semi, fontSize: 15, lineHeight: 21, textAlign: 'center', color: 'rgba(255,255,255,0.82)' },
  wide: { alignSelf: 'stretch' },
});
