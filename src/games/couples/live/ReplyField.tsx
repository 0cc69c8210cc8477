/*
 * Offers one line of text input with a send button, and hands the text on once it passes the
 * check. Typing is cut at `max` as it happens, and both the button and the keyboard's Done key end
 * in the same `submit`. The caller decides through its return value whether the field is emptied.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { cutAt } from '@/core/cutAt';
import { toast } from '@/ui/layers/toastStore';
import { TypingInput } from '@/ui/TypingInput';
import { Btn } from '../kit/Btn';
import { selectHaptic } from '../kit/feel';
import { makeCouplesStyles, useCT, useSSheet } from '../kit/theme';
import { checkCoupleText } from '../rules/coupleText';

interface ReplyFieldProps {
  label: string;
  placeholder: string;
  max: number;
  /** At least so many letters before it can be sent. */
  least?: number;
  send: string;
  autoFocus?: boolean;
  /** With the text as it may be sent; false keeps what was typed. */
  onSend: (text: string) => boolean;
}

/** A line for the other, checked before it leaves the phone. */
export function ReplyField({ label, placeholder, max, least = 1, send, autoFocus, onSend }: ReplyFieldProps) {
  const s = useSSheet();
  const styles = useStyles();
  const { faint } = useCT();
  const [typed, setTyped] = useState('');
  // Spaces at either end don't count: three blanks have a trimmed length of 0 and leave the button
  // disabled.
  const enough = typed.trim().length >= least;
  const submit = () => {
    // The Done key gets here even while the button is disabled.
    if (!enough) return;
    const check = checkCoupleText(typed, max);
    if (!check.ok) {
      toast.err(check.reason, '');
      return;
    }
    selectHaptic();
    // What goes out is the text from the check, not the raw input.
    if (onSend(check.text)) setTyped('');
  };
  return (
    <View style={styles.row}>
      <TypingInput
        autoFocus={autoFocus}
        value={typed}
        onChangeText={(text) => setTyped(cutAt(text, max))}
        placeholder={placeholder}
        placeholderTextColor={faint}
        accessibilityLabel={label}
        returnKeyType="done"
        onSubmitEditing={submit}
        style={[s.input, s.grow]}
      />
      <Btn kind="secondary" label={send} disabled={!enough} onPress={submit} />
    </View>
  );
}

const useStyles = makeCouplesStyles(() => ({ row: { flexDirection: 'row', alignItems: 'center', gap: 8 } }));
