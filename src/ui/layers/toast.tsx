/*
 * Draws the last entry of the toast list as a pill with an optional mark beside the text. The
 * store decides how long an entry lives; this code only follows the list. Tone picks the colours,
 * while the low flag and the calm setting pick the edge and the motion.
 */
import { Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconGlyph, hasIconFor } from '@/art/BuzzIcon';
import { Mascot } from '@/art/mascot/Mascot';
import { bannerBottomIn, bannerBottomOut, bannerFadeIn, bannerFadeOut, bannerTopIn, bannerTopOut } from './bannerMotion';
import { useCalm } from '../calm';
import { makeStyles, makeThemed } from '../theme';
import { type ToastEntry, useToasts } from './toastStore';
import { F, radius } from '../tokens';

export { toast } from './toastStore';

/** Shows the newest notice as a pill. Mounted once, above the overlays. */
export function ToastHost({ top = 54 }: { top?: number }) {
  const styles = useStyles();
  const looks = useLooks();
  const calm = useCalm();
  // Undefined for an empty list. When an older entry expires, the last one is still the same
  // object and nothing is drawn again.
  const newest = useToasts(({ list }) => list.at(-1));
  const low = useToasts((toasts) => toasts.low);
  const { bottom } = useSafeAreaInsets();
  // Calm comes first: it gets plain fades at either edge, and only otherwise does the edge decide
  // where the pill slides from.
  const [arrive, go] = calm ? [bannerFadeIn, bannerFadeOut] : low ? [bannerBottomIn, bannerBottomOut] : [bannerTopIn, bannerTopOut];
  // The outer view stays when there is no notice, so that a leaving pill still has a parent to
  // play its exit in. Keyed by id, a new notice enters as a view of its own while the old one
  // leaves.
  return (
    <View role="status" style={[styles.screen, low ? { justifyContent: 'flex-end', paddingBottom: bottom + 4 } : { paddingTop: top }]}>
      {newest && (
        <Animated.View
          key={newest.id}
          entering={arrive}
          exiting={go}
          accessibilityLiveRegion="polite"
          style={[styles.pill, { backgroundColor: looks[newest.tone].fill }]}
        >
          <Mark entry={newest} look={looks[newest.tone]} />
          <Text maxFontSizeMultiplier={1.3} style={[styles.text, { color: looks[newest.tone].ink }]}>
            {newest.text}
          </Text>
        </Animated.View>
      )}
    </View>
  );
}

/** The drawn icons have no colours of their own: they take those of the pill. */
function Mark({ entry: { rasa, emoji }, look: { ink, fill } }: { entry: ToastEntry; look: Look }) {
  const styles = useStyles();
  // A mood wins over an emoji if an entry has both.
  if (rasa) return <Mascot rasa={rasa} size={40} style={styles.mascot} />;
  // An empty emoji counts as none, so a caller can pass '' to get the text alone.
  if (!emoji) return null;
  return hasIconFor(emoji) ? <IconGlyph e={emoji} size={20} color={ink} ink={fill} /> : <Text style={styles.emoji}>{emoji}</Text>;
}

interface Look {
  fill: string;
  ink: string;
}
/**
 * The Record asks for a look per tone: a new tone won't compile until it has one here.
 */
const useLooks = makeThemed<Record<ToastEntry['tone'], Look>>((c) => ({
  ok: { fill: c.toastBg, ink: c.toastText },
  err: { fill: c.redDark, ink: c.white },
  info: { fill: c.blueDark, ink: c.white },
}));

/**
 * The host covers the whole screen, so pointerEvents none has to let touches through to what lies
 * below. The text shrinks to stay within the pill's 90% width, and the mascot's negative margins
 * take 20 points off the height it needs, so it barely swells the pill.
 */
const useStyles = makeStyles(() => ({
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
  text: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15 },
  emoji: { fontSize: 16 },
  mascot: { marginVertical: -10, marginLeft: -6 },
}));
