/*
 * Holds the colours and tile styles that the answer pads share, so that a verdict looks the same
 * on each of them.
 */
import { StyleSheet } from 'react-native';
import { F, radius } from '@/ui/tokens';

/** Deep enough for white words; green and red stay with right and wrong. */
export const PAD_COLORS = [
  { face: '#1B69BE', ledge: '#0E3F78' },
  { face: '#BC2C70', ledge: '#741643' },
  { face: '#B4540A', ledge: '#713302' },
  { face: '#7B49C9', ledge: '#4A2786' },
] as const;
/**
 * The same green and red as RIGHT and WRONG, with green at index 0.
 */
export const TRUE_FALSE = [
  { face: '#2E7D0E', ledge: '#184A04' },
  { face: '#C02A2C', ledge: '#7A1315' },
] as const;
export const RIGHT = { face: '#2E7D0E', ledge: '#184A04' };
export const WRONG = { face: '#C02A2C', ledge: '#7A1315' };
export const GLYPHS = ['▲', '◆', '●', '■'] as const;

/**
 * Two halves take 97% of the width, and space-between leaves the other 3% as the gap. The option
 * border is transparent but always there, so a pad can colour it for the chosen tile without
 * shifting the words.
 */
export const pad = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8 },
  half: { width: '48.5%' },
  whole: { width: '100%' },
  option: { flexGrow: 1, minHeight: 62, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.md, borderWidth: 3, borderColor: 'transparent', borderBottomWidth: 5 },
  text: { fontFamily: F.heavy, fontSize: 16, lineHeight: 20, textAlign: 'center', color: '#FFFFFF' },
  corner: { position: 'absolute', top: 4, left: 8, fontFamily: F.black, fontSize: 12, color: 'rgba(255,255,255,0.9)' },
  mark: { position: 'absolute', top: 3, right: 8, fontFamily: F.black, fontSize: 15, color: '#FFFFFF' },
});
