/*
 * Shows a roast topic as a rounded pill and, on request, as a checkbox. The colours come from a
 * hook that knows the tone and whether the topic is chosen; the pill draws with them, and the chip
 * wraps the pill with touch, haptics and a spoken label. A slug that `topicFor` does not know
 * draws nothing.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { UIGlyph } from '@/art/UIGlyph';
import { InterestArt } from '@/art/InterestArt';
import { TOPIC_ART } from '@/art/interestNames';
import { topicFor } from '@/core/posts/roastTopics';
import { haptic } from '@/ui/touch/haptic';
import { useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { topicText } from './topicText';

/** "dark" stands on photos and other dark cards, in every colour scheme. */
export type TopicTone = 'light' | 'dark';
type TopicSize = 'md' | 'sm';

const DARK = { fill: '#19212C', border: 'rgba(255,255,255,0.22)', ink: '#0E1A1F' };

/**
 * Chosen means inverted. On the light tone the text colour becomes the fill; on the dark tone the
 * fill turns white and the text takes the fixed dark ink, whatever the scheme.
 */
export function useTopicColors(tone: TopicTone, on: boolean) {
  const c = useColors();
  if (tone === 'dark') {
    return on
      ? { fill: c.white, border: c.white, text: DARK.ink }
      : { fill: DARK.fill, border: DARK.border, text: c.white };
  }
  return on ? { fill: c.text, border: c.text, text: c.textInverse } : { fill: c.chipBg, border: c.chipBorder, text: c.text };
}

interface TopicPillProps {
  slug: string;
  tone?: TopicTone;
  size?: TopicSize;
  on?: boolean;
}

/** The look of a topic, pressable or not. */
export function TopicPill({ slug, tone = 'light', size = 'md', on = false }: TopicPillProps) {
  const { fill, border, text } = useTopicColors(tone, on);
  const { logoPlate } = useColors();
  const topic = topicFor(slug);
  // Comes after the hooks, which must run in the same order on each render, even for an unknown
  // slug.
  if (!topic) return null;
  const small = size === 'sm';
  // Topics without a picture fall back to their emoji, which takes the text colour; the picture
  // keeps its own and gets a plate instead.
  const art = TOPIC_ART[slug];
  const icon = small ? 16 : 20;
  return (
    <View style={[styles.pill, small && styles.small, { backgroundColor: fill, borderColor: border }]}>
      {art ? (
        // Its ink outline would be lost on a dark chip.
        <View style={[styles.plate, { backgroundColor: logoPlate }]}>
          <InterestArt name={art} size={icon} />
        </View>
      ) : (
        <UIGlyph e={topic.emoji} size={icon} color={text} active={on} />
      )}
      <Text numberOfLines={1} style={[styles.label, small && styles.smallLabel, { color: text }]}>
        {small ? topicText(topic.label) : topic.label}
      </Text>
    </View>
  );
}

interface TopicChipProps extends TopicPillProps {
  onPress?: () => void;
}

/** One roast topic; with `onPress` it can be ticked. */
export function TopicChip({ onPress, ...pill }: TopicChipProps) {
  // `on` needs its default here as well, because `aria-checked` and the haptics read it before the
  // pill applies its own.
  const { slug, on = false, size } = pill;
  const topic = topicFor(slug);
  // Checked here too, or an unknown slug would leave an empty but pressable frame around a pill
  // that draws nothing.
  if (!topic) return null;
  if (!onPress) {
    return (
      <View accessible accessibilityRole="text" accessibilityLabel={topic.label}>
        <TopicPill {...pill} />
      </View>
    );
  }
  // `on` is still the state before the press, so `tap` goes with unticking and `tick` with
  // ticking.
  const press = () => {
    if (on) haptic.tap();
    else haptic.tick();
    onPress();
  };
  // The slop makes up for the pill's height: 28 + 2 × 10 = 48 for the small one, 42 + 2 × 4 = 50
  // for the other. The spoken label is the full one, even where the pill shows the short text.
  return (
    <Pressable
      onPress={press}
      hitSlop={size === 'sm' ? 10 : 4}
      role="checkbox"
      aria-checked={on}
      aria-label={topic.label}
      style={({ pressed }) => [styles.press, pressed && styles.pressed]}
    >
      <TopicPill {...pill} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  press: { maxWidth: '100%' },
  pressed: { opacity: 0.7 },
  pill: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 42,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1.5,
    borderBottomWidth: 3,
    borderRadius: radius.pill,
  },
  small: { minHeight: 28, paddingHorizontal: 10, paddingVertical: 2, borderBottomWidth: 2 },
  plate: { padding: 2, borderRadius: 7 },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14 },
  smallLabel: { fontSize: 12 },
});
