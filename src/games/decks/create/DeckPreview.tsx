/*
 * Shows a finished deck: a cover with title and tagline, the first few cards, links to publish,
 * start over or delete, and two ways to play. Everything drawn comes from the deck prop, and
 * publishing, deleting and starting over are passed up as callbacks, so the screen changes only
 * when the parent hands down a new deck or flag. Playing is the exception, as the one-phone button
 * navigates from here. The one piece of local state is whether the whole list of cards is open.
 */
import type { Href } from 'expo-router';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { pushOnce } from '@/nav/pushOnce';
import { Button3D } from '@/ui/Button3D';
import { dense, fitLines } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { AiDeck } from '../AiDeck';
import { AI_KINDS, AI_LANGUAGES } from '../deckKinds';
import { deckLook } from '../deckPalette';
import { isCouplesLike } from '../open/canPlayLive';
import { onePhoneHref } from '../open/playedDeck';
import { PlayWithFriendsButton } from '../open/PlayWithFriends';
import { DeckCover } from './DeckCover';

interface DeckPreviewProps {
  deck: AiDeck;
  /**
   * True while a publish is under way. It disables the link, so a second tap cannot call onPublish
   * again, and changes its label.
   */
  publishing: boolean;
  onPublish: () => void;
  onRemove: () => void;
  onAgain: () => void;
}

/**
 * Gradient points are fractions of the box, so the colours run from the top left corner to the
 * bottom right.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };
/**
 * The number of cards shown before the player asks for more. A deck of three cards or fewer shows
 * them all and gets no link to open the rest.
 */
const FIRST = 3;

/** A deck that has just been made: play it, share it, or pretend it never happened. */
export function DeckPreview({ deck, publishing, onPublish, onRemove, onAgain }: DeckPreviewProps) {
  const { bottom } = useSafeAreaInsets();
  // Goes one way: once the cards are open, nothing here closes them. It also lifts the limit of
  // two lines on each prompt, so long prompts can be read in full.
  const [all, setAll] = useState(false);
  const { title, emoji, cards, coverUrl, kind, language, visibility } = deck;
  // The tagline may be an empty string, and then its line is left out so that it takes no gap in
  // the column.
  const { from, to, tagline } = deckLook(deck);
  const isPublic = visibility === 'public';
  // Either lookup can come back undefined when the id is not in its list. Filtering before the
  // join keeps a stray dot from appearing: with neither label found, a deck of 14 cards reads just
  // "14 cards".
  const named = [AI_KINDS.find((each) => each.id === kind)?.label, `${cards.length} cards`, AI_LANGUAGES.find((each) => each.id === language)?.label].filter(Boolean).join(' · ');
  // The play buttons sit in a dock after the ScrollView, so they stay in view however many cards
  // are open. The publish link is left out for a couples-like deck. For other decks it remains
  // after publishing, disabled and with a check mark, and being public outranks the publishing
  // flag, so the label goes straight to its final words even if that flag is still set.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
        <LinearGradient colors={[from, to]} start={START} end={END} style={styles.cover}>
          <View style={styles.art}>
            <DeckCover uri={coverUrl} emoji={emoji} />
          </View>
          <View style={styles.words}>
            <Text {...fitLines(3, 0.7)} role="heading" style={[styles.title, tallScript(title, 24)]}>
              {title}
            </Text>
            {tagline !== '' && (
              <Text {...dense} numberOfLines={2} style={[styles.tagline, tallScript(tagline, 14)]}>
                {tagline}
              </Text>
            )}
            <Text {...dense} style={styles.meta}>
              {named}
            </Text>
          </View>
        </LinearGradient>
        {cards.slice(0, all ? cards.length : FIRST).map(({ prompt }, i) => (
          <View key={prompt} style={styles.card}>
            <Text {...dense} style={styles.number}>
              {i + 1}
            </Text>
            <Text {...dense} numberOfLines={all ? undefined : 2} style={[styles.prompt, tallScript(prompt, 14.5)]}>
              {prompt}
            </Text>
          </View>
        ))}
        {!all && cards.length > FIRST && (
          <PressScale onPress={() => setAll(true)} style={styles.link}>
            <Text {...dense} style={styles.linkText}>
              Peek at all {cards.length}. Spoilers!
            </Text>
          </PressScale>
        )}
        <View style={styles.links}>
          {!isCouplesLike(deck) && (
            <PressScale aria-busy={publishing} disabled={publishing || isPublic} onPress={onPublish} style={styles.link}>
              <Icon name={isPublic ? 'check' : 'globe'} size={17} color={C.white} />
              <Text {...dense} style={styles.linkText}>
                {isPublic ? 'In the community' : publishing ? 'Publishing…' : 'Publish'}
              </Text>
            </PressScale>
          )}
          <PressScale onPress={onAgain} style={styles.link}>
            <Icon name="plus" size={17} color={C.white} />
            <Text {...dense} style={styles.linkText}>
              New idea
            </Text>
          </PressScale>
          <PressScale onPress={onRemove} style={styles.link}>
            <Icon name="trash" size={17} color="#FF9C95" />
            <Text {...dense} style={[styles.linkText, styles.danger]}>
              Delete
            </Text>
          </PressScale>
        </View>
      </ScrollView>
      <View style={[styles.dock, { paddingBottom: Math.max(bottom, 8) }]}>
        <Button3D size="lg" label="Play on this phone" onPress={() => pushOnce(onePhoneHref(deck) as Href)} />
        <PlayWithFriendsButton deck={deck} />
      </View>
    </View>
  );
}

/**
 * The words column needs minWidth 0 along with flex 1, so that a long title shrinks or wraps
 * beside the 92-wide picture instead of pushing past the cover. The picture's frame hides its
 * overflow because the image fills it with square corners that would otherwise cover the rounded
 * ones.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center' },
  page: { gap: 8, paddingHorizontal: 16, paddingTop: 6, paddingBottom: 16 },
  cover: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 14, marginBottom: 4, borderRadius: radius.xl },
  art: { width: 92, height: 92, overflow: 'hidden', borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.82)' },
  words: { flex: 1, minWidth: 0, gap: 3 },
  title: { fontFamily: F.display, fontSize: 24, lineHeight: 28, letterSpacing: -0.5, color: C.ink },
  tagline: { fontFamily: F.bold, fontSize: 14, lineHeight: 18, color: C.ink },
  meta: { fontFamily: F.heavy, fontSize: 12.5, lineHeight: 17, color: C.ink },
  card: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 50, paddingHorizontal: 12, paddingVertical: 8, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.09)' },
  number: { minWidth: 20, fontFamily: F.black, fontSize: 13, color: C.yellow },
  prompt: { flex: 1, fontFamily: F.semi, fontSize: 14.5, lineHeight: 19, color: C.white },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 10 },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 6, paddingHorizontal: 10 },
  linkText: { fontFamily: F.heavy, fontSize: 14.5, color: C.white },
  danger: { color: '#FF9C95' },
  dock: { gap: 6, paddingHorizontal: 16, paddingTop: 8 },
});
