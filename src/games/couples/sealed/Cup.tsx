/*
 * Draws one envelope of the board as a button, with its number on the seal while closed and a mail
 * icon once open. It keeps no game state: the parent passes in what is open or disabled, and a
 * press only calls back. Two shared values feed one animated style, one lifting an open envelope
 * and one fading it when the board is dealt again. In calm mode the lift rests at 0 and no fade is
 * started.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { Icon } from '@/art/Icon';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useCalm } from '@/ui/calm';
import { F } from '@/ui/tokens';
import { CALM } from '../kit/feel';
import { makeCouplesStyles, useCT } from '../kit/theme';

interface CupProps {
  /** Its place on the board, from 0. */
  i: number;
  open: boolean;
  /** Counts the deals: each one shuffles the board. */
  shuffleTick: number;
  onPress: () => void;
  disabled: boolean;
  /** On a small phone. */
  low?: boolean;
}

/**
 * Relative curves from (50, 36), drawn around (50, 54), the middle of the seal's viewBox '22 26 56
 * 56'. Moving the shape means moving that box too.
 */
const SEAL = 'M50 36c9-2 12 4 17 6s6 9 4 14-2 10-8 13-10 2-15 2-11-1-15-5-5-9-4-14 2-9 7-12 8-4 14-4Z';

/** An envelope with a dare in it. */
export function Cup({ i, open, shuffleTick, onPress, disabled, low = false }: CupProps) {
  const s = useStyles();
  const c = useCT();
  const calm = useCalm();
  const lift = useSharedValue(0);
  const shown = useSharedValue(1);
  // A duration of 0 in calm mode puts the envelope back at once, even if the setting changes while
  // it is raised.
  useEffect(() => lift.set(withTiming(open && !calm ? -6 : 0, calm ? { ...CALM, duration: 0 } : CALM)), [open, calm, lift]);
  useEffect(() => {
    // Tick 0 is the board the screen opens with, which has not been shuffled and so doesn't blink.
    if (shuffleTick === 0 || calm) return;
    // All envelopes dim together in 140 ms, then come back column by column: `i % 3` gives 120,
    // 180 and 240 ms, so envelope 4 takes 180.
    shown.set(withSequence(withTiming(0.35, { ...CALM, duration: 140 }), withTiming(1, { ...CALM, duration: 120 + (i % 3) * 60 })));
  }, [shuffleTick, calm, i, shown]);
  const moving = useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ translateY: lift.get() }] }));

  const flap = open ? (c.dark ? '#FFC4DC' : '#C9568C') : c.dark ? '#3B3550' : '#FFDDEA';
  return (
    <Animated.View style={[s.place, low && s.low, moving]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Sealed card ${i + 1}${open ? ', open' : ''}`}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={onPress}
        style={[s.card, open && s.open]}
      >
        <View style={StyleSheet.absoluteFill} {...HIDDEN_ART}>
          <Svg width="100%" height="100%" viewBox="0 0 100 120" preserveAspectRatio="none">
            <Path d="M0 120L44 55M100 120L56 55" stroke={c.lineHi} strokeWidth={1.2} />
            <Path d="M-2 -2H102L50 62Z" fill={flap} stroke={c.lineHi} strokeWidth={1.2} />
          </Svg>
        </View>
        {open ? (
          <View style={s.opened}>
            <Icon name="mail-open" size={22} color={c.rose} weight="bold" />
          </View>
        ) : (
          <View style={s.seal}>
            <Svg width={58} height={58} viewBox="22 26 56 56" style={StyleSheet.absoluteFill} {...HIDDEN_ART}>
              <Path d={SEAL} fill={c.dark ? '#D9628F' : '#C9407F'} stroke={c.dark ? '#8E3560' : '#8E2153'} strokeWidth={2} />
            </Svg>
            <Text maxFontSizeMultiplier={1} style={s.number}>
              {i + 1}
            </Text>
          </View>
        )}
      </Pressable>
    </Animated.View>
  );
}

/**
 * At 31.5% of the row three envelopes take 94.5%, which leaves room for gaps and sends the fourth
 * to the next row. `low` raises the aspect ratio from 0.82 to 1.1, making the envelope shorter at
 * the same width.
 */
const useStyles = makeCouplesStyles((c) => ({
  place: { width: '31.5%', aspectRatio: 0.82 },
  low: { aspectRatio: 1.1 },
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: 18, borderWidth: 1.5, borderColor: c.lineHi, backgroundColor: c.glass2 },
  open: { borderColor: c.rose, backgroundColor: c.rose },
  seal: { width: 58, height: 58, alignItems: 'center', justifyContent: 'center' },
  number: { fontFamily: F.display, fontSize: 19, lineHeight: 24, color: '#FFFFFF' },
  opened: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: c.ink },
}));
