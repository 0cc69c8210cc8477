import { router } from 'expo-router';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { useTabBarSpace } from '@/nav/useTabBarSpace';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';

const AWAY = 220;

/** Floats over the feed, and out of the way of who reads on. */
export function WriteButton({ shown }: { shown: SharedValue<number> }) {
  const styles = useStyles();
  const { onPrimary } = useColors();
  const bottom = useTabBarSpace(14);
  const floating = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: (1 - shown.get()) * AWAY }],
  }));
  return (
    <Animated.View style={[styles.place, { bottom }, floating]}>
      <PressScale aria-label="Write a post" onPress={() => router.push('/compose')} style={styles.button}>
        <Icon name="feather" size={26} color={onPrimary} weight="bold" />
      </PressScale>
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  place: { position: 'absolute', right: 16 },
  button: {
    width: 58,
    height: 58,
    borderRadius: 29,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.primary,
    boxShadow: '0 6px 14px rgba(0,0,0,0.24)',
  },
}));
