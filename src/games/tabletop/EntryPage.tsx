/*
 * Lays out the page from top to bottom: back button and favourite heart, a hero with art and
 * words, the caller's ways in, then a list of steps that folds out. The content arrives as props,
 * and the only state kept here is whether the steps are open. The steps reuse the same card as the
 * ways in, so both look alike.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { FavouriteHeart } from '@/games/catalogue/favourites/FavouriteHeart';
import { enter } from '@/games/rooms/entry/entrances';
import { G, GR, GT } from '@/games/rooms/lobby/gameLook';
import type { HowStep } from '@/games/rooms/lobby/gameRules';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { FocusScreen } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { KeyboardScreen } from '@/ui/keyboard';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { EntryCard } from './EntryCard';

interface EntryPageProps {
  art: ReactNode;
  kicker: string;
  title: string;
  tagline: string;
  /**
   * Pairs of an emoji and a text. The text is the React key, so two steps of one game must not
   * share their wording.
   */
  how: readonly HowStep[];
  /** The ways in, each an `EntryCard`. */
  children: ReactNode;
}

/** The page before a game: what it is, the ways in, and how it goes. */
export function EntryPage({ art, kicker, title, tagline, how, children }: EntryPageProps) {
  // The insets go into the padding of the page and not of the screen, so the backdrop beside it is
  // not pushed in by them.
  const { top, bottom } = useSafeAreaInsets();
  // When calm, entering is undefined and the hero simply appears without an entrance.
  const calm = useCalm();
  // Starts folded on each mount. Closed steps are left out of the tree, not just hidden.
  const [open, setOpen] = useState(false);
  // A title of 8 characters keeps the display size, one of 9 gets the smaller long style. The cast
  // to never silences the type of the route, so the compiler will not notice if that path is
  // renamed.
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop />
      <KeyboardScreen contentContainerStyle={[styles.page, { paddingTop: top + 4, paddingBottom: bottom + 24 }]}>
        <View style={styles.head}>
          <PressScale aria-label="Back" onPress={() => goBack('/(tabs)/play' as never)} style={styles.back}>
            <Icon name="chevron-left" size={26} color={G.text} />
          </PressScale>
          <FavouriteHeart tone="glassDark" />
        </View>
        <Animated.View entering={calm ? undefined : enter()} style={styles.hero}>
          {art}
          <View style={styles.words}>
            <Text {...fitOne(0.6)} style={styles.kicker}>
              {kicker}
            </Text>
            <Text {...fitLines(2, 0.6)} accessibilityRole="header" style={[GT.displayL, title.length > 8 && styles.long]}>
              {title}
            </Text>
            <Text style={styles.tagline}>{tagline}</Text>
          </View>
        </Animated.View>
        {children}
        <Pressable role="button" aria-label="How to play" aria-expanded={open} onPress={() => (haptic.tap(), setOpen(!open))} style={styles.toggle}>
          <Text style={styles.toggleText}>How to play</Text>
          <Text style={styles.toggleText}>{open ? '−' : '+'}</Text>
        </Pressable>
        {open && (
          <EntryCard>
            {how.map(([mark, text]) => (
              <View key={text} style={styles.step}>
                <Emoji e={mark} size={24} />
                <Text style={[GT.body, styles.words]}>{text}</Text>
              </View>
            ))}
          </EntryCard>
        )}
      </KeyboardScreen>
    </FocusScreen>
  );
}

/**
 * In words, flex 1 with minWidth 0 lets long text wrap or shrink in the room left beside the art,
 * and the step texts reuse it beside their emoji. The gap of page also separates the ways in,
 * which need no margins of their own.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: G.bgBottom },
  page: { gap: 12, paddingHorizontal: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginLeft: -6 },
  hero: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 6, paddingBottom: 6 },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 11, letterSpacing: 1, color: '#FFD25A' },
  long: { fontSize: 28, lineHeight: 31 },
  tagline: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: G.muted },
  toggle: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 14, borderRadius: GR.button, backgroundColor: G.surface },
  toggleText: { fontFamily: F.heavy, fontSize: 15, color: G.text },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
