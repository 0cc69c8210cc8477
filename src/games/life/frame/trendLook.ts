/*
 * Holds the colours and text styles that the trend screens share, so they change in one place.
 */
import { StyleSheet } from 'react-native';
import { C, F } from '@/ui/tokens';

/**
 * `as const` keeps a fixed tuple of colours, not a loose string array.
 */
export const TREND_BG = [C.ink3, C.ink2, C.ink] as const;

/**
 * Some names differ from their tokens: cyan is `C.blue`, lime is `C.green`.
 */
export const NEON = { pink: C.pink, cyan: C.blue, lime: C.green, yellow: C.yellow, violet: C.purple };

export const trendStyles = StyleSheet.create({
  card: { borderRadius: 20, borderWidth: 1, borderColor: 'rgba(255,255,255,0.14)', backgroundColor: 'rgba(255,255,255,0.08)' },
  label: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 1, color: 'rgba(255,255,255,0.7)' },
  body: { fontFamily: F.bold, fontSize: 15, lineHeight: 20, color: C.white },
  hint: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: 'rgba(255,255,255,0.72)' },
});
