/*
 * Draws a pill with a low-signal icon and a sentence over a call, for as long as it is given a
 * text. It keeps no state of its own, so the text alone decides whether the banner is there.
 */
import { StyleSheet, Text } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { CALL } from './callColors';

/** Says why a call stutters; nothing while it doesn't. */
export function WeakLink({ text }: { text: string }) {
  // Read before the early return, because hooks must run in the same order on every render. An
  // inset of 47 puts the banner at 139.
  const { top } = useSafeAreaInsets();
  if (!text) return null;
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={[styles.banner, { top: top + 92 }]}>
      <Icon name="wifi-low" size={16} color={CALL.ink} />
      <Text {...dense} aria-live="polite" style={styles.text}>
        {text}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '86%',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 999,
    backgroundColor: '#FFD84D',
    pointerEvents: 'none',
  },
  text: { flexShrink: 1, fontFamily: F.bold, fontSize: 13, color: CALL.ink },
});
