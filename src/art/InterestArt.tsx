/*
 * Shows an interest by name: its own layered drawing if the table has one, else the brand icon of
 * that name. Both get the same size and style, so the caller need not know which was found.
 */
import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { HIDDEN_ART } from './hiddenArt';
import { QZIcon } from './QZIcon';
import { INTEREST_DRAWINGS, type InterestShape } from './drawings/interestDrawings';

interface InterestArtProps {
  /** An interest drawing, or else a brand icon. */
  name: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Looks at own keys only: a name such as `constructor` would otherwise find an inherited member,
 * and `map` would fail on it.
 */
const drawingOf = (name: string): InterestShape[] | undefined =>
  Object.hasOwn(INTEREST_DRAWINGS, name) ? INTEREST_DRAWINGS[name as keyof typeof INTEREST_DRAWINGS] : undefined;

export const InterestArt = memo(function InterestArt({ name, size = 24, style }: InterestArtProps) {
  const shapes = drawingOf(name);
  if (!shapes) return <QZIcon name={name} size={size} style={style} />;
  // Shapes are painted in list order, later ones on top. One that gives neither fill nor line
  // stays invisible, as both default to `none`.
  return (
    <View style={[{ width: size, height: size }, style]} {...HIDDEN_ART}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        {shapes.map(({ d, fill = 'none', line = 'none', width }, i) => (
          <Path key={i} d={d} fill={fill} stroke={line} strokeWidth={width} strokeLinecap="round" strokeLinejoin="round" />
        ))}
      </Svg>
    </View>
  );
});
