/*
 * Draws the heart that pins a game to Home or takes it off again. The game comes from a key, a
 * link or the open screen, looked up in the catalogue; whether it is pinned comes from the
 * favourites' store. A press only tells the store, and the new state comes back through
 * `useIsFavourite`, which recolours the heart and sets off its little jump.
 */
import { useGlobalSearchParams, usePathname } from 'expo-router';
import { useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { useCalm } from '@/ui/calm';
import { useColors } from '@/ui/theme';
import { C } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { catalogGame, catalogGameForHref } from '../catalogueIndex';
import { favouriteKeyForRoute } from './favouriteKeyForRoute';
import { toggleFavouriteGame, useIsFavourite } from './favouritesStore';

interface FavouriteHeartProps {
  /** Without it the game of `href`, or else that of the screen. */
  gameKey?: string;
  /**
   * Read only if there is no `gameKey`.
   */
  href?: string;
  /**
   * Spoken by screen readers and passed on with the toggle, in place of the catalogue's name.
   */
  name?: string;
  tone?: 'glass' | 'glassDark' | 'light' | 'dark';
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * The first source that is given decides alone: a key that the catalogue doesn't know gives null,
 * and neither link nor screen is tried after it.
 */
function useGame({ gameKey, href }: FavouriteHeartProps) {
  const path = usePathname();
  const params = useGlobalSearchParams();
  if (gameKey) return catalogGame(gameKey);
  return href ? catalogGameForHref(href) : catalogGame(favouriteKeyForRoute(path, params));
}

/** Pins a game to Home. */
export function FavouriteHeart(props: FavouriteHeartProps) {
  const { tone = 'glass', size = 22, style } = props;
  const game = useGame(props);
  const pinned = useIsFavourite(game?.id);
  const colors = useColors();
  const calm = useCalm();
  const scale = useSharedValue(1);
  // The state at the last run of the effect. It starts with the present one, so a heart that is
  // already pinned doesn't jump when it appears.
  const before = useRef(pinned);

  useEffect(() => {
    // Jumps on the step from unpinned to pinned only, and not for people who want calm: up to 1.35
    // in 110 ms, then back to 1 on a spring.
    if (pinned && !before.current && !calm) {
      scale.set(withSequence(withTiming(1.35, { duration: 110 }), withSpring(1, { damping: 7, stiffness: 260, mass: 1 })));
    }
    // Noted after the comparison; noted before it, the two would always be equal and nothing would
    // jump.
    before.current = pinned;
  }, [pinned, calm, scale]);
  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  // Stands below all hooks, which have to run in the same order at each render, also when there is
  // no game to pin.
  if (!game) return null;
  const name = props.name ?? game.name;
  // Colour of the heart while unpinned; once pinned it is pink on every tone.
  const line = tone === 'dark' || tone === 'glassDark' ? C.white : tone === 'light' ? C.ink : colors.text;
  return (
    <PressScale
      feedback="tick"
      hitSlop={8}
      accessibilityRole="button"
      aria-selected={pinned}
      accessibilityLabel={pinned ? `Unpin ${name} from Home` : `Pin ${name} to Home`}
      onPress={() => void toggleFavouriteGame(game.id, name)}
      style={style}
    >
      <View style={[styles.round, tone === 'light' && styles.light, tone === 'dark' && styles.dark]}>
        <Animated.View style={popping}>
          <Icon name="heart" size={size} color={pinned ? C.pink : line} active={pinned} />
        </Animated.View>
      </View>
    </PressScale>
  );
}

/**
 * Only `light` and `dark` have a plate, 40 points wide where the bare heart takes 34.
 */
const ON_PLATE: ViewStyle = { width: 40, height: 40, borderRadius: 20 };
const styles = StyleSheet.create({
  round: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
  light: { ...ON_PLATE, backgroundColor: 'rgba(14,26,31,0.06)' },
  dark: { ...ON_PLATE, backgroundColor: 'rgba(255,255,255,0.14)', borderWidth: 1, borderColor: 'rgba(255,255,255,0.2)' },
});
