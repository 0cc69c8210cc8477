/*
 * Centres an icon in the deep tone of its hue on a rounded tile whose measures follow from `size`:
 * at 48 the icon is 24 and the corners 14.4, while the coloured bottom edge stays 3 thick.
 */
import { View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { IconName } from '@/art/iconNames';
import { COUPLES_ART } from './palettes';

/** An icon on a cream square, the same in every scheme. */
export function Tile({ icon, hue = 'rose', size = 48 }: { icon: IconName; hue?: 'rose' | 'plum'; size?: number }) {
  const color = hue === 'rose' ? COUPLES_ART.roseDeep : COUPLES_ART.plumDeep;
  return (
    <View
      style={{
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        alignSelf: 'center',
        borderRadius: 0.3 * size,
        borderBottomWidth: 3,
        borderBottomColor: color,
        backgroundColor: COUPLES_ART.cream,
      }}
    >
      <Icon name={icon} size={size / 2} color={color} weight="duotone" />
    </View>
  );
}
