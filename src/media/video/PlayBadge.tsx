import { View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { IconName } from '@/art/iconNames';
import { C } from '@/ui/tokens';
import { vc } from '../videoStyles';

/** Says in the middle of a still picture that it can move. */
export function PlayBadge({ size = 58, icon = 'play' }: { size?: number; icon?: IconName }) {
  return (
    <View style={[vc.cover, vc.center, vc.untouched]}>
      <View style={[{ width: size, height: size, borderRadius: size / 2 }, vc.center, vc.glass, vc.ring]}>
        <Icon
          name={icon}
          weight="fill"
          size={size / 2}
          color={C.white}
          // A triangle's weight lies left of its middle.
          style={icon === 'play' && { marginLeft: size * 0.06 }}
        />
      </View>
    </View>
  );
}
