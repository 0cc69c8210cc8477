import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useSquashPop } from '@/motion/feedback/useSquashPop';
import { dense, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import type { MiniHeaderProps } from '../minigames/miniRound';
import { clockText, fuelOf } from './raceClock';

/** The street runs on behind it. */
export const RACE_HEADER = 78;
const HURRY = 10;
const URGENT = 5;

interface RaceHeaderProps extends MiniHeaderProps {
  title: string;
  /** Rides at the end of the road; 20 wide. */
  rider: ReactNode;
  /** What saves a run in its last seconds. */
  urgent: string;
  fuel: string;
}

/** The time left as a road that gets shorter, with somebody at its end. */
export function RaceHeader({ label, seconds, total, onClose, pulse, title, rider, urgent, fuel: color }: RaceHeaderProps) {
  const { top } = useSafeAreaInsets();
  const popping = useSquashPop(pulse, 1.25);
  const low = seconds <= HURRY;
  const fuel = `${fuelOf(seconds) * 100}%` as const;
  return (
    <View style={styles.head}>
      <LinearGradient colors={['rgba(14,16,40,0.66)', 'rgba(14,16,40,0.26)', 'rgba(14,16,40,0)']} style={[styles.shade, { top: -top }]} />
      <View style={styles.row}>
        <Pressable accessibilityRole="button" accessibilityLabel="Pause or quit" hitSlop={10} onPress={onClose} style={styles.close}>
          <Icon name="close" size={22} color={C.white} weight="bold" />
        </Pressable>
        <View style={styles.words}>
          <Text {...fitOne()} style={styles.label}>
            {label}
          </Text>
          <Text {...fitOne()} role="heading" style={styles.title}>
            {title}
          </Text>
        </View>
        <Animated.View
          accessible
          accessibilityLabel={`${seconds} seconds left`}
          accessibilityLiveRegion={low ? 'polite' : 'none'}
          style={[styles.timer, low && styles.timerLow, popping]}
        >
          <Icon name="clock" size={18} color={low ? C.white : INK} weight="fill" />
          <Text {...dense} style={[styles.seconds, low && styles.secondsLow]}>
            {clockText(seconds)}
          </Text>
        </Animated.View>
      </View>
      <View style={styles.track} aria-hidden importantForAccessibility="no-hide-descendants" accessibilityElementsHidden>
        <View style={styles.road}>
          <View style={[styles.fuel, { width: fuel, backgroundColor: color }, low && styles.fuelLow]} />
        </View>
        <View style={[styles.auto, { left: fuel }]}>
          {rider}
        </View>
        <Text {...dense} style={styles.ran}>
          {clockText(Math.max(0, total - seconds))}
        </Text>
      </View>
      {seconds > 0 && seconds <= URGENT && (
        <View accessibilityLiveRegion="polite" style={styles.urgent}>
          <Text {...fitOne()} style={styles.urgentText}>
            {urgent}
          </Text>
        </View>
      )}
    </View>
  );
}

const INK = '#081216';
const styles = StyleSheet.create({
  head: { height: RACE_HEADER, zIndex: 5 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: -40, pointerEvents: 'none' },
  row: { height: 50, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 10, paddingRight: 12 },
  close: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(8,18,22,0.5)' },
  words: { flex: 1, minWidth: 0 },
  label: { fontFamily: F.heavy, fontSize: 12, lineHeight: 15, color: '#FFD25A' },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.4, color: C.white },
  timer: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 36, paddingLeft: 10, paddingRight: 13, borderRadius: 18, backgroundColor: '#FFC21A', borderBottomWidth: 4, borderBottomColor: '#C2560B' },
  timerLow: { backgroundColor: C.red, borderBottomColor: C.redDark },
  seconds: { fontFamily: F.display, fontSize: 18, color: INK, fontVariant: ['tabular-nums'] },
  secondsLow: { color: C.white },
  track: { height: 20, marginTop: 4, marginLeft: 14, marginRight: 54, justifyContent: 'center' },
  road: { height: 10, borderRadius: 5, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.28)' },
  fuel: { height: 10, borderRadius: 5 },
  fuelLow: { backgroundColor: C.red },
  auto: { position: 'absolute', top: -3, marginLeft: -10 },
  ran: { position: 'absolute', right: -46, width: 42, textAlign: 'right', fontFamily: F.black, fontSize: 13, lineHeight: 20, color: C.white, fontVariant: ['tabular-nums'] },
  urgent: { position: 'absolute', top: RACE_HEADER + 104, alignSelf: 'center', maxWidth: '92%', paddingVertical: 6, paddingHorizontal: 14, borderRadius: 16, backgroundColor: C.redDark, pointerEvents: 'none' },
  urgentText: { fontFamily: F.black, fontSize: 13, color: C.white },
}); // prettier-ignore
