/*
 * Asks whether a deck is played on one phone or on several, and passes the choice on.
 * `isCouplesLike` picks the pair of texts from `WAYS` and also decides how the room is started.
 * The first card just calls `onOnePhone`, so the parent decides what comes next. The second calls
 * `start` from `useDeckRoom`, whose `busy` flag comes back to that card as its waiting state.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { Aurora } from '@/games/shell/Aurora';
import { FocusScreen } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { dense, fitLines } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { recordPlay } from '../../catalogue/recentPlays';
import { goBackToPlay } from '../../play/grid/goBackToPlay';
import type { AiDeck } from '../AiDeck';
import { isCouplesLike } from './canPlayLive';
import { playedDeck } from './playedDeck';
import { useDeckRoom } from './startDeckRoom';

/**
 * `spoken` is the card's accessibility label, so a screen reader gets one sentence that also makes
 * sense without the picture. `colors` is a fixed pair that the gradient runs through from first to
 * last.
 */
interface Way {
  emoji: string;
  title: string;
  line: string;
  spoken: string;
  colors: readonly [string, string];
}

const ONE = ['#1B3A4B', '#1CB0F6'] as const;

/**
 * Keyed by audience and then by way, so a new audience needs both cards, and the type check fails
 * if one is left out.
 */
const WAYS: Record<'friends' | 'couple', { one: Way; live: Way }> = {
  friends: {
    one: { emoji: '🤝', title: 'Pass the phone', line: 'One phone, everyone huddles around it.', spoken: 'Pass the phone. One phone for everyone', colors: ONE },
    live: { emoji: '📱', title: 'Play with friends', line: 'Everyone on their own phone. Room code, invites, live scores.', spoken: 'Play with friends, each on their own phone', colors: ['#3B1C5A', '#CE82FF'] },
  },
  couple: {
    one: { emoji: '🫶', title: 'One phone, together', line: 'Sit close and take turns on this phone.', spoken: 'Play on one phone together', colors: ONE },
    live: { emoji: '💞', title: 'Play on two phones', line: 'A private room just for the two of you.', spoken: 'Play on two phones in a private room', colors: ['#5A1C3B', '#FF6FB5'] },
  },
};

/**
 * Gradient points are fractions of the card's size, so 0,0 to 1,1 runs from the top left corner to
 * the bottom right one.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/** One phone for all, or each with their own. */
export function HowToPlay({ deck, onOnePhone }: { deck: AiDeck; onOnePhone: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
  const calm = useCalm();
  // Starting a room takes time. `busy` goes to the live card alone, so the one-phone card can
  // still be pressed meanwhile.
  const { busy, start } = useDeckRoom(deck);
  const forTwo = isCouplesLike(deck);
  const { one, live } = WAYS[forTwo ? 'couple' : 'friends'];
  // What two people play stays between them.
  const goLive = () => start(forTwo ? {} : { replace: true, onOpen: () => recordPlay(playedDeck(deck)) });
  // Delays the parts by 10, 80 and 150 ms for places 0, 1 and 2, so they come in one after
  // another. In calm mode it gives undefined, and the parts appear without an entrance.
  const entering = (place: number) => (calm ? undefined : FadeInDown.delay(10 + 70 * place));
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <Aurora palette="night" ambient={false} />
      <View style={[styles.page, { paddingTop: top + 4, paddingBottom: bottom + 16 }]}>
        <PressScale accessibilityLabel="Back" onPress={goBackToPlay} style={styles.back}>
          <Icon name="chevron-left" size={26} color={C.white} />
        </PressScale>
        <Animated.View entering={entering(0)} style={styles.head}>
          <Emoji e={deck.emoji} size={64} />
          <Text {...fitLines(2, 0.7)} role="heading" style={styles.title}>
            {deck.title}
          </Text>
          <Text {...dense} style={styles.ask}>
            How do you want to play?
          </Text>
        </Animated.View>
        <Animated.View entering={entering(1)}>
          <WayCard way={one} onPress={onOnePhone} />
        </Animated.View>
        <Animated.View entering={entering(2)}>
          <WayCard way={live} busy={busy} onPress={() => void goLive()} />
        </Animated.View>
      </View>
    </FocusScreen>
  );
}

/**
 * Declared after the component that uses it, which works because it is read when `HowToPlay`
 * renders, not while the module loads. `busy` defaults to false for the one-phone card. While it
 * is true the press is disabled, so a second tap can't call `start` again, and the dots take the
 * arrow's place.
 */
const WayCard = ({ way: { emoji, title, line, spoken, colors }, busy = false, onPress }: { way: Way; busy?: boolean; onPress: () => void }) => (
  <PressScale accessibilityLabel={spoken} aria-busy={busy} disabled={busy} onPress={onPress}>
    <LinearGradient colors={colors} start={START} end={END} style={styles.card}>
      <Emoji e={emoji} size={40} />
      <View style={styles.words}>
        <Text {...dense} style={styles.way}>
          {title}
        </Text>
        <Text {...dense} style={styles.line}>
          {line}
        </Text>
      </View>
      {busy ? <ThinkingDots color={C.white} /> : <Icon name="chevron-right" size={22} color={C.white} weight="bold" />}
    </LinearGradient>
  </PressScale>
);

/**
 * The page fills a phone but stops at 480 and is centred on wider screens. In a card, `words`
 * takes the room left between emoji and arrow, and its `minWidth` of 0 lets long text shrink
 * instead of pushing the arrow out.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: C.night },
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center', gap: 12, paddingHorizontal: 16 },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginLeft: -10 },
  head: { flexShrink: 1, alignItems: 'center', gap: 8, marginTop: '6%', marginBottom: 12 },
  title: { fontFamily: F.display, fontSize: 31, lineHeight: 36, letterSpacing: -0.8, textAlign: 'center', color: C.white },
  ask: { fontFamily: F.semi, fontSize: 16, lineHeight: 22, textAlign: 'center', color: 'rgba(255,255,255,0.82)' },
  card: { minHeight: 104, flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 16, paddingVertical: 14, borderRadius: radius.xl },
  words: { flex: 1, minWidth: 0, gap: 2 },
  way: { fontFamily: F.display, fontSize: 20, lineHeight: 25, color: C.white },
  line: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: C.white },
});
