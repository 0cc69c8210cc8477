import { makeStyles } from '@/ui/theme';
import { radius } from '@/ui/tokens';
import { rmFor } from '../profilePalette';

/** The frame of every card on a profile. */
export const useCard = makeStyles((_, scheme) => {
  const { surface, line } = rmFor(scheme);
  return { card: { borderWidth: 1, borderColor: line, borderRadius: radius.lg, backgroundColor: surface }, divider: { backgroundColor: line } };
});
