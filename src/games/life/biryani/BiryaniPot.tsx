import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '@/platform/image';
import { INGREDIENT_PICTURES, KITCHEN } from './biryaniPictures';

/** Drawn on a board of 300 x 360, of which a pot without its stove shows this part. */
export const POT_BOX = { x: -10, y: 64, w: 320, h: 244 };
const FLOOR = 284;
const INSIDE = 166;

export const bandHeight = (places: number): number => INSIDE / places;
export const bandTop = (slot: number, places: number): number => FLOOR - (slot + 1) * bandHeight(places);

interface PieceProps {
  source: number | undefined;
  box: readonly [x: number, y: number, w: number, h: number];
  unit: number;
  origin?: { x: number; y: number };
}

/** A picture at its place on the board. */
export const Piece = ({ source, box: [x, y, w, h], unit, origin = POT_BOX }: PieceProps) => (
  <Image
    source={source}
    cachePolicy="memory-disk"
    contentFit="fill"
    style={[styles.piece, { left: (x - origin.x) * unit, top: (y - origin.y) * unit, width: w * unit, height: h * unit }]}
  />
);

/** Layers are as wide as the pot at its widest: this hides what would stick out behind the copper. */
const BELLY = { x: 26, y: 106 };
const rounded = (unit: number) => ({
  left: (BELLY.x - POT_BOX.x) * unit,
  top: (BELLY.y - POT_BOX.y) * unit,
  width: 248 * unit,
  height: 185 * unit,
  borderTopLeftRadius: 60 * unit,
  borderTopRightRadius: 60 * unit,
  borderBottomLeftRadius: 90 * unit,
  borderBottomRightRadius: 90 * unit,
});

interface BiryaniPotProps {
  layers: readonly (string | null)[];
  width: number;
  /** Dough round the rim. */
  sealed?: boolean;
  children?: ReactNode;
}

/** The handi, open in front: dark inside, the layers from the bottom up, then its copper. */
export function BiryaniPot({ layers, width, sealed = false, children }: BiryaniPotProps) {
  const unit = width / POT_BOX.w;
  const h = bandHeight(layers.length);
  const whole = [POT_BOX.x, POT_BOX.y, POT_BOX.w, POT_BOX.h] as const;
  return (
    <View style={{ width, height: POT_BOX.h * unit }}>
      <Piece source={KITCHEN.potBack} box={whole} unit={unit} />
      <View style={[styles.piece, styles.belly, rounded(unit)]}>
        {layers
          .map((id, slot) => id && <Piece key={id} source={INGREDIENT_PICTURES.get(id)?.band} box={[0, bandTop(slot, layers.length) - h / 4, 300, (54 / 32) * h]} unit={unit} origin={BELLY} />)
          .toReversed()}
      </View>
      <Piece source={KITCHEN.potFront} box={whole} unit={unit} />
      {sealed && <Piece source={KITCHEN.sealed} box={[30, 64, 240, 60]} unit={unit} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ piece: { position: 'absolute', pointerEvents: 'none' }, belly: { overflow: 'hidden' } });
