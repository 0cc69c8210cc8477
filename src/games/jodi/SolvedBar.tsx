/*
 * Shows one found group as a coloured bar with its title above its words. The group's level picks
 * the colour, and a screen reader gets title and words as one label. In calm mode the bar only
 * fades in for 160 ms and does not glide when its neighbours move.
 */
import { StyleSheet, Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { popEnter } from '@/motion/feedback/entrances';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { glide } from './glide';
import { JODI_COLORS } from './jodiColors';
import type { JodiGroup } from './jodiRules';

/**
 * A least height, not a fixed one: the bar grows when its two lines need more room.
 */
export const BAR = 58;

/** A group that was found. */
export function SolvedBar({ group: { title, words, level } }: { group: JodiGroup }) {
  const calm = useCalm();
  return (
    <Animated.View
      accessible
      accessibilityLabel={`${title}: ${words.join(', ')}`}
      entering={calm ? FadeIn.duration(160) : popEnter}
      layout={calm ? undefined : glide}
      style={[styles.bar, { backgroundColor: JODI_COLORS[level]! }]}
    >
      <Text {...fitOne(0.6)} style={styles.title}>
        {title.toUpperCase()}
      </Text>
      <Text {...fitOne(0.6)} style={styles.words}>
        {words.join(' · ')}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: BAR, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10, paddingVertical: 7, borderRadius: 16 },
  title: { fontFamily: F.black, fontSize: 14.5, lineHeight: 19, color: C.ink },
  words: { fontFamily: F.bold, fontSize: 13.5, lineHeight: 18, color: C.ink },
});
