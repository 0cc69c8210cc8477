import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { makeThemed } from './theme';

type GlassTone = 'light' | 'dark';
type GlassPreset = 'floatingTabBar' | 'navigationBar' | 'compactControl';

interface GlassProps {
  /** Fixed colours; without it the glass follows the scheme. */
  tone?: GlassTone;
  radius?: number;
  /** These four matter only to a native glass view. */
  preset?: GlassPreset;
  interactive?: boolean;
  paused?: boolean;
  optics?: object;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

interface GlassLook {
  fill: string;
  sheen: readonly [string, string];
  rim: string;
  rimBottom: string;
}

const LOOKS: Record<GlassTone, GlassLook> = {
  light: {
    fill: 'rgba(255,255,255,0.86)',
    sheen: ['rgba(255,255,255,0.95)', 'rgba(255,255,255,0.15)'],
    rim: 'rgba(255,255,255,0.9)',
    rimBottom: 'rgba(0,0,0,0.06)',
  },
  dark: {
    fill: 'rgba(16,26,31,0.88)',
    sheen: ['rgba(255,255,255,0.18)', 'rgba(255,255,255,0.02)'],
    rim: 'rgba(255,255,255,0.16)',
    rimBottom: 'rgba(0,0,0,0.3)',
  },
};

const useSchemeLook = makeThemed<GlassLook>((c) => ({
  fill: c.glassFill,
  sheen: [c.glassSheen, 'rgba(255,255,255,0.02)'],
  rim: c.glassRim,
  rimBottom: c.glassRimBottom,
}));

/** No phone that we build for draws glass by itself; settings offer the choice only where one does. */
export const hasNativeGlass = false;

const SHEEN_START = { x: 0.2, y: 0 };
const SHEEN_END = { x: 0.8, y: 1 };

export function Glass({ tone, radius = 28, style, children }: GlassProps) {
  const schemeLook = useSchemeLook();
  const look = tone ? LOOKS[tone] : schemeLook;
  return (
    <View style={[styles.surface, { borderRadius: radius, backgroundColor: look.fill }, style]}>
      <LinearGradient colors={look.sheen} start={SHEEN_START} end={SHEEN_END} style={[styles.layer, styles.sheen]} />
      <View
        style={[styles.layer, styles.rim, { borderRadius: radius, borderColor: look.rim, borderBottomColor: look.rimBottom }]}
      />
      {children}
    </View>
  );
}

/** Where glass is native, neighbours in a group melt into each other. */
export function GlassGroup({ style, children }: { spacing?: number; style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  return <View style={style}>{children}</View>;
}

const styles = StyleSheet.create({
  surface: { overflow: 'hidden' },
  // Below the children: a browser would paint an icon, which has no place of its own, under them.
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: -1, pointerEvents: 'none' },
  sheen: { opacity: 0.55 },
  rim: { borderWidth: 1 },
});
