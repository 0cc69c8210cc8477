import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useColors } from '@/ui/theme';
import { Emoji } from './Emoji';
import { Icon } from './Icon';
import { iconForEmoji, type IconName } from './iconNames';

interface UIGlyphProps {
  e?: string | null;
  name?: IconName;
  size?: number;
  color?: string;
  active?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A slot that holds an icon or an emoji: a line icon where one fits, else the emoji as art. */
export const UIGlyph = memo(function UIGlyph({ e, name, size = 20, color, active, style }: UIGlyphProps) {
  const colors = useColors();
  const icon = name ?? iconForEmoji(e);
  if (icon) return <Icon name={icon} size={size} color={color ?? colors.text} active={active} style={style} />;
  return e ? <Emoji e={e} size={size} style={style} /> : null;
});
