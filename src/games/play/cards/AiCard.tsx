/*
 * Draws a gradient card with one wide button that opens the game creator and, below it, two
 * smaller buttons for the community's games and the player's own. The card holds no state: colours
 * come from the palette of the current scheme, and each press goes through pushOnce with a fixed
 * path.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { QZIcon } from '@/art/QZIcon';
import { pushOnce } from '@/nav/pushOnce';
import { dense, fitOne } from '@/ui/fitText';
import { useTheme } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { PLAY_PALETTES } from '../playPalettes';
import { SIDE } from './side';

/**
 * With END, runs the gradient from the top left corner to the bottom right. Both points live
 * outside the component, so each render passes the same objects.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };
/**
 * Each entry is the visible label, the words for a screen reader without the emoji, and the path,
 * which also serves as the React key and so must be unique.
 */
const WAYS = [
  ['🌍 Community', 'Community games', '/play-section/community'],
  ['✨ My games', 'My AI games', '/play-section/mine'],
] as const;

/** Any idea becomes a game. */
export function AiCard() {
  // Texts and chevron share aiInk, which has to stay readable on the gradient and on aiBtnBg
  // alike.
  const { aiGradient, aiInk, aiBtnBg } = PLAY_PALETTES[useTheme().scheme];
  return (
    <LinearGradient colors={aiGradient} start={START} end={END} style={styles.card}>
      <PressScale
        scaleTo={0.98}
        accessibilityLabel="Create a game with AI. Type any idea: a quiz, charades, trivia, in Hinglish, Telugu, Tamil and more."
        onPress={() => pushOnce('/create-game')}
        style={styles.row}
      >
        <View style={[styles.plate, { backgroundColor: aiBtnBg }]}>
          <QZIcon name="robot" size={34} />
        </View>
        <View style={styles.words}>
          <Text {...fitOne()} style={[styles.title, { color: aiInk }]}>
            Create a game with AI
          </Text>
          <Text {...dense} style={[styles.text, { color: aiInk }]}>
            Type any idea. Quiz, charades, trivia. In Hinglish, Telugu, Tamil and more.
          </Text>
        </View>
        <Icon name="chevron-right" size={20} color={aiInk} />
      </PressScale>
      <View style={styles.row}>
        {WAYS.map(([label, spoken, path]) => (
          <PressScale key={path} accessibilityLabel={spoken} onPress={() => pushOnce(path)} style={[styles.button, { backgroundColor: aiBtnBg }]}>
            <Text {...fitOne()} style={[styles.label, { color: aiInk }]}>
              {label}
            </Text>
          </PressScale>
        ))}
      </View>
    </LinearGradient>
  );
}

/**
 * The row style serves both the main button and the pair below it. In the words column, flex with
 * a minWidth of 0 lets long text shrink or wrap instead of pushing the chevron out.
 */
const styles = StyleSheet.create({
  card: { gap: 14, marginHorizontal: SIDE, marginVertical: 12, padding: 16, borderRadius: radius.xl },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  plate: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
  words: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontFamily: F.display, fontSize: 18, lineHeight: 23, letterSpacing: -0.3 },
  text: { fontFamily: F.semi, fontSize: 13, lineHeight: 18 },
  button: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10, borderRadius: radius.md },
  label: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19 },
});
