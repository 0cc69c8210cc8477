import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { GuessPack } from '../guessPacks';

interface PackCardProps {
  pack: GuessPack;
  index: number;
  on: boolean;
  onPress: () => void;
}

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

export function PackCard({ pack: { title, blurb, emoji, colors }, index, on, onPress }: PackCardProps) {
  const lift = useSharedValue(on ? 1 : 0);
  useEffect(() => lift.set(withSpring(on ? 1 : 0, { damping: 16, stiffness: 260, mass: 1 })), [on, lift]);
  const lifted = useAnimatedStyle(() => ({ transform: [{ translateY: -4 * lift.get() }, { scale: 1 + 0.015 * lift.get() }] }));
  return (
    <Animated.View entering={FadeIn.delay(40 * index).duration(160)} style={lifted}>
      <PressScale role="radio" aria-label={`${title}. ${blurb}`} aria-checked={on} feedback="tick" sound="tap" onPress={onPress}>
        <LinearGradient colors={colors} start={START} end={END} style={[styles.card, on && styles.on]}>
          <Text allowFontScaling={false} style={styles.emoji}>
            {emoji}
          </Text>
          <View style={styles.words}>
            <Text style={styles.title}>{title}</Text>
            <Text numberOfLines={2} style={styles.blurb}>
              {blurb}
            </Text>
          </View>
          <View style={[styles.mark, on && styles.marked]}>{on && <Icon name="check" size={17} color="#081216" weight="bold" />}</View>
        </LinearGradient>
      </PressScale>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 76,
    padding: 12,
    borderRadius: radius.lg,
    borderWidth: 3,
    borderColor: 'transparent',
  },
  on: { borderColor: '#FFFFFF' },
  emoji: { fontSize: 36 },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.display, fontSize: 19, lineHeight: 23, letterSpacing: -0.3, color: '#081216' },
  blurb: { fontFamily: F.bold, fontSize: 13, lineHeight: 17, color: '#081216' },
  mark: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14, borderWidth: 2, borderColor: 'rgba(8,18,22,0.55)' },
  marked: { borderColor: '#FFFFFF', backgroundColor: '#FFFFFF' },
});
