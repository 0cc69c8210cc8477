/*
 * Draws a sideways scrolling row of tabs with a bar under the current one, and a gradient at
 * whichever end hides more tabs. Tabs report their places as they are laid out; once all current
 * tabs are known, the places go into a shared value, from which the bar follows `pos` without a
 * React render. The same places tell where to scroll when another tab is chosen. Scroll offset,
 * visible width and content width come from separate events and meet in one ref, which decides the
 * gradients.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, Pressable, ScrollView, Text, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { useRailGesture } from '@/ui/HRail';
import { makeStyles, makeThemed } from '@/ui/theme';
import { F } from '@/ui/tokens';

/** The height of the row, hairline included. */
export const TABS_H = 48;

export interface FeedTab {
  key: string;
  label: string;
}

interface FeedTabsProps {
  tabs: readonly FeedTab[];
  index: number;
  /** Between two tabs while a finger swipes. */
  pos: SharedValue<number>;
  onSelect: (index: number) => void;
}

interface Span {
  x: number;
  w: number;
}

/**
 * The underline is laid out at this width and then scaled, so it can stretch by a transform,
 * without a new layout.
 */
const BAR = 100;
const LEAD = 60;
const FADE_FROM = 4;

/**
 * Appending `00` gives the same colour at zero alpha, which needs `surface` to be a six-digit hex
 * text.
 */
const useFades = makeThemed((c) => ({ left: [c.surface, `${c.surface}00`] as const, right: [`${c.surface}00`, c.surface] as const }));
const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };

type Row = ComponentRef<typeof ScrollView> | null;
/**
 * A tab at 200 scrolls the row to 140, so what lies just before it stays in sight; one at 30 gives
 * 0 rather than -30.
 */
const reveal = (row: Row, x: number, animated: boolean) => row?.scrollTo({ x: Math.max(0, x - LEAD), animated });

/** The row of feeds with an underline that slides and stretches between them. */
export function FeedTabs({ tabs, index, pos, onSelect }: FeedTabsProps) {
  const styles = useStyles();
  const fades = useFades();
  const calm = useCalm();
  const row = useRef<Row>(null);
  // Kept by key, not by index, so a known tab keeps its place when the list around it changes.
  const spans = useRef(new Map<string, Span>());
  const layouts = useSharedValue<Span[]>([]);
  const room = useRef({ x: 0, view: 0, content: 0 });
  const [faded, setFaded] = useState({ left: false, right: false });
  const chosen = tabs[index]?.key ?? '';

  const measured = (key: string, { nativeEvent: { layout } }: LayoutChangeEvent) => {
    spans.current.set(key, { x: layout.x, w: layout.width });
    // Tabs without a place yet drop out here. A partial list would shift the indexes and put the
    // underline beneath the wrong tab, so it is held back until the lengths agree.
    const known = tabs.flatMap((tab) => spans.current.get(tab.key) ?? []);
    if (known.length === tabs.length) layouts.set(known);
    // The effect below finds no place for a tab that hasn't been laid out, so such a tab is
    // brought into view from here, without animation.
    if (key === chosen) reveal(row.current, layout.x, false);
  };
  useEffect(() => {
    const span = spans.current.get(chosen);
    if (span) reveal(row.current, span.x, !calm);
  }, [chosen, calm]);

  const moved = (change: Partial<typeof room.current>) => {
    // Each event passes only the part that it knows; the merge changes the ref itself and returns
    // all three.
    const { x, view, content } = Object.assign(room.current, change);
    const left = x > FADE_FROM;
    // Until the view is measured its width is 0, and all the content would count as hidden. With
    // content 600 and view 360, the right fade shows at offset 235 (5 left) and goes at 236 (4
    // left).
    const right = view > 0 && content - view - x > FADE_FROM;
    // Handing back the same object lets React skip the render, which matters as this runs
    // throughout a scroll.
    setFaded((was) => (was.left === left && was.right === right ? was : { left, right }));
  };

  const underline = useAnimatedStyle(() => {
    const all = layouts.get();
    if (all.length === 0) return { opacity: 0 };
    // Kept within the list, since both lookups below rely on an existing index.
    const p = Math.min(all.length - 1, Math.max(0, pos.get()));
    const a = all[Math.floor(p)]!;
    const b = all[Math.ceil(p)]!;
    // At 1.25, between a tab at 100 that is 80 wide and one at 180 that is 120 wide, this is 0.25:
    // the width becomes 90 and the left edge 120. On a whole number both tabs are the same one.
    const f = p - Math.floor(p);
    const w = a.w + (b.w - a.w) * f;
    const left = a.x + (b.x - a.x) * f;
    // Scaling works from the bar's centre, so the shift puts that centre on the tab's centre. With
    // left 120 and width 90 it moves by 115 and scales to 0.54, which shows 54 of the tab's 90.
    return { opacity: 1, transform: [{ translateX: left + w / 2 - BAR / 2 }, { scaleX: (0.6 * w) / BAR }] };
  });

  return (
    <View style={styles.frame}>
      <GestureDetector gesture={useRailGesture()}>
        <ScrollView
          ref={row}
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={64}
          onScroll={({ nativeEvent: { contentOffset } }) => moved({ x: contentOffset.x })}
          onLayout={({ nativeEvent: { layout } }) => moved({ view: layout.width })}
          onContentSizeChange={(content) => moved({ content })}
          contentContainerStyle={styles.row}
          role="tablist"
        >
          {tabs.map(({ key, label }, i) => (
            <Pressable
              key={key}
              role="tab"
              aria-selected={i === index}
              onLayout={(event) => measured(key, event)}
              onPress={() => {
                haptic.tick();
                onSelect(i);
              }}
              style={styles.tab}
            >
              <Text {...dense} numberOfLines={1} style={[styles.label, i === index && styles.chosen]}>
                {label}
              </Text>
            </Pressable>
          ))}
          <Animated.View style={[styles.underline, underline]} />
        </ScrollView>
      </GestureDetector>
      {faded.left && <LinearGradient colors={fades.left} start={LEFT} end={RIGHT} style={[styles.fade, { left: 0 }]} />}
      {faded.right && <LinearGradient colors={fades.right} start={LEFT} end={RIGHT} style={[styles.fade, { right: 0 }]} />}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  frame: { height: TABS_H, backgroundColor: c.surface, borderBottomWidth: 1, borderBottomColor: c.divider },
  row: { paddingHorizontal: 5 },
  tab: { height: TABS_H - 1, paddingHorizontal: 11, justifyContent: 'center' },
  label: { fontFamily: F.semi, fontSize: 16, color: c.textMuted },
  chosen: { fontFamily: F.heavy, color: c.text },
  underline: { position: 'absolute', left: 0, bottom: 0, width: BAR, height: 4, borderRadius: 2, backgroundColor: c.primary },
  fade: { position: 'absolute', top: 0, bottom: 1, width: 32, pointerEvents: 'none' },
}));
