/*
 * Paints three large circles in the theme's tile colours behind a screen, fainter in the dark
 * theme. The layer is hidden from assistive technology and lets touches through to what lies
 * around it.
 */
import { StyleSheet, View } from 'react-native';
import { useAuthTheme } from './authTheme';

/** Soft colours behind the signed-out screens. */
export function AuthBackdrop() {
  const { dark, tile } = useAuthTheme();
  const opacity = dark ? 0.55 : 0.9;
  return (
    <View style={styles.layer} aria-hidden>
      <View style={[styles.blob, styles.top, { opacity, backgroundColor: tile.orange }]} />
      <View style={[styles.blob, styles.side, { opacity, backgroundColor: tile.purple }]} />
      <View style={[styles.blob, styles.bottom, { opacity, backgroundColor: tile.green }]} />
    </View>
  );
}

/**
 * Negative offsets hang each circle over an edge, where the layer's overflow cuts it.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  blob: { position: 'absolute', borderRadius: 999 },
  top: { width: 340, height: 340, top: -150, right: -120 },
  side: { width: 260, height: 260, top: '38%', left: -170 },
  bottom: { width: 300, height: 300, bottom: -170, right: -90 },
});
