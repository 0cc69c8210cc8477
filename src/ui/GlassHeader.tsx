/*
 * Draws a floating header from two pieces of glass, a round back button and a wide bar for the
 * title, with a gradient veil behind them. The safe-area inset and the sizes below place all of
 * it, and `useHeaderSpace` adds up the same numbers, so content that starts at that height begins
 * clear of the bar. The tone is settled once per render and then decides the glass, the fill, the
 * text colour and the heart, so that they can't disagree.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Pressable, Text, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconChevronLeft } from '@/art/glyphs';
import { Glass } from './Glass';
import { useCalm } from './calm';
import { fitOne } from './fitText';
import { goBack } from './goBack';
import { headerHeart } from './headerHeart';
import { haptic } from './touch/haptic';
import { scrimStops } from './scrimStops';
import { makeStyles, useTheme } from './theme';
import { F, tabBar } from './tokens';

/**
 * Also the width of the back button, and half of it is the corner radius of both pieces: 54 gives
 * 27, so the button is a circle and the bar has round ends.
 */
const HEIGHT = 54;
const MARGIN_TOP = 8;
/**
 * Counts only in `useHeaderSpace`. With an inset of 47 the content starts at 47 + 8 + 54 + 12 =
 * 121.
 */
const SPACE_BELOW = 12;
/** A title of more letters is written smaller: a browser doesn't shrink it. */
const LONG = 19;

/** Where the content of a screen starts that scrolls beneath a glass header. */
export const useHeaderSpace = (): number => useSafeAreaInsets().top + MARGIN_TOP + HEIGHT + SPACE_BELOW;

export interface GlassHeaderProps {
  title: string;
  subtitle?: string;
  /**
   * Stands at the end of the bar. Whether it is there also decides how far the heart is pulled
   * towards the edge.
   */
  right?: ReactNode;
  /** For game screens that are dark in every scheme. */
  tone?: 'dark';
  onBack?: () => void;
  /** Colour that hides what scrolls under the status bar. */
  scrim?: string | false;
  /** The game of the heart, when it isn't that of the route; false for no heart. */
  fav?: string | false;
}

const back = () => goBack('/');

/** Floats over a screen's scrolling content. */
export function GlassHeader({ title, subtitle, right, tone, onBack = back, scrim, fav }: GlassHeaderProps) {
  const styles = useStyles();
  const { colors, isDark } = useTheme();
  const { top } = useSafeAreaInsets();
  const calm = useCalm();
  // Read at render, not at import, and it may be empty: then the bar simply has no heart.
  const { Heart } = headerHeart;
  const always = tone === 'dark';
  const glass = always || isDark ? 'dark' : 'light';
  // The scheme's text colour is made for the scheme's own background, so a header that stays dark
  // in a light scheme takes white instead.
  const color = always ? colors.white : colors.text;
  // As dense as the tab bar: the title must be readable over whatever words pass beneath it.
  const fill = { backgroundColor: tabBar[glass].fill };
  // `??` replaces only a missing scrim. A false one passes through and switches the veil off
  // below, which `||` would turn back into the default colour.
  const veil = scrim ?? (always ? '#0E1A1F' : colors.bg);
  // The veil ends halfway down the bar, so its lower edge is hidden behind the glass. With an
  // inset of 47 it is 47 + 8 + 27 = 82 high, and its middle stop lies at 47 / 82, about 0.57, just
  // where the status bar ends. Without an inset that stop would be 0 and fall on the first one;
  // the clamp holds it at 0.05.
  const veilHeight = top + MARGIN_TOP + HEIGHT / 2;

  return (
    <>
      {veil !== false && (
        <LinearGradient
          colors={scrimStops(veil)}
          locations={[0, Math.min(0.9, Math.max(0.05, top / veilHeight)), 1]}
          style={[styles.veil, { height: veilHeight }]}
        />
      )}
      <View style={[styles.holder, { top: top + MARGIN_TOP }]}>
        <Animated.View entering={calm ? FadeIn : FadeInDown} style={styles.row}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Back"
            hitSlop={8}
            onPress={() => {
              // The tap is felt before `onBack` runs, as that may take this screen away.
              haptic.tap();
              onBack();
            }}
          >
            <Glass tone={glass} preset="compactControl" radius={HEIGHT / 2} interactive style={[styles.back, fill]}>
              <IconChevronLeft size={22} color={color} />
            </Glass>
          </Pressable>
          <Glass tone={glass} preset="navigationBar" radius={HEIGHT / 2} style={[styles.bar, fill]}>
            <View style={styles.words}>
              <Text {...fitOne(0.7)} accessibilityRole="header" style={[styles.title, title.length > LONG && styles.long, { color }]}>
                {title}
              </Text>
              {subtitle ? (
                <Text {...fitOne(0.7)} style={[styles.subtitle, always && styles.subtitleOnDark]}>
                  {subtitle}
                </Text>
              ) : null}
            </View>
            {fav !== false && Heart && (
              <Heart
                gameKey={fav}
                tone={glass === 'dark' ? 'glassDark' : 'glass'}
                style={right ? styles.heartInside : styles.heartAtEnd}
              />
            )}
            {right ? <View style={styles.right}>{right}</View> : null}
          </Glass>
        </Animated.View>
      </View>
    </>
  );
}

const useStyles = makeStyles((c) => {
  // Shared by the button and the bar, so that both float at the same height above the page.
  const floating: ViewStyle = {
    height: HEIGHT,
    shadowColor: '#000',
    shadowOpacity: 0.1,
    shadowRadius: 12,
    shadowOffset: { width: 0, height: 6 },
    elevation: 5,
  };
  // The holder lies one layer above the veil. Its `box-none` lets touches in the gaps reach the
  // content beneath while the button and the bar still take theirs; the veil takes none at all.
  // `minWidth: 0` lets a long title shrink instead of pushing the heart and the right side out of
  // the bar.
  return {
    veil: { position: 'absolute', top: 0, right: 0, left: 0, zIndex: 9, pointerEvents: 'none' },
    holder: { position: 'absolute', right: 12, left: 12, zIndex: 10, pointerEvents: 'box-none' },
    row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    back: { ...floating, width: HEIGHT, alignItems: 'center', justifyContent: 'center' },
    bar: { ...floating, flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
    words: { flex: 1, minWidth: 0 },
    title: { fontFamily: F.display, fontSize: 20, letterSpacing: -0.4 },
    long: { fontSize: 15.5 },
    subtitle: { marginTop: -1, fontFamily: F.semi, fontSize: 13, color: c.textMuted },
    subtitleOnDark: { color: 'rgba(255,255,255,0.7)' },
    heartInside: { marginRight: -2 },
    heartAtEnd: { marginRight: -8 },
    right: { flexShrink: 0, flexDirection: 'row', alignItems: 'center', gap: 8 },
  };
});
