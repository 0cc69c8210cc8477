/*
 * Draws the header that floats over the Buzz pages: a title block with two buttons, then the
 * search box and the segments. Two animated styles read the same `collapse` value. One lifts the
 * whole header, while the other fades and shrinks just the title block, so that search and
 * segments are what remains in view. The header doesn't work out its own limits: it reports its
 * layout upwards, and the parent turns that into the pages' spacer and into `dist`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { type LayoutChangeEvent, Pressable, Text, View } from 'react-native';
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BuzzIcon } from '@/art/BuzzIcon';
import { IconFlame, IconPlus, IconSearch } from '@/art/glyphs';
import { Mascot } from '@/art/mascot/Mascot';
import { collapseProgress } from '@/nav/pagerMaths';
import { pushOnce } from '@/nav/pushOnce';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useTheme } from '@/ui/theme';
import { F, radius, slopFor, typo } from '@/ui/tokens';
import { useBoardInk } from '../board/useBoardInk';
import { useBuzzWarm } from '../buzzWarm';
import { SegmentBar } from './SegmentBar';

/**
 * Keyed by the scheme that `useTheme` returns, so a further scheme needs an entry here. The three
 * stops run from the top left corner to the bottom right.
 */
const GRADIENT = {
  light: ['#FFFFFF', '#FFF8EF', '#FFF1E0'],
  night: ['#120A06', '#1E0E06', '#2A1308'],
  dark: ['#1A0E08', '#2B1408', '#3A1A0A'],
} as const;
/**
 * Used for the pills' minimum height and for their hit slop, so that the touch area follows when
 * the height changes.
 */
const PILL_H = 40;
/** So much larger the words still fit beside the mascot on a narrow phone. */
const WORDS_MAX_SCALE = 1.15;

interface BuzzHeaderProps {
  /**
   * This, `pos` and `onSelect` are merely handed on to the segment bar.
   */
  index: number;
  pos: SharedValue<number>;
  onSelect: (index: number) => void;
  /** How far the header is pushed up, and the most that it can be. */
  collapse: SharedValue<number>;
  /**
   * Stays 0 until the search box has been laid out, because the parent computes it from
   * `onSearchLayout`.
   */
  dist: SharedValue<number>;
  /** Scrolls the page below. */
  drag: PanGesture;
  /**
   * The height reported includes the status bar's inset, which is part of the top padding. The
   * parent uses it as the room to leave above the rows of each page.
   */
  onLayout: (event: LayoutChangeEvent) => void;
  /**
   * The `y` in this event is relative to the box's parent. It equals the distance from the top of
   * the screen area only while the box is a direct child of the header, which starts at 0.
   * Wrapping the box in another view would change what the parent computes as `dist`.
   */
  onSearchLayout: (event: LayoutChangeEvent) => void;
}

