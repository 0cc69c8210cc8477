import { StyleSheet } from 'react-native';
import { C, F, radius } from '@/ui/tokens';

/** The dark stage of party games. */
export const P = {
  bg: '#0E1A1F',
  card: '#16252C',
  card2: '#1C2E36',
  line: 'rgba(255,255,255,0.08)',
  dim: 'rgba(255,255,255,0.72)',
  faint: 'rgba(255,255,255,0.6)',
  accent: C.green,
  accentSoft: 'rgba(88,204,2,0.14)',
  warn: C.yellow,
  bad: C.red,
  softBad: '#FF8A8A',
} as const;

export const ks = StyleSheet.create({
  card: { padding: 14, borderRadius: radius.lg, borderWidth: 1, borderColor: P.line, backgroundColor: P.card },
  h1: { fontFamily: F.display, fontSize: 28, lineHeight: 32, letterSpacing: -0.6, color: '#FFFFFF' },
  h2: { fontFamily: F.black, fontSize: 17, color: '#FFFFFF' },
  body: { fontFamily: F.semi, fontSize: 14, lineHeight: 20, color: P.dim },
  kicker: { fontFamily: F.black, fontSize: 11.5, letterSpacing: 1.3, color: '#A5ED6E' },
  input: {
    height: 52,
    minWidth: 0,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.3)',
    backgroundColor: P.card2,
    fontFamily: F.heavy,
    fontSize: 16,
    color: '#FFFFFF',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
