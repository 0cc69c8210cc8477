/*
 * Draws a small coloured pill with a one-line label and an optional icon. The colour name selects
 * both the tile and its matching ink, and the icon is a function so that it can be drawn in that
 * same ink.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { type BlockName, useAuthTheme } from './authTheme';
import { AUTH_MAX_FONT_SCALE } from './layoutTiers';

interface StickerProps {
  label: string;
  color: BlockName;
  /** Draws the icon in the sticker's ink. */
  icon?: (ink: string) => ReactNode;
  size?: 'md' | 'sm';
}

export function Sticker({ label, color, icon, size = 'md' }: StickerProps) {
  const { tile, onTile } = useAuthTheme();
  const ink = onTile[color];
  return (
    <View style={[styles.sticker, styles[size], { backgroundColor: tile[color] }]}>
      {icon?.(ink)}
      <Text style={[styles.label, { color: ink }]} numberOfLines={1} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
        {label}
      </Text>
    </View>
  );
}

/**
 * In both sizes the radius is half the minimum height, 17 of 34 and 14 of 28, which rounds the
 * ends fully.
 */
const styles = StyleSheet.create({
  sticker: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  md: { minHeight: 34, paddingHorizontal: 12, paddingVertical: 7, borderRadius: 17 },
  sm: { minHeight: 28, paddingHorizontal: 10, paddingVertical: 5, borderRadius: 14 },
  label: { fontFamily: F.display, fontSize: 13, letterSpacing: -0.1 },
});
