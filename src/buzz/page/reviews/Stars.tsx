import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useColors } from '@/ui/theme';
import { StarGlyph } from './StarGlyph';
import { starFills } from './starMaths';

const SIZES = { sm: 13, md: 18, lg: 34 };

/** The side of one star, by name or in points. */
export type StarSize = keyof typeof SIZES | number;

export const starSide = (size: StarSize): number => (typeof size === 'number' ? size : SIZES[size]);

interface StarsProps {
  value: number;
  size?: StarSize;
  empty?: string;
  gap?: number;
  style?: StyleProp<ViewStyle>;
}

/** An average in five stars. Whoever shows them says the rating in words of their own. */
export const Stars = memo(function Stars({ value, size = 'md', empty, gap, style }: StarsProps) {
  const { borderStrong } = useColors();
  const side = starSide(size);
  return (
    <View {...HIDDEN_ART} style={[{ flexDirection: 'row', gap: gap ?? Math.round(side * 0.12) }, style]}>
      {starFills(value).map((fill, i) => (
        <StarGlyph key={i} fill={fill} size={side} empty={empty ?? borderStrong} />
      ))}
    </View>
  );
});
