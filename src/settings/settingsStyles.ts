import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

/** The look that all settings screens share; their own content uses these names too. */
export const useSettingsStyles = makeStyles((c) => ({
  groupTitle: { paddingHorizontal: 4, fontFamily: F.black, fontSize: 11, letterSpacing: 1.4, color: c.textMuted },
  card: { borderRadius: radius.xl, borderWidth: 1.5, borderColor: c.border, backgroundColor: c.surface, overflow: 'hidden' },
  note: { paddingHorizontal: 4, fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
  pad: { padding: 14, gap: 10 },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 10 },
  pressed: { backgroundColor: c.pressed },
  icon: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 11, backgroundColor: c.accentSoft },
  iconDanger: { backgroundColor: c.dangerSoft },
  body: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.black, fontSize: 15, color: c.text },
  value: { fontFamily: F.bold, fontSize: 13, color: c.textMuted },
  sub: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: c.textMuted },
  label: { fontFamily: F.heavy, fontSize: 15, color: c.textBody },
  noteBox: {
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontFamily: F.bold,
    fontSize: 13,
    lineHeight: 19,
  },
  noteErr: { color: c.onDangerSoft, backgroundColor: c.dangerSoft },
  noteInfo: { color: c.text, backgroundColor: c.accentSoft },
}));
