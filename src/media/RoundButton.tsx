/*
 * Draws a round, labelled icon button whose touch area may reach past its edge, on glass unless a
 * fill colour is given.
 */
import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { C } from '@/ui/tokens';
import { vc } from './videoStyles';

interface RoundButtonProps {
  icon: IconName;
  label: string;
  size: number;
  mirrored?: boolean;
  /** Instead of the usual glass. */
  fill?: string;
  onPress: () => void;
  children?: ReactNode;
}

/** A control on top of pictures. */
export function RoundButton({ icon, label, size, mirrored, fill, onPress, children }: RoundButtonProps) {
  // The touch area is padded to 64 across: size 40 gets 12 on each side, size 76 none. Children
  // share the circle with the icon, which then has a fixed size of 20.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={Math.max(0, (64 - size) / 2)}
      onPress={onPress}
      style={({ pressed }) => [
        { width: size, height: size, borderRadius: size / 2, opacity: pressed ? 0.7 : 1 },
        vc.center,
        fill === undefined ? vc.glass : { backgroundColor: fill },
      ]}
    >
      <Icon name={icon} weight={size > 40 ? 'fill' : 'regular'} mirrored={mirrored} size={children ? 20 : size / 2} color={C.white} />
      {children}
    </Pressable>
  );
}
