/*
 * Draws a round call button with its caption underneath, and leaves press, haptic and disabled
 * handling to CallPress. The optional colour decides both size and fill, so callers choose between
 * the two looks with that one prop.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CallIcon, type CallIconName } from '@/art/CallIcon';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { CALL } from '../chrome/callColors';
import { CallPress } from '../chrome/CallPress';

interface RingButtonProps {
  icon: CallIconName;
  caption: string;
  label: string;
  /** Given, the button is a large one of that colour. */
  color?: string;
  feelOn?: 'light' | 'medium' | 'heavy';
  disabled: boolean;
  onPress: () => void;
}

const SMALL = { side: 52, icon: 22 };
const LARGE = { side: 76, icon: 34 };

export function RingButton({ icon, caption, label, color, feelOn, disabled, onPress }: RingButtonProps) {
  // An empty colour string would count as none here and give the small size.
  const { side, icon: iconSize } = color ? LARGE : SMALL;
  // Half the side as radius makes a circle: 76 gives 38, 52 gives 26. Without a colour the fill is
  // the glass tone.
  const shape = { width: side, height: side, borderRadius: side / 2, backgroundColor: color ?? CALL.glass };
  return (
    <CallPress label={label} feelOn={feelOn} disabled={disabled} onPress={onPress} style={styles.column}>
      <View style={[styles.button, shape]}>
        <CallIcon name={icon} size={iconSize} color={CALL.white} />
      </View>
      <Text {...dense} style={styles.caption}>
        {caption}
      </Text>
    </CallPress>
  );
}

const styles = StyleSheet.create({
  column: { width: 92, alignItems: 'center', gap: 8 },
  button: { alignItems: 'center', justifyContent: 'center' },
  caption: { fontFamily: F.semi, fontSize: 13, color: CALL.dim },
});
