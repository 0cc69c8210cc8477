/*
 * Lays a foil over its children and takes it off when either kind of foil calls reveal. Both kinds
 * get the same size, colour and callback, so the choice between them changes only how the finger
 * opens the card. The children are mounted from the start, but stay hidden from screen readers
 * until the foil goes.
 */
import { type ComponentType, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { cpPlay } from '../kit/sounds';
import { useMM } from '../kit/theme';
import type { FoilProps } from './FoilProps';
import { HoldFoil } from './HoldFoil';

interface ScratchFoilProps {
  width: number;
  height: number;
  /** The foil to scratch, once the canvas is there; until then, and without one, it is held. */
  Foil?: ComponentType<FoilProps> | null;
  onReveal?: () => void;
  children: ReactNode;
}

/** A card under foil. A new card needs a new one. */
export function ScratchFoil({ width, height, Foil, onReveal, children }: ScratchFoilProps) {
  const { foil } = useMM();
  // Goes only from false to true; nothing here puts the foil back.
  const [open, setOpen] = useState(false);
  const reveal = () => {
    // Once a render has seen the card open, its reveal does nothing, so haptics, sound and
    // onReveal aren't repeated.
    if (open) return;
    setOpen(true);
    haptic.success();
    cpPlay('reveal', undefined, true);
    onReveal?.();
  };
  return (
    <View style={{ width, height }}>
      <View aria-hidden={!open} style={styles.card}>
        {children}
      </View>
      {!open && (
        <Animated.View exiting={FadeOut.duration(220)} style={styles.foil}>
          {Foil ? <Foil width={width} height={height} color={foil} onReveal={reveal} /> : <HoldFoil width={width} height={height} color={foil} onReveal={reveal} />}
          {Foil && (
            <Text maxFontSizeMultiplier={1.2} style={styles.caption}>
              Scratch to open
            </Text>
          )}
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  foil: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: 22 },
  caption: { position: 'absolute', bottom: 10, alignSelf: 'center', fontFamily: F.bold, fontSize: 13, color: '#0E1A1F', pointerEvents: 'none' },
});
