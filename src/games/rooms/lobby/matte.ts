import { StyleSheet } from 'react-native';
import { F, radius } from '@/ui/tokens';

/** The matte dark of party lobbies and live party screens. */
export const MATTE = {
  bg: '#0E1A1F',
  card: '#16252C',
  line: 'rgba(255,255,255,0.08)',
  dim: 'rgba(255,255,255,0.62)',
  accent: '#58CC02',
} as const;

/** The lobby's own pieces, shared with what games add to it. */
export const s = StyleSheet.create({
  sub: { marginTop: 6, fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: MATTE.dim },
  howRow: { flexDirection: 'row', gap: 8, marginTop: 16 },
  how: {
    flex: 1,
    minHeight: 92,
    padding: 10,
    gap: 6,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: MATTE.line,
    backgroundColor: MATTE.card,
  },
  howStep: { position: 'absolute', top: 8, right: 10, fontFamily: F.black, fontSize: 11, color: MATTE.dim },
  howText: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, color: '#FFFFFF' },
  label: { marginTop: 24, marginBottom: 10, fontFamily: F.black, fontSize: 17, color: '#FFFFFF' },
  orRow: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 20 },
  orLine: { flex: 1, height: 1, backgroundColor: MATTE.line },
  orText: { fontFamily: F.bold, fontSize: 13, color: MATTE.dim },
  codeRow: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  code: {
    flex: 1,
    minWidth: 0,
    height: 54,
    paddingHorizontal: 16,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.3)',
    backgroundColor: MATTE.card,
    fontFamily: F.black,
    fontSize: 18,
    letterSpacing: 3,
    color: '#FFFFFF',
  },
  foot: { marginTop: 20, fontFamily: F.semi, fontSize: 12, lineHeight: 17, textAlign: 'center', color: MATTE.dim },
});

const option = { minHeight: 44, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: 'transparent', backgroundColor: '#213641' } as const;

/** What the rooms of party games are made of. */
export const p = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, justifyContent: 'center' },
  player: { width: 72, alignItems: 'center', gap: 4 },
  name: { maxWidth: 72, fontFamily: F.bold, fontSize: 12, textAlign: 'center', color: '#FFFFFF' },
  tag: { fontFamily: F.black, fontSize: 10.5, letterSpacing: 0.8, color: MATTE.dim },
  seg: { flexDirection: 'row', gap: 6 },
  segBtn: { ...option, flex: 1, paddingHorizontal: 4, borderRadius: radius.sm },
  chipWrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { ...option, paddingHorizontal: 14, borderRadius: radius.pill },
  chosen: { borderColor: MATTE.accent, backgroundColor: '#1D3319' },
  segText: { fontFamily: F.heavy, fontSize: 14, color: 'rgba(255,255,255,0.75)' },
});
