/*
 * Shows the mascot's face beside a speech bubble and announces the words to screen readers. The
 * mood picks the face and its ring colour from one table, while the counter decides when both
 * animate in again. A new mood or text with the same counter swaps the content without an
 * entrance.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, ZoomIn } from 'react-native-reanimated';
import { MASCOT_STILL, type MascotId } from '@/art/mascot/MascotFace';
import { Image } from '@/platform/image';
import { fitLines } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

/**
 * Checked with satisfies instead of a type annotation, so the keys stay literal and keyof gives
 * just these moods. An annotation with string keys would accept any string as a mood.
 */
const MOODS = {
  idle: ['14-confident', C.orange],
  add: ['05-winking', C.orange],
  full: ['02-starstruck', C.yellow],
  oops: ['16-nervous', C.orange],
  hint: ['01-cheeky', C.yellow],
  perfect: ['04-affectionate', C.green],
  imposter: ['13-sarcastic', C.red],
  wrong: ['17-unimpressed', C.red],
  wow: ['07-laughing', C.green],
} satisfies Record<string, readonly [MascotId, string]>;

export type ChefMood = keyof typeof MOODS;

export interface ChefWords {
  mood: ChefMood;
  text: string;
  /** Counts what was said: the same words twice are said twice. */
  k: number;
}

export function ChefLine({ mood, text, k, calm }: ChefWords & { calm: boolean }) {
  const [face, ring] = MOODS[mood];
  return (
    <View accessible accessibilityLabel={text} accessibilityLiveRegion="polite" style={styles.row}>
      <Animated.View key={`face${k}`} entering={calm ? FadeIn.duration(140) : ZoomIn.duration(180)} style={[styles.face, { borderColor: ring }]}>
        <Image source={MASCOT_STILL[face]} cachePolicy="memory-disk" style={styles.picture} />
      </Animated.View>
      <View style={styles.tail} />
      <Animated.View key={`words${k}`} entering={FadeIn.duration(calm ? 140 : 220)} style={styles.bubble}>
        <Text {...fitLines(3, 0.7)} style={styles.text}>
          {text}
        </Text>
      </Animated.View>
    </View>
  );
}

/**
 * The tail is a square turned by 45 degrees. Its right margin of -7 slides it partly under the
 * bubble, which is drawn later, so only a point towards the face is left.
 */
const styles = StyleSheet.create({
  row: { height: 54, flexDirection: 'row', alignItems: 'center' },
  face: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderWidth: 3, borderRadius: 24, backgroundColor: '#FFF6E6' },
  picture: { width: 38, height: 38 },
  tail: { width: 12, height: 12, marginLeft: 8, marginRight: -7, backgroundColor: '#FFF6E6', transform: [{ rotate: '45deg' }] },
  bubble: { flex: 1, minWidth: 0, height: 54, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 14, backgroundColor: '#FFF6E6' },
  text: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 16.5, color: '#3B1A0C' },
});
