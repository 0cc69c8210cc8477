/*
 * Floats a small pill `top` points below the upper edge of its parent, which tells both the eye
 * and the screen reader that the connection is coming back.
 */
import { Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { makeCouplesStyles } from '../kit/theme';

export function ReconnectBanner({ top }: { top: number }) {
  const s = useStyles();
  return (
    <Animated.View entering={FadeIn.duration(200)} accessibilityLiveRegion="polite" accessible accessibilityLabel="Reconnecting" style={[s.pill, { top }]}>
      <Text {...fitOne()} style={s.text}>
        Reconnecting… your game is safe
      </Text>
    </Animated.View>
  );
}

/**
 * Absolute placement takes the pill out of the layout, so nothing beneath it moves when it comes
 * or goes.
 */
const useStyles = makeCouplesStyles((c) => ({
  pill: { position: 'absolute', zIndex: 28, alignSelf: 'center', maxWidth: '92%', paddingHorizontal: 16, paddingVertical: 9, borderRadius: 999, borderWidth: 1, borderColor: c.lineHi, backgroundColor: c.bg2 },
  text: { fontFamily: F.bold, fontSize: 13, color: c.text },
}));
