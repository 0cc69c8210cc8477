/*
 * Shows a card with the entries just added and the new total over a dimmed screen, and closes
 * itself after a few seconds. One shared value drives both the fade and the growth of the card.
 * The timer, a tap on the backdrop and the system's back request all end in the same `onClose`,
 * and the parent then has to unmount it.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { useCalm } from '@/ui/calm';
import { OverlayModal } from '@/ui/layers/overlay';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { entriesWord } from '../../drops/productDropRules';

const SHOWN_MS = 4200;

interface YoureInProps {
  prize: string;
  entries: number;
  total: number;
  onClose: () => void;
}

/** A moment of joy over an entry. */
export function YoureIn({ prize, entries, total, onClose }: YoureInProps) {
  const styles = useStyles();
  const calm = useCalm();
  // In calm mode it starts at its final value, so even the first frame shows the whole card.
  const shown = useSharedValue(calm ? 1 : 0);
  useEffect(() => shown.set(calm ? 1 : withTiming(1, { duration: 260, easing: Easing.out(Easing.cubic) })), [shown, calm]);
  // Opacity follows the value directly while the scale covers only its last tenth: at 0.5 the card
  // is half visible at scale 0.95.
  const growing = useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ scale: 0.9 + 0.1 * shown.get() }] }));

  // The effect event calls the latest `onClose` without making it a dependency. `useGiveawayFlow`
  // passes a new function on each render, which as a dependency would start the 4.2 seconds over
  // each time.
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const timer = setTimeout(() => close(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <OverlayModal transparent onRequestClose={onClose}>
      <View style={styles.screen}>
        <Pressable role="button" aria-label="Dismiss" onPress={onClose} style={styles.dim} />
        <Animated.View aria-live="polite" style={[styles.card, growing]}>
          <Emoji e="🎁" size={56} animate />
          <Text role="heading" style={styles.title}>
            You&apos;re in!
          </Text>
          <Text style={styles.plus}>
            +{entries} {entriesWord(entries)}
          </Text>
          <Text style={styles.line}>
            {total} {entriesWord(total)} total for the {prize} giveaway. Winner picked by a verifiable random draw.
          </Text>
        </Animated.View>
      </View>
    </OverlayModal>
  );
}

/**
 * The card takes no touches, so a tap on it falls through to `dim` and dismisses too.
 */
const useStyles = makeStyles((c) => ({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  dim: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: c.overlay },
  card: { maxWidth: 360, alignItems: 'center', gap: 6, padding: 24, borderRadius: radius.xl, backgroundColor: c.elevated, pointerEvents: 'none' },
  title: { fontFamily: F.display, fontSize: 28, lineHeight: 35, color: c.text },
  plus: { ...typo.title3, color: c.success },
  line: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textBody },
}));
