import { StyleSheet } from 'react-native';
import { F } from '@/ui/tokens';

/** Text styles that the form screens share. */
export const authText = StyleSheet.create({
  error: { fontFamily: F.bold, fontSize: 13, lineHeight: 19 },
  notice: { flexDirection: 'row', alignItems: 'flex-start', gap: 10, padding: 12, borderWidth: 1, borderRadius: 16 },
  noticeText: { flex: 1, fontFamily: F.semi, fontSize: 13, lineHeight: 19 },
  link: { fontFamily: F.bold, fontSize: 13, textDecorationLine: 'underline' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 6,
    marginTop: 12,
  },
  rowCopy: { fontFamily: F.medium, fontSize: 13 },
  textBtn: { minHeight: 44, justifyContent: 'center' },
});
