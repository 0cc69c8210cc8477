/*
 * Holds the colours, gradient points and styles shared by the cards and pills, for players with
 * and without a squad. A change here shows in all of them.
 */
import { StyleSheet } from 'react-native';
import { F } from '@/ui/tokens';

/**
 * `as const` keeps the colours a tuple of known length instead of a plain `string[]`, which a
 * gradient's `colors` type can ask for.
 */
export const START_COLOURS = ['#3B1C5A', '#7A2A6E', '#E0558F'] as const;
export const SQUAD_COLOURS = ['#2B1747', '#1A0F2E'] as const;
export const SQUAD_RING = '#24133B';
export const FROM = { x: 0, y: 0 };
/**
 * Lies a tenth past the lower right corner, so the gradient is about 91% through (1 / 1.1) when it
 * gets there.
 */
export const TO = { x: 1.1, y: 1.1 };

const inside = { borderWidth: 1, borderColor: 'rgba(206,130,255,0.35)' } as const;

/**
 * `inside`, `dense` and `short` are partial and go after a base style in the array. `short`
 * changes only the font size of `name` and keeps its line height of 22.
 */
export const heroLook = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 26 },
  pill: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, paddingRight: 10, paddingVertical: 8, borderRadius: 20 },
  inside,
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  about: { flex: 1, minWidth: 0, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1, minWidth: 0 },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 10, paddingVertical: 5, borderRadius: 12, backgroundColor: 'rgba(0,0,0,0.35)' },
  dot: { width: 7, height: 7, borderRadius: 4 },
  tagText: { flexShrink: 1, fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 0.8, color: '#FFFFFF' },
  title: { fontFamily: F.display, fontSize: 24, lineHeight: 28, letterSpacing: -0.5, color: '#FFFFFF' },
  text: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: 'rgba(255,255,255,0.9)' },
  name: { flexShrink: 1, fontFamily: F.display, fontSize: 18, lineHeight: 22, color: '#FFFFFF' },
  dense: { fontSize: 15, lineHeight: 17 },
  line: { fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: 'rgba(255,255,255,0.72)' },
  wide: { flex: 1 },
  stack: { gap: 10 },
  short: { fontSize: 16 },
  link: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  linkText: { fontFamily: F.heavy, fontSize: 14, color: '#FFFFFF' },
});
