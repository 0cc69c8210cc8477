import { StyleSheet } from 'react-native';
import { F } from '@/ui/tokens';
import { G, GR } from '../../rooms/lobby/gameLook';

/** What one types in a squad's sheets. */
export const sheetField = StyleSheet.create({
  field: {
    height: 58,
    paddingHorizontal: 16,
    borderRadius: GR.button,
    backgroundColor: G.raised,
    fontFamily: F.display,
    fontSize: 20,
    textAlign: 'center',
    color: G.text,
  },
  code: { fontSize: 28, letterSpacing: 8 },
  note: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, textAlign: 'center', color: G.gold },
});
