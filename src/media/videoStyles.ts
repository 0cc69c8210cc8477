import { StyleSheet } from 'react-native';
import { C, F } from '@/ui/tokens';

/** Controls and labels on top of moving pictures look the same in every scheme. */
export const vc = StyleSheet.create({
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  center: { alignItems: 'center', justifyContent: 'center' },
  glass: { backgroundColor: 'rgba(14,26,31,0.58)' },
  ring: { borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.85)' },
  text: { fontFamily: F.heavy, fontSize: 13, lineHeight: 18, color: C.white },
  digits: { fontVariant: ['tabular-nums'] },
  untouched: { pointerEvents: 'none' },
});
