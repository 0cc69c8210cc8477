/*
 * Shows short content, such as a number or a word, in a small translucent pill. It keeps no state:
 * the text comes in as children, and the border is the only part a caller can recolour.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

/**
 * Without an accent the second style entry is false, which React Native skips, so the faint white
 * border of the sheet stays.
 */
export const GlassChip = ({ children, accent }: { children: ReactNode; accent?: string }) => (
  <Text {...dense} style={[styles.chip, accent !== undefined && { borderColor: accent }]}>
    {children}
  </Text>
);

/**
 * Tabular digits are equally wide, so a counting number doesn't make the chip jitter.
 */
const styles = StyleSheet.create({
  chip: {
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.28)',
    borderRadius: 14,
    fontFamily: F.black,
    fontSize: 12.5,
    lineHeight: 18,
    fontVariant: ['tabular-nums'],
    color: C.white,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
});