/** Lies over the pages and gives way as they scroll, down to the search and the segments. */
export const BuzzHeader = memo(function BuzzHeader({ index, pos, onSelect, collapse, dist, drag, onLayout, onSearchLayout }: BuzzHeaderProps) {
  const styles = useStyles();
  const { scheme, colors } = useTheme();
  const warm = useBuzzWarm();
  const { ink, fill } = useBoardInk();
  // The header begins behind the status bar so that its gradient fills that strip too. The inset
  // goes into the padding: with 47, the content starts at 57.
  const { top } = useSafeAreaInsets();

  // Negative because `translateY` grows downwards: a collapse of 120 lifts the header by 120. A
  // transform leaves the layout as it is, so scrolling doesn't set off `onLayout` and the pages'
  // spacer holds still.
  const raised = useAnimatedStyle(() => ({ transform: [{ translateY: -collapse.get() }] }));
  const leaving = useAnimatedStyle(() => {
    const t = collapseProgress(collapse.get(), dist.get());
    // With t at 0.5 and a `dist` of 120 the block has an opacity of 0.2, a shift of 21 points down
    // and a scale of 0.94. The shift works against the header's own lift, so the block rises more
    // slowly than the search box. Opacity reaches 0 at t = 0.625, well before the end, and
    // `Math.max` keeps it from going below.
    return { opacity: Math.max(0, 1 - 1.6 * t), transform: [{ translateY: t * dist.get() * 0.35 }, { scale: 1 - 0.12 * t }] };
  });

  // The detector surrounds the whole header because the header covers the top of the pages: a drag
  // that begins on it wouldn't reach the list underneath by itself.
  return (
    <GestureDetector gesture={drag}>
      <Animated.View onLayout={onLayout} style={[styles.header, { paddingTop: top + 10 }, raised]}>
        <LinearGradient colors={GRADIENT[scheme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.back} />
        <Animated.View renderToHardwareTextureAndroid style={leaving}>
          <View style={styles.row}>
            <View style={styles.kicker}>
              <IconFlame size={15} color={ink} />
              <Text {...dense} style={[styles.overline, { color: ink }]}>
                BUZZ
              </Text>
            </View>
            <PressScale
              role="button"
              aria-label="Colleges"
              accessibilityHint="Find your college page"
              hitSlop={slopFor(PILL_H)}
              onPress={() => pushOnce('/buzz/colleges')}
              style={[styles.pill, { backgroundColor: warm.softOnBg }]}
            >
              <BuzzIcon name="cat-campus" size={16} color={colors.text} ink={warm.softOnBg} />
              <Text {...dense} style={styles.pillText}>
                Colleges
              </Text>
            </PressScale>
            <PressScale
              role="button"
              aria-label="Create a Buzz topic"
              accessibilityHint="Add a topic, movie, food or place for people to talk about"
              hitSlop={slopFor(PILL_H)}
              onPress={() => pushOnce('/buzz-create?from=tab')}
              style={[styles.pill, { backgroundColor: fill }]}
            >
              <IconPlus size={15} color={colors.white} />
              <Text {...dense} style={[styles.pillText, { color: colors.white }]}>
                Create
              </Text>
            </PressScale>
          </View>
          <View style={styles.row}>
            <View style={styles.words}>
              <Text role="heading" {...fitOne(0.8, WORDS_MAX_SCALE)} style={styles.title}>
                What&apos;s <Text style={{ color: ink }}>buzzing?</Text>
              </Text>
              <Text {...fitOne(0.8, WORDS_MAX_SCALE)} style={styles.sub}>
                People. Topics. Roasts. In real time.
              </Text>
            </View>
            <Mascot rasa="attitude" size={58} still />
          </View>
        </Animated.View>
        <Pressable
          accessibilityRole="search"
          aria-label="Search people, Buzz, hashtags and posts"
          onLayout={onSearchLayout}
          onPress={() => pushOnce('/search')}
          style={({ pressed }) => [styles.search, pressed && { backgroundColor: colors.pressed }]}
        >
          <IconSearch size={18} color={colors.textMuted} />
          <Text numberOfLines={1} style={styles.placeholder}>
            Search Biryani, Jailer, @friends, #chai…
          </Text>
        </Pressable>
        <SegmentBar index={index} pos={pos} onSelect={onSelect} />
      </Animated.View>
    </GestureDetector>
  );
});

/**
 * `header` has no background of its own. The colour comes from `back`, a layer stretched behind
 * the content, so the pages show through outside its rounded lower corners. Only the light scheme
 * draws a border along that edge. `title` and `sub` sit in `words`, which takes the width that the
 * mascot leaves.
 */
const useStyles = makeStyles((c, scheme) => ({
  header: { position: 'absolute', top: 0, right: 0, left: 0, gap: 10, paddingHorizontal: 16, paddingBottom: 12 },
  back: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    borderBottomLeftRadius: 30,
    borderBottomRightRadius: 30,
    borderBottomWidth: scheme === 'light' ? 1 : 0,
    borderColor: c.border,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  kicker: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  overline: { ...typo.overline, fontSize: 13, lineHeight: 17 },
  pill: { minHeight: PILL_H, flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 13, borderRadius: radius.pill },
  pillText: { fontFamily: F.heavy, fontSize: 14, color: c.text },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.display, fontSize: 29, lineHeight: 36, letterSpacing: -0.8, color: c.text },
  sub: { ...typo.caption, fontSize: 14, lineHeight: 19, color: c.textMuted },
  search: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  placeholder: { flex: 1, fontFamily: F.semi, fontSize: 15, color: c.placeholder },
}));
