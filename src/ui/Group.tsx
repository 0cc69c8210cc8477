/*
 * Shows a titled card with an optional note under it, which fades in as it is mounted. The card's
 * look comes from the shared settings styles; only the gap between the three parts is set here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';
import { useCalm } from './calm';
import { useSettingsStyles } from './settingsStyles';

const ARRIVAL_MS = 240;

interface GroupProps {
  title?: string;
  note?: ReactNode;
  children: ReactNode;
  /** How long after the screen it arrives, in ms. */
  delay?: number;
}

/** A card of settings that belong together. */
export function Group({ title, note, children, delay = 0 }: GroupProps) {
  const styles = useSettingsStyles();
  // In calm mode the card fades in where it stands, without the movement.
  const arrival = useCalm() ? FadeIn : FadeInUp;
  return (
    <Animated.View entering={arrival.duration(ARRIVAL_MS).delay(delay)} style={layout.group}>
      {title && (
        <Text role="heading" aria-level={2} style={styles.groupTitle}>
          {title}
        </Text>
      )}
      <View style={styles.card}>{children}</View>
      {typeof note === 'string' ? <Text style={styles.note}>{note}</Text> : note}
    </Animated.View>
  );
}

/**
 * The gap applies only between parts that are there, so a group without title or note has no empty
 * space.
 */
const layout = StyleSheet.create({ group: { gap: 8 } });
