/*
 * Shows the order: city, dish, the time left, and a chip for each layer from the bottom up. The
 * parent owns the clock and gives it as a function, so the bar reads the elapsed time only when it
 * mounts or starts to run. From there one linear animation drains it without further renders. The
 * chips follow the props: which place is next and which are locked.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { knowsCalm } from '@/ui/ease';
import { dense, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { type BiryaniStyle, ing, ROLES, ticketMs } from './biryani';
import { ROLE_COLORS } from './roleColors';

interface OrderTicketProps {
  style: BiryaniStyle;
  /** The place that is filled next. */
  next: number;
  /**
   * Runs parallel to the style's layers: entry i tells whether layer i is settled.
   */
  locked: readonly boolean[];
  /** How long has been built already. */
  elapsed: () => number;
  running: boolean;
  tip: number | null;
}

export function OrderTicket({ style, next, locked, elapsed, running, tip }: OrderTicketProps) {
  const total = ticketMs(style.layers.length);
  // The part of the time that is left, from 1 down to 0. It is held at 0 when more time has passed
  // than the ticket allows.
  const left = useSharedValue(Math.max(0, 1 - elapsed() / total));
  // Read through an effect event, so a new elapsed function does not restart the bar.
  const partNow = useEffectEvent(() => Math.max(0, 1 - elapsed() / total));
  // Each start takes the true part from the clock, since the bar may have stood still. With a
  // quarter of the time gone, it is set to 0.75 and drains over 0.75 of the total, which keeps the
  // speed the same after each pause.
  useEffect(() => {
    if (!running) return;
    const part = partNow();
    left.set(part);
    left.set(withTiming(0, { duration: part * total, easing: Easing.linear, ...knowsCalm }));
    // Stops the bar where it stands when running turns false; otherwise it would drain on through
    // a pause.
    return () => cancelAnimation(left);
  }, [running, total, left]);
  // Green down to 0.55, orange down to 0.25, then red. Both limits belong to the brighter stage.
  const draining = useAnimatedStyle(() => {
    const part = left.get();
    return { width: `${100 * part}%`, backgroundColor: part >= 0.55 ? '#41A615' : part >= 0.25 ? '#ED7006' : '#D92D20' };
  });
  const labels = style.layers.map((id) => ROLES[ing(id).role]);
  return (
    <View style={styles.ticket}>
      <View style={styles.row}>
        <View style={styles.city}>
          <Icon name="location" size={11} color={C.white} weight="fill" />
          <Text {...dense} style={styles.cityName}>
            {style.city.toUpperCase()}
          </Text>
        </View>
        <Text {...fitOne(0.75)} style={styles.name}>
          {style.name} biryani
        </Text>
        {tip === null ? (
          <Icon name="clock" size={14} color="#7A3E12" weight="bold" />
        ) : (
          <Text {...dense} style={styles.tip}>
            +{tip} tip
          </Text>
        )}
        <View style={styles.track}>
          <Animated.View style={[styles.time, draining]} />
        </View>
      </View>
      <View accessible accessibilityLabel={`Layers bottom to top: ${labels.join(', ')}`} style={styles.chips}>
        {style.layers.map((id, i) => {
          // The suffix 40 is a hex alpha of about a quarter, which pales the chips that are not
          // locked. It works only while back is a colour of six hex digits.
          const { back, text, edge } = ROLE_COLORS[ing(id).role];
          return (
            <View key={id} style={[styles.chip, { flexGrow: labels[i]!.length + 2, borderColor: i === next ? '#3B1A0C' : edge, backgroundColor: locked[i] ? back : `${back}40` }]}>
              <Text {...fitOne(0.7, 1)} style={[styles.label, locked[i] && { color: text }]}>
                {locked[i] ? '✓' : i + 1} {labels[i]}
              </Text>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/**
 * A chip has a flexBasis of 0, so its width comes from flexGrow alone, apart from padding and
 * border: labels of 4 and 8 letters share the row as 6 to 10. The 2 leaves room for the number or
 * tick and its space.
 */
const styles = StyleSheet.create({
  ticket: { gap: 5, paddingHorizontal: 9, paddingVertical: 7, borderRadius: 14, backgroundColor: '#FFF6E6' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  city: { flexDirection: 'row', alignItems: 'center', gap: 2, paddingHorizontal: 6, paddingVertical: 1, borderRadius: 8, backgroundColor: '#B3301F' },
  cityName: { fontFamily: F.black, fontSize: 10.5, lineHeight: 15, letterSpacing: 0.4, color: C.white },
  name: { flex: 1, minWidth: 0, fontFamily: F.display, fontSize: 16, lineHeight: 20, letterSpacing: -0.3, color: '#3B1A0C' },
  tip: { fontFamily: F.heavy, fontSize: 11, lineHeight: 15, color: '#7A3E12' },
  track: { width: 46, height: 8, overflow: 'hidden', borderRadius: 4, backgroundColor: '#E9D3B4' },
  time: { height: 8, borderRadius: 4 },
  chips: { flexDirection: 'row', gap: 3 },
  chip: { flexBasis: 0, minWidth: 0, alignItems: 'center', paddingHorizontal: 1, borderWidth: 1.5, borderRadius: 8 },
  label: { fontFamily: F.black, fontSize: 10.5, lineHeight: 17, letterSpacing: -0.2, color: '#3B1A0C' },
});
