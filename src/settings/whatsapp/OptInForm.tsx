/*
 * Draws the number field, the consent line and the button for turning on WhatsApp updates. It
 * keeps no state: what is typed or ticked goes up through the callbacks and comes back as props,
 * so the owner must store it for the form to change. Sending, checking the consent and showing
 * failures are also the owner's part.
 */
import { Pressable, Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useTheme } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';

/**
 * Both the visible text and the checkbox's label, so a screen reader speaks exactly the words that
 * are agreed to.
 */
const WA_CONSENT =
  'I agree to get Quipzy updates (drops, orders, account news) on WhatsApp at this number. Meta processes these messages for Quipzy. Reply STOP or turn this off any time.';

/**
 * Counted after other characters are removed. The number in the placeholder, with its two spaces,
 * takes 15.
 */
const PHONE_LENGTH = 16;

interface OptInFormProps {
  phone: string;
  /**
   * Receives the text already filtered to digits, plus signs and spaces, and cut to length. It is
   * not checked for being a real number.
   */
  onPhone: (phone: string) => void;
  checked: boolean;
  onChecked: (checked: boolean) => void;
  /**
   * Blocks the button and changes its label while a request runs; the field and the checkbox stay
   * usable.
   */
  busy: boolean;
  /**
   * Can be called while the consent is not ticked, since the button waits only for a number. The
   * owner has to check it.
   */
  onSubmit: () => void;
}

export function OptInForm({ phone, onPhone, checked, onChecked, busy, onSubmit }: OptInFormProps) {
  const shared = useSettingsStyles();
  const styles = useStyles();
  const { colors, isDark } = useTheme();
  return (
    <View style={shared.pad}>
      <TypingInput
        value={phone}
        onChangeText={(typed) => onPhone(typed.replace(/[^\d+ ]/g, '').slice(0, PHONE_LENGTH))}
        placeholder="+91 98765 43210"
        placeholderTextColor={colors.textMuted}
        aria-label="WhatsApp number"
        inputMode="tel"
        autoComplete="tel"
        maxFontSizeMultiplier={1.4}
        keyboardAppearance={isDark ? 'dark' : 'light'}
        selectionColor={colors.accent}
        style={[shared.input, styles.phone]}
      />
      <Pressable
        role="checkbox"
        aria-checked={checked}
        aria-label={WA_CONSENT}
        onPress={() => {
          haptic.tick();
          onChecked(!checked);
        }}
        style={styles.consent}
      >
        <View style={[styles.box, checked && styles.ticked]}>{checked && <Text style={styles.tick}>✓</Text>}</View>
        <Text style={[shared.sub, styles.words]}>{WA_CONSENT}</Text>
      </Pressable>
      <Button3D label={busy ? 'Saving…' : 'Turn on WhatsApp updates'} size="sm" disabled={busy || phone === ''} onPress={onSubmit} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  phone: { minHeight: 48 },
  consent: { minHeight: 48, flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingVertical: 4 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    borderWidth: 2,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
  },
  ticked: { borderColor: c.green, backgroundColor: c.green },
  tick: { fontFamily: F.black, fontSize: 14, lineHeight: 18, color: c.white },
  words: { flex: 1 },
}));
