/*
 * Lays out a single line of a card: an icon tile, words that take the free width, and a pill
 * button when there is an action. It keeps no state, and the props that are present decide what
 * shows.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { dense, fitLines } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { F, radius } from '@/ui/tokens';
import { useM } from '../kit/planPalette';

interface RowProps {
  icon: IconName;
  title: string;
  /**
   * Null or undefined leaves the title on its own.
   */
  sub?: string | null;
  /**
   * The label is both the visible text and the name screen readers get.
   */
  action?: { label: string; onPress: () => void };
  /** In place of the line under the title. */
  children?: ReactNode;
}

/** One fact about a plan, and what can be done with it. */
export function Row({ icon, title, sub, action, children }: RowProps) {
  // `children` replace `sub` only when truthy. The people row passes `false` for a plan without a
  // capacity, and so falls back to its 'Open entry' line.
  const m = useM();
  return (
    <View style={styles.row}>
      <View style={[styles.tile, { backgroundColor: m.surface2 }]}>
        <Icon name={icon} size={18} color={m.accentText} />
      </View>
      <View style={styles.words}>
        <Text {...fitLines(3)} style={[styles.title, { color: m.text }]}>
          {title}
        </Text>
        {children ||
          (sub && (
            <Text numberOfLines={3} style={[styles.sub, { color: m.sub }]}>
              {sub}
            </Text>
          ))}
      </View>
      {action && (
        <Pressable
          role="button"
          aria-label={action.label}
          hitSlop={6}
          onPress={() => {
            // Comes first, so the finger feels the tap before the action starts.
            haptic.tap();
            action.onPress();
          }}
          style={[styles.pill, { borderColor: m.line }]}
        >
          <Text {...dense} style={[styles.label, { color: m.accentText }]}>
            {action.label}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * `flex: 1` on `words` pushes the pill to the far end. The pill is at least 36 high, and the
 * button's `hitSlop` of 6 on each side makes that 48 to touch.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  words: { flex: 1, gap: 2 },
  title: { fontFamily: F.bold, fontSize: 15.5, lineHeight: 20 },
  sub: { fontFamily: F.medium, fontSize: 13.5, lineHeight: 18 },
  pill: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 14, borderRadius: radius.pill, borderWidth: 1.5 },
  label: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 18 },
});
