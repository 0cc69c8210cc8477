/*
 * A card whose head shows and hides its body. One boolean holds the state: the body is mounted
 * only while it is true, and an effect passes it on to a shared value that turns the chevron.
 * Children therefore lose their own state whenever the card closes.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { knowsCalm } from '@/ui/ease';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { minTouch, radius, typo } from '@/ui/tokens';

interface CollapsibleProps {
  title: string;
  subtitle?: string;
  /**
   * Read on the first render only; changing it later neither opens nor closes the card.
   */
  initiallyOpen?: boolean;
  children: ReactNode;
}

/** A card that opens and closes by its head. */
export function Collapsible({ title, subtitle, initiallyOpen = false, children }: CollapsibleProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const [open, setOpen] = useState(initiallyOpen);
  // Starts at the end that matches the state, so a card that begins open does not swing its
  // chevron on arrival.
  const turn = useSharedValue(Number(initiallyOpen));
  useEffect(() => {
    turn.set(withTiming(Number(open), { duration: 180, ...knowsCalm }));
  }, [open, turn]);
  // The icon points right by itself: closed is 90 degrees, pointing down, and open is 270,
  // pointing up.
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${90 + 180 * turn.get()}deg` }] }));
  const toggle = () => {
    // The head's PressScale has its feedback set to none, so the tap is given here.
    haptic.tap();
    setOpen(!open);
  };
  return (
    <View style={styles.card}>
      <PressScale scaleTo={0.99} feedback="none" role="button" aria-label={title} aria-expanded={open} onPress={toggle} style={styles.head}>
        <View style={styles.titles}>
          <Text style={styles.title}>{title}</Text>
          {subtitle ? (
            <Text numberOfLines={3} style={styles.subtitle}>
              {subtitle}
            </Text>
          ) : null}
        </View>
        <Animated.View style={turning}>
          <Icon name="chevron-right" size={18} color={textMuted} />
        </Animated.View>
      </PressScale>
      {open && (
        <Animated.View entering={FadeIn.duration(160)} style={styles.body}>
          {children}
        </Animated.View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { borderRadius: radius.lg, backgroundColor: c.surface },
  head: { minHeight: minTouch + 8, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  titles: { flex: 1, gap: 2 },
  title: { ...typo.headline, color: c.text },
  subtitle: { ...typo.caption, color: c.textMuted },
  body: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
}));
