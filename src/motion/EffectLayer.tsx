import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** Lies over its parent, with everything in its middle; neither touches nor screen readers meet it. */
export function EffectLayer({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  return (
    <View aria-hidden style={[styles.layer, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
