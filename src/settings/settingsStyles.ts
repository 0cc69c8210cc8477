import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

/** The look that all settings screens share; their own content uses these names too. */
export const useSettingsStyles = makeStyles((c) => ({
  groupTitle: { paddingHorizontal: 4, fontFamily: F.black, fontSize: 11, letterSpacing: 1.4, color: c.textMuted },
  card: { borderRadius: radius.xl, borderWidth: 1.5, borderColor: c.border, backgroundColor: c.surface, overflow: 'hidden' },
  note: { paddingHorizontal: 4, fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
  pad: { padding: 14, gap: 10 },
  label: { fontFamily: F.heavy, fontSize: 15, color: c.textBody },
  sub: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: c.textMuted },
}));
