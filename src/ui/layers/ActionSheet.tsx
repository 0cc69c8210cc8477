/*
 * Draws a sheet anchored to the bottom edge with a title, an optional message, grouped choices and
 * a Cancel button. It keeps no open flag of its own: `progress` comes from the parent and goes
 * with the measured height into `useSheetDrag`, whose `sliding` style places the sheet. A tap only
 * reports outwards, through `onPick` or `onCancel`. The two local states measure the list and
 * decide who gets a moving finger, the list or the sheet.
 */
import { useState } from 'react';
import { Pressable, Text, View, useWindowDimensions } from 'react-native';
import { GestureDetector, ScrollView } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { PressScale } from '../touch/PressScale';
import { pressHaptic } from '../touch/haptic';
import { SheetGrabber } from './SheetGrabber';
import type { ActionsData, SheetOption } from './sheetQueue';
import { makeStyles, useColors } from '../theme';
import { F } from '../tokens';
import { useSheetDrag } from './useSheetDrag';

interface ActionSheetProps {
  data: ActionsData;
  /** 0 closed to 1 open. */
  progress: SharedValue<number>;
  /**
   * Gets the very object from `data.options`, not an index, so the grouping below doesn't matter
   * to the caller.
   */
  onPick: (option: SheetOption) => void;
  onCancel: () => void;
}

/** Choices that slide up from the bottom; a drag down closes them. */
export function ActionSheet({ data: { title, message, options }, progress, onPick, onCancel }: ActionSheetProps) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  // The true height is known only after the first layout. Until then the window's height stands
  // in, which is never less than the sheet's `maxHeight`; `onLayout` then overwrites it without a
  // render.
  const height = useSharedValue(window.height);
  const { drag, sliding } = useSheetDrag(progress, height, onCancel);

  // While the choices need to scroll, the finger on them scrolls, and the rest of the sheet drags.
  const [room, setRoom] = useState(0);
  // Both measures start at 0, so scrolling is off until layout has reported. The extra 1 absorbs
  // fractional sizes: content 400.5 in a room of 400 stays still, content 460 scrolls.
  const [content, setContent] = useState(0);
  // Destructive choices move to a box of their own at the end, and each box keeps the given order:
  // Edit, Delete (destructive), Share becomes [Edit, Share] and [Delete]. An empty group is
  // skipped when drawing, so it leaves neither a box nor a gap.
  const groups = [options.filter(({ destructive }) => !destructive), options.filter(({ destructive }) => destructive)];

  // With a window of 800 and a top inset of 50 the sheet may grow to 726. Beyond that only the
  // list gives way, since it alone has `flexShrink`; title and Cancel keep their size.
  return (
    <GestureDetector gesture={drag}>
      <Animated.View
        accessibilityViewIsModal
        onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
        style={[styles.sheet, { maxHeight: window.height - insets.top - 24, paddingBottom: insets.bottom + 16 }, sliding]}
      >
        <SheetGrabber />
        <Text accessibilityRole="header" accessibilityLiveRegion="polite" style={styles.title}>
          {title}
        </Text>
        {message ? <Text style={styles.message}>{message}</Text> : null}
        <ScrollView
          scrollEnabled={content > room + 1}
          onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
          onContentSizeChange={(_, contentHeight) => setContent(contentHeight)}
          style={styles.choices}
          contentContainerStyle={styles.groups}
        >
          {groups.map(
            (group, which) =>
              group.length > 0 && (
                <View key={which} style={styles.group}>
                  {group.map((option, place) => (
                    <Row key={place} option={option} first={place === 0} onPress={() => onPick(option)} />
                  ))}
                </View>
              ),
          )}
        </ScrollView>
        <PressScale onPress={onCancel} style={styles.cancel}>
          <Text style={styles.cancelLabel}>Cancel</Text>
        </PressScale>
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * One choice within a group. `first` counts per group, so the divider appears only between
 * neighbours: three rows show two lines, a single row none.
 */
function Row({ option, first, onPress }: { option: SheetOption; first: boolean; onPress: () => void }) {
  const styles = useStyles();
  const { text, onDangerSoft } = useColors();
  // Set inline on both icon and label, because the shared `label` style carries no colour.
  const ink = option.destructive ? onDangerSoft : text;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => pressHaptic(onPress, option.destructive ? 'thud' : 'tap')}
      style={({ pressed }) => [styles.row, !first && styles.divided, pressed && styles.pressed]}
    >
      {option.icon && <Icon name={option.icon} size={22} color={ink} />}
      <Text style={[styles.label, { color: ink }]}>{option.label}</Text>
    </Pressable>
  );
}

/**
 * `sheet` has no top, so its height follows its content up to the limit given inline. `overflow:
 * 'hidden'` on `group` cuts the pressed background of the outer rows to the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    paddingHorizontal: 16,
    borderTopLeftRadius: 26,
    borderTopRightRadius: 26,
    backgroundColor: c.elevated,
  },
  title: { marginTop: 4, fontFamily: F.display, fontSize: 20, textAlign: 'center', color: c.text },
  message: { marginTop: 4, fontFamily: F.bold, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textMuted },
  choices: { flexGrow: 0, flexShrink: 1, marginTop: 14, borderRadius: 18 },
  groups: { gap: 10 },
  group: { overflow: 'hidden', borderRadius: 18, backgroundColor: c.surface2 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 18,
    paddingVertical: 10,
  },
  divided: { borderTopWidth: 1, borderTopColor: c.border },
  pressed: { backgroundColor: c.pressed },
  label: { flex: 1, fontFamily: F.heavy, fontSize: 17 },
  cancel: {
    minHeight: 56,
    marginTop: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: c.surface2,
  },
  cancelLabel: { fontFamily: F.black, fontSize: 17, color: c.textMuted },
}));
