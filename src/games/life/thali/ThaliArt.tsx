/*
 * Draws dishes and plates from ready-made pictures. A region's dishes share one wide picture, so
 * DishArt finds the dish's place in ROWS and shows that part alone; ThaliPlateArt puts four of
 * these or empty bowls on a plate.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '@/platform/image';
import { REGIONS } from './thali';
import { KATORI, THALI_PICTURES } from './thaliPictures';

/** Where each dish lies in its region's row. */
const ROWS = new Map(REGIONS.flatMap(({ id, dishes }) => dishes.map(({ name }, i) => [name, { picture: THALI_PICTURES.get(id)!.dishes, i, of: dishes.length }] as const)));
/**
 * Left and top corners in hundredths of the plate's size; each bowl is 32 wide, so the first ends
 * at 49 and the next begins at 52.
 */
const PLACES = [
  [17, 15],
  [52, 15],
  [17, 49],
  [52, 49],
] as const;

export function DishArt({ name, size = 72 }: { name: string; size?: number }) {
  // An unknown name leaves an empty box. For the third dish at size 72 the row shifts left by 144.
  const row = ROWS.get(name);
  return (
    <View aria-hidden style={[styles.dish, { width: size, height: size }]}>
      {row && <Image source={row.picture} cachePolicy="memory-disk" contentFit="fill" style={{ width: row.of * size, height: size, marginLeft: -row.i * size }} />}
    </View>
  );
}

/** A region's thali with what was put on it, in order. */
export function ThaliPlateArt({ region, dishes, size = 96 }: { region: string; dishes: readonly string[]; size?: number }) {
  const unit = size / 100;
  return (
    <View aria-hidden style={{ width: size, height: size, pointerEvents: 'none' }}>
      <Image source={THALI_PICTURES.get(region)?.plate} cachePolicy="memory-disk" style={{ position: 'absolute', width: 104 * unit, height: 104 * unit }} />
      {PLACES.map(([x, y], i) => {
        // Names after the fourth aren't drawn.
        const name = dishes[i];
        return (
          <View key={i} style={{ position: 'absolute', left: x * unit, top: y * unit }}>
            {name === undefined ? (
              <Image source={KATORI} cachePolicy="memory-disk" style={{ width: 32 * unit, height: 32 * unit }} />
            ) : (
              <DishArt name={name} size={32 * unit} />
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ dish: { overflow: 'hidden', pointerEvents: 'none' } });
