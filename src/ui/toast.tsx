/*
 * Draws the last entry of the toast store over the screen and swaps it with a short animation. The
 * host reads the list, and a change of entry id makes the old pill leave and the new one enter.
 * The calm setting picks plain fades in place of the moves from the top. How long an entry stays
 * is not decided here but by the store's list.
 */
import { Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { IconGlyph, hasIconFor } from '@/art/BuzzIcon';
import { Mascot } from '@/art/Mascot';
import { bannerFadeIn, bannerFadeOut, bannerTopIn, bannerTopOut } from './bannerMotion';
import { useCalm } from './calm';
import { makeStyles } from './theme';
import { type ToastEntry, useToasts } from './toastStore';
import { F, radius } from './tokens';

export { toast } from './toastStore';

/** Shows the newest notice as a pill. Mounted once, above the overlays. */
export function ToastHost({ top = 54 }: { top?: number }) {
  const styles = useStyles();
  const calm = useCalm();
  // An empty list gives undefined, and then only the bare status layer is left. Older entries stay
  // hidden while a newer one is there.
  const newest = useToasts(({ list }) => list.at(-1));
  // The layer covers the whole screen, so its style must let touches through to what lies below.
  return (
    <View role="status" style={[styles.screen, { paddingTop: top }]}>
      {newest && (
        <Animated.View
          key={newest.id}
          entering={calm ? bannerFadeIn : bannerTopIn}
          exiting={calm ? bannerFadeOut : bannerTopOut}
          accessibilityLiveRegion="polite"
          style={[styles.pill, styles[newest.tone]]}
        >
          <Mark entry={newest} />
          <Text maxFontSizeMultiplier={1.3} style={[styles.text, newest.tone === 'ok' && styles.okText]}>
            {newest.text}
          </Text>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * Picks one mark: the mascot wins over an emoji, and with neither the pill has words alone. An
 * emoji without a drawn icon falls back to the phone's own glyph.
 */
function Mark({ entry: { rasa, emoji } }: { entry: ToastEntry }) {
  const styles = useStyles();
  if (rasa) return <Mascot rasa={rasa} size={40} style={styles.mascot} />;
  if (!emoji) return null;
  return hasIconFor(emoji) ? <IconGlyph e={emoji} size={20} /> : <Text style={styles.emoji}>{emoji}</Text>;
}

/**
 * The names ok, err and info must match the tones of an entry, as the host looks its style up by
 * tone. The mascot's negative margins take 20 off the height it claims in the row, so it doesn't
 * stretch the pill.
 */
const useStyles = makeStyles((c) => ({
  screen: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  pill: {
    maxWidth: '90%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: radius.pill,
  },
  ok: { backgroundColor: c.toastBg },
  err: { backgroundColor: c.redDark },
  info: { backgroundColor: c.blueDark },
  text: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15, color: c.white },
  okText: { color: c.toastText },
  emoji: { fontSize: 16 },
  mascot: { marginVertical: -10, marginLeft: -6 },
}));
