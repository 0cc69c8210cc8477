import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';

/** A game's board as a still picture, laid down with a swing. */
export function BoardPreview({ children }: { children: ReactNode }) {
  return (
    <View style={styles.tilted} {...HIDDEN_ART}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ tilted: { transform: [{ rotate: '-5deg' }], pointerEvents: 'none' } });
