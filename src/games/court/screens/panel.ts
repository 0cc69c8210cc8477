import { StyleSheet } from 'react-native';
import { F } from '@/ui/tokens';

/** What the panels under the hall share. */
export const panel = StyleSheet.create({
  box: { gap: 10 },
  label: { fontFamily: F.black, fontSize: 12, letterSpacing: 0.8, color: 'rgba(255,255,255,0.72)' },
  middle: { textAlign: 'center' },
  paper: { padding: 12, borderRadius: 14, borderBottomWidth: 4, borderColor: '#DCC79A', backgroundColor: '#FFF4DC' },
  crime: { fontFamily: F.display, fontSize: 17, lineHeight: 22, color: '#0E1A1F' },
  level: { marginTop: 2, fontFamily: F.heavy, fontSize: 12.5, color: '#7A5326' },
  title: { fontFamily: F.display, fontSize: 21, lineHeight: 26, textAlign: 'center', color: '#FFFFFF' },
  wait: { fontFamily: F.semi, fontSize: 14.5, lineHeight: 20, textAlign: 'center', color: 'rgba(255,255,255,0.82)' },
  /** Stands clear of a call to the next game, which covers the top of the page. */
  adjourned: { marginTop: 96, fontFamily: F.display, fontSize: 21, lineHeight: 26, textAlign: 'center', color: '#FFFFFF' },
  notice: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, textAlign: 'center', color: '#FFD25A' },
  cards: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  half: { flex: 1 },
  staged: { flex: 1, maxWidth: 170 },
  pair: { flexDirection: 'row', gap: 10 },
  field: {
    minHeight: 50,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.35)',
    backgroundColor: 'rgba(255,255,255,0.08)',
    fontFamily: F.heavy,
    fontSize: 16,
    color: '#FFFFFF',
  },
});
