import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';

/** What all boards say the same way around their rows. */
export const useBoardStyles = makeStyles((c) => ({
  /** A sentence that explains the board. */
  note: { ...typo.caption, fontFamily: F.medium, fontSize: 14, lineHeight: 20, textAlign: 'center', paddingHorizontal: 12, color: c.textMuted },
  emptyBox: { alignItems: 'center', gap: 12, paddingHorizontal: 24, paddingVertical: 40 },
  empty: { fontFamily: F.display, fontSize: 20, lineHeight: 26, letterSpacing: -0.4, textAlign: 'center', color: c.text },
  cta: { minHeight: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24, borderRadius: radius.pill, backgroundColor: c.text },
  ctaT: { fontFamily: F.black, fontSize: 15, color: c.textInverse },
  /** Over a board that may be out of date. */
  banner: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.sm, backgroundColor: c.orangeSoft },
  bannerT: { flex: 1, fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.onOrangeSoft },
  bannerA: { fontFamily: F.black, fontSize: 14, color: c.onOrangeSoft },
  /** Beneath the switch of the period. */
  subRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  muted: { flex: 1, ...typo.caption, color: c.textMuted },
}));
