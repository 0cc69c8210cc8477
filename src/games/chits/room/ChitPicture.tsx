import { StyleSheet, View } from 'react-native';
import { Image } from '@/platform/image';
import themes from '../content/chitThemes.json';

/** A theme's drawings on one sheet, in the order of its chits. */
const SHEETS: Readonly<Record<keyof typeof themes, number>> = {
  movies: require('../../../../assets/games/chits/movies.webp'),
  food: require('../../../../assets/games/chits/food.webp'),
  campus: require('../../../../assets/games/chits/campus.webp'),
  cricket: require('../../../../assets/games/chits/cricket.webp'),
};
const COLUMNS = 6;
const PLACES = new Map(
  (Object.keys(SHEETS) as (keyof typeof themes)[]).flatMap((theme) =>
    themes[theme].map((chit, i) => [chit, { sheet: SHEETS[theme], column: i % COLUMNS, row: Math.floor(i / COLUMNS) }] as const),
  ),
);

/** Each chit has a drawing of its own, so that a hand can be sorted by eye. */
export function ChitPicture({ chit, size }: { chit: string; size: number }) {
  const place = PLACES.get(chit);
  if (!place) return null;
  const edge = COLUMNS * size;
  return (
    <View aria-hidden style={[styles.cell, { width: size, height: size }]}>
      <Image source={place.sheet} cachePolicy="memory-disk" contentFit="fill" style={{ width: edge, height: edge, marginLeft: -size * place.column, marginTop: -size * place.row }} />
    </View>
  );
}

const styles = StyleSheet.create({ cell: { overflow: 'hidden', pointerEvents: 'none' } });
