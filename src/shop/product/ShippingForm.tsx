/*
 * Slides a full-page address form over the product, starting from the address saved for the
 * current user. The typed text is filtered on each change and checked on each render, but a
 * field's error stays hidden until the field is left or a submit is tried. Submitting either leads
 * to the first wrong field or trims the address, saves it and hands it to onSubmit. Closing goes
 * through one function that slides the page out before it calls onClose.
 */
import { type ComponentProps, type ComponentRef, useEffect, useRef, useState } from 'react';
import { Text, type TextInput, useWindowDimensions, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useMeLite } from '@/core/session/SessionProvider';
import { loadShippingAddress, saveShippingAddress, type ShippingAddress } from '@/core/session/shippingAddress';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { dense, fitOne } from '@/ui/fitText';
import { KeyboardScreen } from '@/ui/keyboard';
import { OverlayModal } from '@/ui/layers/overlay';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { ADDRESS_FIELDS, addressErrors, type AddressField, cleanAddress, typedAddress } from './addressRules';

type Field = { label: string; maxLength: number } & Pick<ComponentProps<typeof TextInput>, 'placeholder' | 'keyboardType' | 'autoComplete'>;

/**
 * The Record type demands an entry for each field, but the order on screen comes from
 * ADDRESS_FIELDS. The PIN code's limit is above six because it applies before spaces are stripped:
 * "560 038" has seven characters.
 */
const FIELDS: Record<AddressField, Field> = {
  name: { label: 'Full name', placeholder: 'Asha Rao', autoComplete: 'name', maxLength: 80 },
  phone: { label: 'Mobile number', placeholder: '98765 43210', keyboardType: 'phone-pad', autoComplete: 'tel', maxLength: 17 },
  line1: { label: 'House no., building, street', placeholder: 'Flat 4B, Sunrise Apts, MG Road', autoComplete: 'street-address', maxLength: 120 },
  line2: { label: 'Area / landmark (optional)', placeholder: 'Near Metro station', maxLength: 120 },
  pincode: { label: 'PIN code', placeholder: '500081', keyboardType: 'number-pad', autoComplete: 'postal-code', maxLength: 10 },
  city: { label: 'City', placeholder: 'Hyderabad', maxLength: 60 },
  state: { label: 'State', placeholder: 'Telangana', maxLength: 60 },
};

/**
 * Shared by the slide out and the timer that calls onClose, which must end together.
 */
const LEAVE_MS = 200;
const ABOVE_FIELD = 16;
/**
 * The field whose return key submits the form instead of moving on; it follows the order of
 * ADDRESS_FIELDS.
 */
const LAST = ADDRESS_FIELDS.at(-1);

interface ShippingFormProps {
  /**
   * While true, the form can't be closed and the pay button shows that it is loading.
   */
  busy: boolean;
  /** What is being bought. */
  summary: string;
  total: string;
  onClose: () => void;
  /**
   * Receives trimmed values, with line2 missing altogether when it is blank.
   */
  onSubmit: (address: ReturnType<typeof cleanAddress>) => void;
}

