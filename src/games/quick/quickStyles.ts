import { StyleSheet } from 'react-native';
import { F } from '@/ui/tokens';

/** What the quick games have in common on their lit stage. */
export const quickStyles = StyleSheet.create({
  round: { flex: 1, gap: 8, paddingHorizontal: 16, paddingBottom: 18 },
  caps: { fontFamily: F.black, fontSize: 12.5, lineHeight: 17, letterSpacing: 1.2, textAlign: 'center', color: '#FFE9A3' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  hint: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, textAlign: 'center', color: 'rgba(255,255,255,0.75)' },
});
