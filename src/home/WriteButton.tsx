import { useWindowDimensions } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useDerivedValue, withSpring } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { useDockSpace } from '@/nav/dockSpace';
import { pushOnce } from '@/nav/pushOnce';
import { useTabBarSpace } from '@/nav/useTabBarSpace';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';

const AWAY = 220;
const SIZE = 58;
const GAP = 8;
/** The feeds' tabs above the posts, and the head of the first post with its menu. */
const TABS = 56;
const POST_HEAD = 64;
const SPRING = { damping: 20, stiffness: 200, mass: 1 };

interface WriteButtonProps {
  shown: SharedValue<number>;
  /** How far the page has scrolled, and where its posts begin. */
  y: SharedValue<number>;
  postsY: SharedValue<number>;
}

/** Floats over the feed, and out of the way of who reads on. */
export function WriteButton({ shown, y, postsY }: WriteButtonProps) {
  const styles = useStyles();
  const { onPrimary } = useColors();
  const bottom = useTabBarSpace(14);
  const { height } = useWindowDimensions();
  const card = useDockSpace((space) => space.card);
  const overCard = card > 0 ? card + GAP - bottom : 0;
  const foot = height - bottom - overCard;
  /** While the page rests at its top, tabs and menu stay free. */
  const lift = useDerivedValue(() => {
    const tabsAt = postsY.get() - TABS;
    const covers = y.get() <= 0 && foot > tabsAt && foot - SIZE < postsY.get() + POST_HEAD;
    return withSpring(overCard + (covers ? foot - tabsAt + GAP : 0), SPRING);
  });
  const floating = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: (1 - shown.get()) * AWAY - lift.get() }],
  }));
  return (
    <Animated.View style={[styles.place, { bottom }, floating]}>
      <PressScale aria-label="Write a post" onPress={() => pushOnce('/compose')} style={styles.button}>
        <Icon name="feather" size={26} color={onPrimary} weight="bold" />
      </PressScale>
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  place: { position: 'absolute', right: 16 },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.primary,
    boxShadow: '0 6px 14px rgba(0,0,0,0.24)',
  },
}));
