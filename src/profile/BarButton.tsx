import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressScale } from '@/ui/touch/PressScale';
import { slopFor } from '@/ui/tokens';

interface BarButtonProps {
  onPress: () => void;
  /** Spoken. */
  label: string;
  /** A white icon. */
  children: ReactNode;
}

const SIZE = 38;

/** A button over the cover, at the top of a profile. */
export const BarButton = ({ onPress, label, children }: BarButtonProps) => (
  <PressScale accessibilityLabel={label} hitSlop={slopFor(SIZE)} onPress={onPress} style={styles.button}>
    {children}
  </PressScale>
);

const styles = StyleSheet.create({
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: 'rgba(14,26,31,0.55)',
  },
});
