/*
 * Builds the look of a voice note from the theme's colours and the chat palette of the current
 * scheme. `mine` or `theirs` is laid over `bubble`, tightening one lower corner from 20 to 4 and
 * adding the side's colours.
 */
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { CHAT_PALETTES } from './chatPalettes';

/** A voice note looks the same at rest and while it plays. */
export const useVoiceStyles = makeStyles((c, scheme) => {
  const { mineBg, mineLedge, theirsBg, theirsBorder } = CHAT_PALETTES[scheme];
  // `myDisc` and `disc` both set a background, so `myDisc` has to come later in a style list to
  // win.
  return {
    bubble: { width: 250, borderRadius: 20 },
    mine: { borderBottomRightRadius: 4, borderBottomWidth: 3, borderColor: mineLedge, backgroundColor: mineBg },
    theirs: { borderBottomLeftRadius: 4, borderWidth: 1.5, borderBottomWidth: 3, borderColor: theirsBorder, backgroundColor: theirsBg },
    row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 10, paddingVertical: 9 },
    disc: {
      width: 36,
      height: 36,
      borderRadius: 18,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: scheme === 'light' ? c.surface2 : c.elevated,
    },
    myDisc: { backgroundColor: 'rgba(14,26,31,0.14)' },
    end: { minWidth: 34, alignItems: 'center', gap: 3 },
    small: { fontFamily: F.heavy, fontSize: 11, lineHeight: 14, fontVariant: ['tabular-nums'] },
    speed: { minWidth: 34, alignItems: 'center', paddingHorizontal: 5, paddingVertical: 1, borderWidth: 1, borderRadius: 10 },
  };
});
