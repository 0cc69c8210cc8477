/*
 * Draws a titled card that groups fields of a form, with an icon on a tinted tile, and lets it
 * slide in after an optional delay. It also holds the text scaling that the neighbouring form
 * components spread into their own texts.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { Icon, type IconName } from '@/art/Icon';
import { capital } from '@/core/capital';
import { useCalm } from '@/ui/calm';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

/**
 * Each tint needs two theme colours, one for the tile and one for the icon on it.
 */
export type Tint = 'blue' | 'orange' | 'purple' | 'yellow' | 'pink' | 'green';

interface CardProps {
  title: string;
  icon: IconName;
  tint: Tint;
  /** How long after the screen it arrives, in ms. */
  delay?: number;
  children: ReactNode;
}

/**
 * The delay comes on top of this: a card with a delay of 80 has settled 340 ms after it was
 * mounted.
 */
const ARRIVAL_MS = 260;
/** How far the form's words grow with the phone's. */
export const formText = { maxFontSizeMultiplier: 1.3 };

/** Fields of the profile that belong together. */
export function Card({ title, icon, tint, delay = 0, children }: CardProps) {
  const styles = useStyles();
  const colors = useColors();
  const calm = useCalm();
  // For 'blue' this gives 'onBlueSoft', the partner of the tile's 'blueSoft'. as const keeps the
  // literal type, without which the name could not index the colours.
  const on = `on${capital(tint)}Soft` as const;
  return (
    <Animated.View entering={calm ? undefined : FadeInDown.duration(ARRIVAL_MS).delay(delay)} style={styles.card}>
      <View style={styles.head}>
        <View style={[styles.tile, { backgroundColor: colors[`${tint}Soft`] }]}>
          <Icon name={icon} size={17} color={colors[on]} />
        </View>
        <Text {...formText} role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
      </View>
      {children}
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { gap: 16, padding: 16, borderRadius: radius.xl, borderWidth: 1.5, borderColor: c.border, backgroundColor: c.surface },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tile: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  title: { flex: 1, fontFamily: F.display, fontSize: 18, letterSpacing: -0.3, color: c.text },
}));
