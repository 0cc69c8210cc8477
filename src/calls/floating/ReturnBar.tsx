/*
 * Pins a pressable bar to the top edge that leads back to a running call. Its height goes to
 * useTopStripOf as well as into its own style, so both must come from the same value. After the
 * fixed words comes the status if there is one, otherwise the running time once the call has a
 * start.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CallIcon } from '@/art/CallIcon';
import { useTopStripOf } from '@/nav/topStrip';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { CALL } from '../chrome/callColors';
import { CallTimer } from '../chrome/CallTimer';

interface ReturnBarProps {
  startedAt: number | null;
  status: string;
  /** With room for a face. */
  tall?: boolean;
  onPress: () => void;
}

const arriving = FadeIn.duration(160);
const leaving = FadeOut.duration(140);
const LINE = 18;
/**
 * The 7 is the padding around the text: 2 above, added to the inset in the bar's style, and 5
 * below. A change to either padding has to be made here too.
 */
const HEIGHT = LINE + 7;
const TALL = 48;

/** A slim way back into the call, above every screen. */
export function ReturnBar({ startedAt, status, tall = false, onPress }: ReturnBarProps) {
  const { top } = useSafeAreaInsets();
  const height = tall ? TALL : HEIGHT;
  // The height is given without the safe-area inset, which only the bar itself adds: with an inset
  // of 47, the slim bar reports 25 and is drawn 72 high.
  useTopStripOf(height);
  const press = () => {
    haptic.tap();
    onPress();
  };
  return (
    <Animated.View entering={arriving} exiting={leaving} style={styles.edge}>
      <Pressable role="button" aria-label="Return to call" onPress={press} style={[styles.bar, { height: top + height, paddingTop: top + 2 }]}>
        <CallIcon name="phone" size={14} color={CALL.white} />
        <Text {...dense} numberOfLines={1} style={styles.text}>
          Tap to return to call{status ? ` · ${status}` : ''}
        </Text>
        {!status && startedAt !== null && (
          <Text {...dense} style={styles.text}>
            {'· '}
            <CallTimer startedAt={startedAt} style={styles.text} />
          </Text>
        )}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, right: 0, left: 0 },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingBottom: 5, backgroundColor: '#15803D' },
  text: { flexShrink: 1, fontFamily: F.bold, fontSize: 13, lineHeight: LINE, color: CALL.white },
});
