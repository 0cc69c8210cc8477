/*
 * Lays a bar over the top of a profile whose buttons show from the start, while its ground and
 * title fade in with the scroll offset. The offset is a shared value read inside an animated
 * style, so scrolling moves the fade without rendering the component again. The caller decides
 * where the fade begins.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconChevronLeft } from '@/art/icons';
import { BarFade } from '@/ui/BarFade';
import { fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { makeStyles } from '@/ui/theme';
import { C, F } from '@/ui/tokens';
import { BarButton } from './BarButton';
import { rmFor, useRM } from './profilePalette';

/** The height below the status bar. */
export const TOP_BAR_H = 50;

interface ProfileTopBarProps {
  title: string;
  withBack: boolean;
  /**
   * Stays at the right edge even while the title is invisible, because the transparent title still
   * takes up the free width.
   */
  right?: ReactNode;
  scrollY: SharedValue<number>;
  /** The offset at which the cover has gone. */
  solidAt: number;
}


/** Buttons over the cover; further down they stand on a bar that says whose page it is. */
export function ProfileTopBar({ title, withBack, right, scrollY, solidAt }: ProfileTopBarProps) {
  const styles = useStyles();
  const { bg } = useRM();
  const { top } = useSafeAreaInsets();
  // Fades over 40 units of scrolling: with `solidAt` 200 the opacity is 0 at 200, 0.5 at 220 and 1
  // from 240 on. The clamp also covers the negative offsets of an overscroll.
  const fading = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, (scrollY.get() - solidAt) / 40)) }));
  return (
    <View style={[styles.bar, { height: top + TOP_BAR_H, paddingTop: top }]}>
      <Animated.View style={[styles.ground, fading]}>
        <BarFade side="below" color={bg} />
      </Animated.View>
      {withBack && (
        <BarButton label="Back" onPress={() => goBack('/')}>
          <IconChevronLeft size={20} color={C.white} />
        </BarButton>
      )}
      <Animated.View aria-hidden importantForAccessibility="no-hide-descendants" style={[styles.words, fading]}>
        <Text {...fitOne(0.8, 1.3)} style={styles.title}>
          {title}
        </Text>
      </Animated.View>
      {right}
    </View>
  );
}

/**
 * `box-none` on the bar lets touches between the buttons reach the page beneath; the ground and
 * the title take no touches at all.
 */
const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    bar: {
      position: 'absolute',
      top: 0,
      right: 0,
      left: 0,
      // Read first, drawn last.
      zIndex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 12,
      pointerEvents: 'box-none',
    },
    ground: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: rm.bg, pointerEvents: 'none' },
    words: { flex: 1, minWidth: 0, pointerEvents: 'none' },
    title: { fontFamily: F.display, fontSize: 18, letterSpacing: -0.3, color: rm.text },
  };
});
