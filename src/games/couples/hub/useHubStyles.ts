/*
 * Builds the styles of the couples hub from the palette that belongs to the current colour scheme.
 * Components call the hook and combine the entries themselves: a base style first, then a partial
 * one that changes a few values for a state.
 */
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { COUPLES_PALETTES } from '../kit/palettes';

/**
 * The first argument is not needed, since the colours come from the couples palettes and only the
 * scheme picks between them.
 */
export const useHubStyles = makeStyles((_, scheme) => {
  const p = COUPLES_PALETTES[scheme];
  // modeOn, modeOnText and off are overlays, not whole styles, so they must come after their base
  // in a style array: modeOn replaces only the plate colour of mode. The minWidth of 0 in code
  // lets the input shrink beside the Join button.
  return {
    page: { backgroundColor: p.bg },
    fill: { flex: 1 },
    hero: { marginHorizontal: 18, marginBottom: 8, overflow: 'hidden', borderRadius: 26, backgroundColor: p.heroBg },
    roof: { width: '100%', height: 122 },
    heroWords: { gap: 10, padding: 14 },
    heroTitle: { fontFamily: F.display, fontSize: 22, lineHeight: 27, letterSpacing: -0.5, color: p.heroInk },
    modes: { flexDirection: 'row', gap: 10 },
    mode: { flex: 1, minHeight: 72, justifyContent: 'center', gap: 2, padding: 12, borderRadius: 18, backgroundColor: p.plate },
    modeOn: { backgroundColor: p.barBg },
    modeTitle: { fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: p.heroInk },
    modeLine: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 16, color: p.heroSub },
    modeOnText: { color: p.barInk },
    heroSub: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: p.heroSub },
    footer: { gap: 14, marginTop: 12, paddingHorizontal: 18 },
    join: { gap: 10, padding: 16, borderRadius: 22, borderWidth: 1, borderColor: p.softBorder, backgroundColor: p.softBg },
    joinTitle: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: p.text },
    joinRow: { flexDirection: 'row', gap: 10 },
    code: { flex: 1, minWidth: 0, minHeight: 52, paddingHorizontal: 14, borderRadius: 14, borderWidth: 1.5, borderColor: p.border, fontFamily: F.display, fontSize: 20, letterSpacing: 3, color: p.text },
    joinButton: { minHeight: 52, justifyContent: 'center', paddingHorizontal: 22, borderRadius: 14, backgroundColor: p.barBg },
    joinLabel: { fontFamily: F.heavy, fontSize: 16, color: p.barInk },
    off: { opacity: 0.45 },
    note: { fontFamily: F.medium, fontSize: 13, lineHeight: 18, textAlign: 'center', color: p.sub },
  };
});
