import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { outOfReach } from '@/ui/layers/outOfReach';
import { CALL } from './callColors';
import { useBarFade } from './useBarFade';

/** The buttons of a call, at the bottom edge. Touches beside them reach the picture. */
export function ControlBar({ visible = true, children }: { visible?: boolean; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const fading = useBarFade(visible, 40);
  return (
    <Animated.View pointerEvents={visible ? 'box-none' : 'none'} {...outOfReach(!visible)} style={[styles.edge, { paddingBottom: bottom + 18 }, fading]}>
      <View style={styles.bar}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', right: 0, bottom: 0, left: 0, paddingHorizontal: 14 },
  bar: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: 14, paddingHorizontal: 8, borderRadius: 30, backgroundColor: CALL.panel },
});
