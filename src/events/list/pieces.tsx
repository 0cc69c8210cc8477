/*
 * The controls and boxes the plan lists share: filter chips, a segmented switch, an outlined
 * button, and the boxes for empty, failed and loading lists. None of them holds state; the caller
 * passes what is active and gets a callback. Chips and segments send their presses through
 * picking, so the sound and the tick come before the change.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { UIGlyph } from '@/art/UIGlyph';
import { dense, fitOne } from '@/ui/fitText';
import { Skeleton } from '@/ui/Skeleton';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius, slopFor } from '@/ui/tokens';
import { picking } from '../kit/picking';
import { useM } from '../kit/planPalette';

interface ChipProps {
  label: string;
  active: boolean;
  emoji?: string;
  onPress: () => void;
}

export function Chip({ label, active, emoji, onPress }: ChipProps) {
  const m = useM();
  // An active chip swaps ground and ink: the text colour fills it and the background colour writes
  // on it, which keeps the contrast in any scheme.
  const ink = active ? m.bg : m.text;
  // The 36 given to slopFor is the chip's height in the styles below; change them together. The
  // cross appears only on an active chip with an emoji, which in Discover are the chips that a
  // second press turns off.
  return (
    <PressScale
      role="button"
      aria-selected={active}
      aria-label={label}
      feedback="none"
      hitSlop={slopFor(36)}
      onPress={picking(onPress)}
      style={[styles.chip, { borderColor: m.line, backgroundColor: active ? m.text : m.surface }]}
    >
      {emoji && <UIGlyph e={emoji} size={15} color={ink} />}
      <Text {...dense} style={[styles.chipText, { color: ink }]}>
        {label}
      </Text>
      {active && emoji && <Icon name="close" size={12} color={ink} />}
    </PressScale>
  );
}

/**
 * Value is inferred from the ids, so onChange takes the caller's own union and not any string.
 */
interface SegmentedProps<Value extends string> {
  value: Value;
  items: readonly (readonly [Value, string])[];
  onChange: (value: Value) => void;
}

export function Segmented<Value extends string>({ value, items, onChange }: SegmentedProps<Value>) {
  const m = useM();
  return (
    <View role="tablist" style={[styles.bar, { backgroundColor: m.surface, borderColor: m.line }]}>
      {items.map(([id, label]) => {
        const on = id === value;
        // The segment already chosen gets no handler, so pressing it makes no sound and does not
        // call onChange.
        return (
          <Pressable key={id} role="tab" aria-selected={on} hitSlop={4} onPress={on ? undefined : picking(() => onChange(id))} style={[styles.segment, on && { backgroundColor: m.accent }]}>
            <Text {...fitOne()} style={[styles.chipText, { color: on ? m.accentInk : m.sub }]}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

interface OutlinedProps {
  label: string;
  onPress: () => void;
}

export function Outlined({ label, onPress }: OutlinedProps) {
  const m = useM();
  return (
    <PressScale role="button" onPress={onPress} style={[styles.outlined, { borderColor: m.accentText }]}>
      <Text {...dense} style={[styles.chipText, { color: m.accentText }]}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * The action has the props of Outlined and is spread straight into it; without one the box has no
 * button.
 */
interface EmptyBoxProps {
  emoji: string;
  title: string;
  body: string;
  action?: OutlinedProps;
}

export function EmptyBox({ emoji, title, body, action }: EmptyBoxProps) {
  const m = useM();
  return (
    <Animated.View entering={FadeIn} style={styles.box}>
      <Emoji e={emoji} size={48} />
      <Text style={[styles.title, { color: m.text }]}>{title}</Text>
      <Text style={[styles.body, { color: m.sub }]}>{body}</Text>
      {action && <Outlined {...action} />}
    </Animated.View>
  );
}

/**
 * Shows the given text as it is, under a fixed title. The caller decides that there is nothing
 * better to show.
 */
export function ErrorBox({ text, onRetry }: { text: string; onRetry: () => void }) {
  const m = useM();
  return (
    <View style={styles.box}>
      <UIGlyph name="radio" size={44} color={m.sub} />
      <Text style={[styles.title, { color: m.text }]}>Couldn&apos;t load plans</Text>
      <Text style={[styles.body, { color: m.sub }]}>{text}</Text>
      <Outlined label="Try again" onPress={onRetry} />
    </View>
  );
}

/**
 * Three blocks with the same gap of 12 as the lists, marked busy so that a screen reader hears of
 * the loading.
 */
export const ListSkeleton = () => (
  <View aria-busy aria-label="Loading" style={styles.list}>
    {[1, 2, 3].map((n) => (
      <Skeleton key={n} h={148} r={24} />
    ))}
  </View>
);

/**
 * A segment is 8 lower than minTouch because the bar's padding of 4 above and below makes up the
 * difference.
 */
const styles = StyleSheet.create({
  chip: { height: 36, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 14, borderRadius: radius.pill, borderWidth: 1 },
  chipText: { fontFamily: F.bold, fontSize: 14, lineHeight: 18 },
  bar: { flexDirection: 'row', padding: 4, borderRadius: radius.pill, borderWidth: 1 },
  segment: { flex: 1, minHeight: minTouch - 8, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8, borderRadius: radius.pill },
  outlined: { minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 20, borderRadius: radius.pill, borderWidth: 1.5 },
  box: { alignItems: 'center', gap: 10, paddingHorizontal: 24, paddingVertical: 40 },
  title: { textAlign: 'center', fontFamily: F.display, fontSize: 20, lineHeight: 25 },
  body: { textAlign: 'center', fontFamily: F.medium, fontSize: 15, lineHeight: 21 },
  list: { gap: 12 },
});
