/*
 * Draws the round send button in the colours of the current chat palette, or in grey when
 * disabled. It spreads keepsFocus onto the press target and turns off the press feedback of
 * PressScale.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/art/Icon';
import { keepsFocus } from '@/ui/keepsFocus';
import { PressScale } from '@/ui/touch/PressScale';
import { useColors } from '@/ui/theme';
import { useChatPalette } from './chatPalettes';

interface SendButtonProps {
  disabled?: boolean;
  onPress: () => void;
}

export function SendButton({ disabled = false, onPress }: SendButtonProps) {
  const { textSubtle, surface } = useColors();
  const { sendBg, sendInk, sendLedge } = useChatPalette();
  // When disabled, the border takes the fill's colour, so the 3 wide bottom ledge melts into the
  // button without changing its size.
  const fill = disabled ? { backgroundColor: textSubtle, borderColor: textSubtle } : { backgroundColor: sendBg, borderColor: sendLedge };
  return (
    <PressScale {...keepsFocus} aria-label="Send" feedback="none" disabled={disabled} onPress={onPress} style={[styles.button, fill]}>
      <Icon name="arrow-up" size={22} color={disabled ? surface : sendInk} />
    </PressScale>
  );
}

const styles = StyleSheet.create({
  button: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center', borderRadius: 23, borderBottomWidth: 3 },
});
