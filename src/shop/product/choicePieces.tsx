/*
 * Draws the controls for choosing a colour, a size and a quantity. None of them holds the choice:
 * the parent passes in the current value, a press calls back, and the new look follows from the
 * next props. Colours and sizes act as radio buttons and tick through a shared wrapper, while the
 * quantity buttons get their tick from PressScale.
 */
import { Pressable, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { dense, fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius, spring, typo } from '@/ui/tokens';

/**
 * Builds a press handler that gives the haptic tick first and then runs the callback.
 */
const tickThen = (then: () => void) => () => {
  haptic.tick();
  then();
};

interface SwatchProps {
  hex: string;
  name: string;
  active: boolean;
  /** Sold out. */
  out: boolean;
  onPress: () => void;
}

/**
 * A sold-out colour is paled and struck through but can still be pressed, unlike a size that is
 * disabled. Its label says that it is sold out.
 */
export function Swatch({ hex, name, active, out, onPress }: SwatchProps) {
  const styles = useStyles();
  const calm = useCalm();
  // Turning active takes the ring from opacity 0 and scale 0.85 to 1 and 1, and back again. When
  // calm, both are timed over 120 ms instead of springing.
  const ringing = useAnimatedStyle(() => {
    const v = calm ? withTiming(Number(active), { duration: 120, ...knowsCalm }) : withSpring(Number(active), spring.snappy);
    return { opacity: v, transform: [{ scale: calm ? withTiming(active ? 1 : 0.85, { duration: 120, ...knowsCalm }) : withSpring(active ? 1 : 0.85, spring.snappy) }] };
  });
  return (
    <Pressable role="radio" aria-checked={active} aria-selected={active} aria-label={out ? `${name}, sold out` : name} onPress={tickThen(onPress)} style={styles.swatch}>
      <Animated.View style={[styles.ring, ringing]} />
      <View style={[styles.disc, { backgroundColor: hex }, out && styles.pale]} />
      {out && <View style={styles.slash} />}
    </Pressable>
  );
}

interface SizeChipProps {
  label: string;
  hint: string | null;
  active: boolean;
  disabled: boolean;
  width: number;
  onPress: () => void;
}

/**
 * Sizes the chip by the given width and lets only the hint below run 16 wider. Being disabled wins
 * over any hint, both in the spoken label and in the visible text.
 */
export function SizeChip({ label, hint, active, disabled, width, onPress }: SizeChipProps) {
  const styles = useStyles();
  const growing = useAnimatedStyle(() => ({ transform: [{ scale: withSpring(active ? 1.04 : 1, { ...spring.snappy, ...knowsCalm }) }] }));
  // A hint of "Only 2 left" is spoken in full, while the line under the chip drops "Only " and
  // shows "2 left". With no hint that line holds a space, so it keeps its height and the chips in
  // a row stay level.
  const state = disabled ? ', out of stock' : hint ? `, ${hint}` : '';
  return (
    <View style={styles.sizeColumn}>
      <Animated.View style={growing}>
        <Pressable
          role="radio"
          aria-checked={active}
          aria-selected={active}
          aria-disabled={disabled}
          aria-label={`Size ${label}${state}`}
          disabled={disabled}
          onPress={tickThen(onPress)}
          style={[styles.size, { width }, active && styles.chosen, disabled && styles.pale]}
        >
          <Text {...fitOne(0.7)} style={[styles.sizeLabel, active && styles.chosenLabel]}>
            {label}
          </Text>
        </Pressable>
      </Animated.View>
      <Text {...dense} numberOfLines={1} style={[styles.hint, { maxWidth: width + 16 }, !disabled && styles.few]}>
        {disabled ? 'Sold out' : (hint?.replace(/^Only /, '') ?? ' ')}
      </Text>
    </View>
  );
}

interface StepperProps {
  value: number;
  min: number;
  max: number;
  onChange: (value: number) => void;
}

/**
 * Steps the quantity by one within min and max, both included.
 */
export function Stepper({ value, min, max, onChange }: StepperProps) {
  const styles = useStyles();
  const step = (by: 1 | -1, sign: string, label: string) => {
    // With value 1, min 1 and max 5, only minus is off; at 5, only plus. If max falls below min,
    // as with 1, 1 and 0, both are off. A value in range therefore can't be stepped out of it.
    const off = by < 0 ? value <= min : value >= max;
    return (
      <PressScale feedback="tick" aria-label={label} aria-disabled={off} disabled={off} onPress={() => onChange(value + by)} style={styles.step}>
        <Text {...dense} style={[styles.sign, off && styles.pale]}>
          {sign}
        </Text>
      </PressScale>
    );
  };
  return (
    <View style={styles.stepper}>
      {step(-1, '−', 'Decrease quantity')}
      <Text {...dense} aria-live="polite" aria-label={`Quantity ${value}`} style={styles.value}>
        {value}
      </Text>
      {step(1, '+', 'Increase quantity')}
    </View>
  );
}

/**
 * The ring and the slash are positioned absolutely, so showing either one doesn't move the disc.
 * Tabular digits and a minimum width keep the stepper steady as the number changes.
 */
const useStyles = makeStyles((c) => ({
  swatch: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', inset: 2, borderRadius: 22, borderWidth: 3, borderColor: c.green },
  disc: { width: 32, height: 32, borderRadius: 16, borderWidth: 1, borderColor: c.borderStrong },
  slash: { position: 'absolute', width: 40, height: 2, borderRadius: 1, transform: [{ rotate: '-45deg' }], backgroundColor: c.textMuted },
  pale: { opacity: 0.35 },
  sizeColumn: { alignItems: 'center', gap: 4 },
  size: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6, borderRadius: radius.sm, borderWidth: 1.5, borderColor: c.chipBorder, backgroundColor: c.surface },
  chosen: { borderColor: c.green, backgroundColor: c.green },
  sizeLabel: { fontFamily: F.heavy, fontSize: 15, color: c.text },
  chosenLabel: { color: c.white },
  hint: { ...typo.caption, fontSize: 11.5, lineHeight: 15, color: c.textMuted },
  few: { fontFamily: F.heavy, color: c.warning },
  stepper: { flexDirection: 'row', alignItems: 'center', borderRadius: radius.md, backgroundColor: c.surface2 },
  step: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  sign: { fontFamily: F.heavy, fontSize: 22, lineHeight: 28, color: c.text },
  value: { minWidth: 28, textAlign: 'center', fontFamily: F.black, fontSize: 17, fontVariant: ['tabular-nums'], color: c.text },
}));
