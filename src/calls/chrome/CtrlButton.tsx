/*
 * Draws a round icon button with an optional caption, and leaves touch, haptic and accessibility
 * to CallPress. The flags on and danger choose the colours, and danger wins where both are set.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CallIcon, type CallIconName } from '@/art/CallIcon';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { CALL } from './callColors';
import { CallPress } from './CallPress';

interface CtrlButtonProps {
  icon: CallIconName;
  /**
   * Read out in place of the caption, so it should make sense alone: 'Hang up' where the caption
   * says 'End'.
   */
  label: string;
  caption?: string;
  on?: boolean;
  danger?: boolean;
  disabled?: boolean;
  feelOn?: 'light' | 'medium' | 'heavy';
  onPress: () => void;
}

/** A round button of the control bar. */
export function CtrlButton({ icon, label, caption, on = false, danger = false, disabled, feelOn = danger ? 'heavy' : 'light', onPress }: CtrlButtonProps) {
  return (
    <View style={styles.column}>
      <CallPress label={label} selected={on} disabled={disabled} feelOn={feelOn} onPress={onPress} style={styles.touch}>
        <View style={[styles.button, on && styles.on, danger && styles.danger]}>
          <CallIcon name={icon} size={danger ? 30 : 27} color={on && !danger ? CALL.ink : CALL.white} />
        </View>
        {caption && (
          <Text {...dense} numberOfLines={1} style={styles.caption}>
            {caption}
          </Text>
        )}
      </CallPress>
    </View>
  );
}

/**
 * The column's flex shares a row evenly among its buttons, while the circle keeps its 56 points.
 * In the style list danger comes after on, so red covers white.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center' },
  touch: { alignItems: 'center', gap: 6 },
  button: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center', backgroundColor: CALL.glass },
  on: { backgroundColor: CALL.white },
  danger: { backgroundColor: CALL.red },
  caption: { fontFamily: F.semi, fontSize: 12, color: CALL.dim },
});
