/*
 * Draws the large card that leads to `/radar`. The loaded suggestions go through `matchHeroOf`,
 * which decides the words and the accent colour; the component adds only layout and motion. Two
 * looping shared values move the picture and a band of light through animated styles, so the
 * motion needs no React render. The card is always drawn, also before an answer has come.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Text, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, FadeInUp, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useLoad } from '@/core/cache/useLoad';
import { Api } from '@/core/rest/Api';
import { useNewDay } from '@/games/puzzles/useNewDay';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { dense, fitLines, fitOne, NARROW_WIDTH } from '@/ui/fitText';
import { makeStyles, makeThemed, useColors } from '@/ui/theme';
import { TiltPress } from '@/ui/touch/TiltPress';
import { home, radius, typo } from '@/ui/tokens';
import { useLoop } from '@/ui/useLoop';
import { MATCH_TEASER, matchHeroOf } from './shelfText';

const ART = require('../../../assets/art/roast-match.webp');
/**
 * Height by width of the picture. A width of 109 gives a height of 58 after rounding.
 */
const ART_RATIO = 77 / 144;

const GLOW = { duration: 1300 };
const SWEEP = { duration: 2400, easing: Easing.inOut(Easing.quad) };
/**
 * Both ends are measured from the card's left edge. The band is 60 wide, so at -260 it is wholly
 * outside, and the card's `overflow: 'hidden'` cuts it off there.
 */
const SHEEN_FROM = -260;
const SHEEN_TO = 420;

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };
const useGround = makeThemed((_, scheme) => home[scheme].matchBg);

/** The door to Roast Match, with today's best match on it. */
export function RadarHero() {
  const styles = useStyles();
  const ground = useGround();
  const calm = useCalm();
  const colors = useColors();
  const { width } = useWindowDimensions();
  const { data, silent } = useLoad('suggestions:d10', Api.suggestions);
  // A card left open past midnight would go on showing yesterday's suggestions, so a new day loads
  // them again.
  useNewDay(() => void silent());
  // An empty list gives the teaser, so the card has words while loading and after a failure, and
  // the shelves below don't jump.
  const hero = matchHeroOf(data?.suggestions ?? []);
  const { kicker, title, line, call, accent } = hero;
  // The teaser and the daily card have no accent and fall back to the primary colour. The border
  // appends `55` as an alpha to this value, so it has to be a six-digit hex colour.
  const fill = accent ?? colors.primary;
  // 28% of the window, at most 132 and at least 92, or 76 on narrow windows. A width of 390 gives
  // 109; a width of 500 would give 140 and is held at 132.
  const artWidth = Math.round(Math.max(width < NARROW_WIDTH ? 76 : 92, Math.min(132, 0.28 * width)));

  const glow = useSharedValue(0);
  const sweep = useSharedValue(0);
  useLoop(() => {
    // `-1` repeats without end. The glow runs back and forth because of the final `true`; the
    // sweep has none and starts again from the left each time.
    glow.set(withRepeat(withTiming(1, GLOW), -1, true));
    sweep.set(withRepeat(withTiming(1, SWEEP), -1));
  }, [glow, sweep]);
  // As the glow goes from 0 to 1, the picture rises by 4 and turns from -1.5 to 1.5 degrees.
  // Halfway it stands straight, 2 above its place.
  const floating = useAnimatedStyle(() => ({
    transform: [{ translateY: -4 * glow.get() }, { rotate: `${(glow.get() - 0.5) * 3}deg` }],
  }));
  // Halfway through a sweep the offset is -260 + 680 * 0.5 = 80.
  const sweeping = useAnimatedStyle(() => ({
    transform: [{ translateX: SHEEN_FROM + (SHEEN_TO - SHEEN_FROM) * sweep.get() }, { rotate: '18deg' }],
  }));

  return (
    <Animated.View entering={calm ? undefined : FadeInUp.delay(60)} style={styles.place}>
      <TiltPress radius={radius.xl} accessibilityLabel="Open Roast Match" onPress={() => pushOnce('/radar')}>
        <LinearGradient colors={ground} start={START} end={END} style={[styles.card, { borderColor: `${fill}55` }]}>
          <View style={styles.words}>
            <Text {...fitOne(0.7)} style={[styles.kicker, { color: accent ?? colors.onPrimarySoft }]}>
              {kicker}
            </Text>
            <Text {...fitLines(2)} style={styles.title}>
              {title}
            </Text>
            <Text {...(hero === MATCH_TEASER ? dense : fitLines(2, 1))} style={styles.line}>
              {line}
            </Text>
            <View style={[styles.call, { backgroundColor: fill }]}>
              <Text {...fitOne()} style={styles.callText}>
                {call}
              </Text>
            </View>
          </View>
          <View style={styles.scene} {...HIDDEN_ART}>
            <View style={[styles.halo, { backgroundColor: fill }]} />
            <Animated.View style={floating}>
              <Image source={ART} style={{ width: artWidth, height: Math.round(artWidth * ART_RATIO) }} />
            </Animated.View>
          </View>
          <Animated.View style={[styles.sheen, sweeping]} />
        </LinearGradient>
      </TiltPress>
    </Animated.View>
  );
}

/**
 * The halo is a circle of 110 flattened by `scaleY` into an ellipse 74 high. The sheen reaches 40
 * past the card at top and bottom, so that its tilted ends stay out of sight, and it takes no
 * touches.
 */
const useStyles = makeStyles((c, scheme) => ({
  place: { paddingHorizontal: 16, marginBottom: 24 },
  card: {
    minHeight: 150,
    padding: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderWidth: 1.5,
    borderRadius: radius.xl,
    overflow: 'hidden',
  },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
  kicker: typo.overline,
  title: { ...typo.title3, color: c.text, marginTop: 4 },
  line: { ...typo.caption, color: c.textMuted, marginTop: 2 },
  call: { marginTop: 12, maxWidth: '100%', minHeight: 36, paddingHorizontal: 14, justifyContent: 'center', borderRadius: radius.pill },
  callText: { ...typo.captionStrong, color: c.ink },
  scene: { alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute', width: 110, height: 110, borderRadius: 55, opacity: 0.16, transform: [{ scaleY: 74 / 110 }] },
  sheen: {
    position: 'absolute',
    left: 0,
    top: -40,
    bottom: -40,
    width: 60,
    pointerEvents: 'none',
    backgroundColor: scheme === 'night' ? 'rgba(255,255,255,0.10)' : 'rgba(255,255,255,0.22)',
  },
}));
