/*
 * Offers a round button that starts or stops the reading of one text, and shows how far that has
 * come. useSpeaker supplies the state: loading swaps the icon for dots, and playing fills the
 * icon, lights the button and sends out two rings.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withRepeat, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { usePrefs } from '@/ui/prefs';
import { PALETTES } from '@/ui/theme';
import { C } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useLoop } from '@/ui/useLoop';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { useSpeaker } from './useSpeaker';

interface SpeakerButtonProps {
  text: string;
  lang?: string;
  /** Of what it lies on: cards are paper in every scheme. */
  tone?: 'light' | 'dark';
  style?: StyleProp<ViewStyle>;
}

const SIZE = 48;
/**
 * The rings start 0 and 550 ms in, half of this duration, so one is halfway in time when the other
 * sets off.
 */
const pulsing = { duration: 1100, easing: Easing.out(Easing.quad) };

/** Reads a card aloud, or stops. */
export function SpeakerButton({ text, lang, tone = 'light', style }: SpeakerButtonProps) {
  const { state, speak, stop } = useSpeaker(text);
  // Reduced motion leaves the rings out altogether; the filled icon and lit background still tell
  // that it is playing.
  const reduceMotion = usePrefs((prefs) => prefs.reduceMotion);
  const playing = state === 'playing';
  const dark = tone === 'dark';
  const ink = dark ? C.white : PALETTES.light.blue;
  const lit = dark ? 'rgba(255,255,255,0.32)' : '#CDEEFD';
  const rest = dark ? 'rgba(255,255,255,0.18)' : PALETTES.light.blueSoft;
  // A press while loading also stops, so a slow reading can be called off. After an error a press
  // tries again.
  return (
    <View style={[styles.box, style]}>
      {!reduceMotion && [0, 550].map((delay) => <SoundRing key={delay} delay={delay} color={ink} playing={playing} />)}
      <PressScale
        accessibilityLabel={playing ? 'Stop reading' : 'Read aloud'}
        hitSlop={6}
        onPress={() => (playing || state === 'loading' ? stop() : void speak(text, lang))}
        style={[styles.button, { backgroundColor: playing ? lit : rest }]}
      >
        {state === 'loading' ? <ThinkingDots color={ink} /> : <Icon name="speaker" size={24} color={ink} weight={playing ? 'fill' : 'bold'} />}
      </PressScale>
    </View>
  );
}

function SoundRing({ delay, color, playing }: { delay: number; color: string; playing: boolean }) {
  const p = useSharedValue(0);
  // The delay stands outside the repeat, so it is waited for once and the rings keep their
  // distance. Each round jumps from 1 back to 0, which goes unseen because the ring is fully
  // transparent at 1.
  useLoop(() => p.set(playing ? withDelay(delay, withRepeat(withTiming(1, pulsing), -1)) : 0), [p], [playing], { forever: true });
  // Halfway, at p = 0.5, the opacity is 0.275 and the scale 1.3.
  const spreading = useAnimatedStyle(() => ({ opacity: playing ? 0.55 * (1 - p.get()) : 0, transform: [{ scale: 1 + 0.6 * p.get() }] }));
  return <Animated.View style={[styles.ring, { borderColor: color }, spreading]} />;
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE },
  button: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center', borderRadius: SIZE / 2 },
  ring: { position: 'absolute', width: SIZE, height: SIZE, borderRadius: SIZE / 2, borderWidth: 2, pointerEvents: 'none' },
});