/** Asks where to send it, over the product's page, with the way to the payment at hand. */
export function ShippingForm({ busy, summary, total, onClose, onSubmit }: ShippingFormProps) {
  const styles = useStyles();
  const { textMuted, placeholder, white } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const calm = useCalm();
  const me = useMeLite()?.id ?? null;

  // Read once, on the first render; a later change of user doesn't replace what has been typed.
  const [address, setAddress] = useState<ShippingAddress>(() => loadShippingAddress(me));
  const [touched, setTouched] = useState<readonly AddressField[]>([]);
  const [submitted, setSubmitted] = useState(false);
  // Worked out from the current text on each render, so an error goes away as soon as its field
  // fits.
  const errors = addressErrors(address);
  const wrong = Object.keys(errors).length;

  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  const inputs = useRef<Partial<Record<AddressField, ComponentRef<typeof TextInput> | null>>>({});
  // Each field's offset within its parent, written on layout and read when submit scrolls to a
  // wrong field. A ref will do, since nothing drawn depends on it.
  const tops = useRef<Partial<Record<AddressField, number>>>({});

  // Starts one window height down, out of sight; the effect then brings it to 0, with a short
  // timed move instead of a spring when calm is set.
  const away = useSharedValue(height);
  useEffect(() => {
    away.set(calm ? withTiming(0, { duration: 180, ...knowsCalm }) : withSpring(0, { damping: 22, stiffness: 220, mass: 1 }));
  }, [away, calm]);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: away.get() }] }));

  // A ref rather than state, so a second tap sees it at once, before any render, and onClose isn't
  // scheduled twice.
  const leaving = useRef(false);
  const close = () => {
    if (busy || leaving.current) return;
    leaving.current = true;
    away.set(withTiming(height, { duration: LEAVE_MS, ...knowsCalm }));
    // onClose waits for the slide, so that the page is still mounted while it moves out.
    setTimeout(onClose, LEAVE_MS);
  };

  const submit = () => {
    setSubmitted(true);
    // Searches in form order: with phone and city both wrong, phone is found. The errors belong to
    // this same render, so they match the text on screen.
    const first = ADDRESS_FIELDS.find((field) => errors[field]);
    if (first) {
      haptic.error();
      sfx.play('buzz');
      // A field at 180 is scrolled to 164, leaving a gap above it. The lower bound keeps a field
      // near the top, or one not measured yet, from giving a negative offset.
      scroller.current?.scrollTo({ y: Math.max(0, (tops.current[first] ?? 0) - ABOVE_FIELD), animated: true });
      inputs.current[first]?.focus();
      return;
    }
    const clean = cleanAddress(address);
    // Saved before onSubmit runs, so the address is kept however the purchase goes on. The cast is
    // needed because the cleaned type lets line2 be absent.
    saveShippingAddress(me, clean as ShippingAddress);
    onSubmit(clean);
  };
  // From name this focuses phone, and so on down the form. The last field is handled apart, which
  // is why the index plus one always exists. It has to blur explicitly, because submitBehavior
  // "submit" keeps the focus when the return key is pressed.
  const next = (field: AddressField) => {
    if (field !== LAST) return inputs.current[ADDRESS_FIELDS[ADDRESS_FIELDS.indexOf(field) + 1]!]?.focus();
    inputs.current[field]?.blur();
    submit();
  };

  // Counts only after a submit was tried: two wrong fields read "Fix 2 fields", and the text
  // returns to "Pay" when both fit.
  const toFix = submitted && wrong > 0;
  const payBar = (
    <View style={[styles.bar, { paddingBottom: bottom + 12 }]}>
      <View style={styles.sum}>
        <Text {...dense} aria-live="polite" style={[styles.pay, toFix && styles.error]}>
          {toFix ? `Fix ${wrong} field${wrong === 1 ? '' : 's'}` : 'Pay'}
        </Text>
        <Text {...fitOne(0.7)} style={styles.total}>
          {total}
        </Text>
      </View>
      <Button3D label="PAY SECURELY" icon={<Icon name="lock" size={16} color={white} />} loading={busy} onPress={submit} style={styles.button} />
    </View>
  );

  // The system's request to close uses the same function as the button, so busy and leaving hold
  // for both.
  return (
    <OverlayModal transparent onRequestClose={close}>
      <Animated.View accessibilityViewIsModal aria-modal style={[styles.page, sliding]}>
        <View style={[styles.head, { paddingTop: top + 8 }]}>
          <PressScale aria-label="Back to product" disabled={busy} hitSlop={4} onPress={close} style={styles.close}>
            <Icon name="close" size={20} />
          </PressScale>
          <Text role="heading" style={styles.heading}>
            Where should we ship?
          </Text>
        </View>
        <KeyboardScreen ref={scroller} footer={payBar} keyboardDismissMode="interactive" contentContainerStyle={styles.form}>
          <View style={styles.summary}>
            <Icon name="bag" size={16} color={textMuted} />
            <Text numberOfLines={2} style={styles.what}>
              {summary}
            </Text>
          </View>
          {ADDRESS_FIELDS.map((field) => {
            // The label is drawn as text of its own; what remains are props that can be spread
            // onto the input.
            const { label, ...input } = FIELDS[field];
            // Undefined means either that the field fits or that it is too early to say so; both
            // look the same.
            const error = submitted || touched.includes(field) ? errors[field] : undefined;
            return (
              <View key={field} onLayout={({ nativeEvent }) => void (tops.current[field] = nativeEvent.layout.y)} style={styles.field}>
                <Text style={styles.label}>{label}</Text>
                <TypingInput
                  {...input}
                  ref={(node) => void (inputs.current[field] = node)}
                  value={address[field]}
                  onChangeText={(text) => setAddress((last) => ({ ...last, [field]: typedAddress(field, text) }))}
                  onBlur={() => setTouched((last) => (last.includes(field) ? last : [...last, field]))}
                  autoCapitalize={input.keyboardType ? 'none' : 'words'}
                  returnKeyType={field === LAST ? 'done' : 'next'}
                  submitBehavior="submit"
                  onSubmitEditing={() => next(field)}
                  keyboardAppearance={keyboardAppearance}
                  placeholderTextColor={placeholder}
                  aria-label={label}
                  accessibilityHint={error}
                  style={[styles.input, error !== undefined && styles.wrong]}
                />
                {error !== undefined && <Text style={styles.error}>{error}</Text>}
              </View>
            );
          })}
          <Text style={styles.note}>We save this address on your phone for next time. Shipping within India only.</Text>
        </KeyboardScreen>
      </Animated.View>
    </OverlayModal>
  );
}

/**
 * The button takes three parts of the spare width in the bar and the sum one. A wrong input
 * changes only its border colour, so the field doesn't shift.
 */
const useStyles = makeStyles((c) => ({
  page: { position: 'absolute', inset: 0, backgroundColor: c.bg },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 8 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: c.surface },
  heading: { ...typo.title3, flex: 1, color: c.text },
  form: { gap: 16, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 24 },
  summary: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  what: { ...typo.caption, flex: 1, color: c.textMuted },
  field: { gap: 6 },
  label: { ...typo.captionStrong, color: c.text },
  input: {
    minHeight: minTouch,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderWidth: 1.5,
    borderColor: c.inputBorder,
    borderRadius: radius.md,
    fontFamily: F.semi,
    fontSize: 16,
    color: c.text,
    backgroundColor: c.inputBg,
  },
  wrong: { borderColor: c.danger },
  error: { ...typo.captionStrong, color: c.danger },
  note: { ...typo.caption, color: c.textMuted },
  /** With large letters, the button gets a line of its own. */
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, paddingHorizontal: 14, paddingTop: 12, borderTopWidth: 1, borderColor: c.divider, backgroundColor: c.surface },
  sum: { flexGrow: 1 },
  pay: { ...typo.caption, color: c.textMuted },
  total: { fontFamily: F.display, fontSize: 22, lineHeight: 28, fontVariant: ['tabular-nums'], color: c.text },
  button: { flexGrow: 3 },
}));
