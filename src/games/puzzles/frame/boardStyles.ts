import { StyleSheet } from 'react-native';
import { C, F } from '@/ui/tokens';

/** What the boards of Today's 5 share. */
export const boardStyles = StyleSheet.create({
  fill: { flex: 1 },
  stage: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, paddingHorizontal: 16, paddingVertical: 8 },
  card: { alignSelf: 'stretch', gap: 6, padding: 14, borderRadius: 20, backgroundColor: C.white },
  prompt: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, textAlign: 'center', color: C.ink },
  note: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, textAlign: 'center', color: C.muted },
  dock: { gap: 9, paddingTop: 10, paddingHorizontal: 12, paddingBottom: 8, borderTopLeftRadius: 22, borderTopRightRadius: 22 },
  row: { flexDirection: 'row', gap: 8 },
});
