/*
 * Draws a round sound button whose state belongs to the caller: the icon shows how the sound
 * stands now, while the label says what a press will do.
 */
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/art/Icon';
import { C } from '@/ui/tokens';
import { vc } from '../videoStyles';

interface MuteButtonProps {
  muted: boolean;
  onPress: () => void;
  /**
   * Width and height; `hitSlop` adds 10 on each side, so the usual 30 answers touches across 50.
   */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

export function MuteButton({ muted, onPress, size = 30, style }: MuteButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={muted ? 'Unmute' : 'Mute'}
      hitSlop={10}
      onPress={onPress}
      style={[{ width: size, height: size, borderRadius: size / 2 }, vc.center, vc.glass, style]}
    >
      <Icon name={muted ? 'speaker-off' : 'speaker'} size={size * 0.53} color={C.white} />
    </Pressable>
  );
}
