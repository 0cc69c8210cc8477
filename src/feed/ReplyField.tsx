/*
 * Lets someone write a reply beside their avatar and send it with a button. The text belongs to
 * the parent: typing goes up through onChangeText and comes back as text, and onSubmit is called
 * without it because the parent already has it. The sending flag also comes from the parent, and
 * it both locks the button and swaps its label for a spinner.
 */
import { type ComponentRef, type Ref, useImperativeHandle, useRef } from 'react';
import { ActivityIndicator, Pressable, Text, type TextInput, type TextInputProps, View } from 'react-native';
import type { CommentMedia } from '@/core/records/post';
import { Avatar } from '@/ui/Avatar';
import { haptic } from '@/ui/haptic';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, slopFor, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';

export interface ReplyFieldHandle {
  focus: () => void;
}

export interface ReplyFieldProps extends Pick<TextInputProps, 'placeholder' | 'keyboardAppearance'> {
  ref?: Ref<ReplyFieldHandle>;
  text: string;
  onChangeText: (text: string) => void;
  /**
   * The longest text allowed, in UTF-16 units, so one emoji may count as two or more. With a max
   * of 500 the counter appears at 441 units showing 59, and at 500 it shows 0 in the danger
   * colour.
   */
  max: number;
  meAvatar: { seed: string; url: string | null };
  sending: boolean;
  /** Answers whether the reply has gone out. */
  onSubmit: (media: CommentMedia[]) => Promise<boolean>;
}

/** From here on one wants to know how much room is left. */
const COUNTED = 60;
/**
 * Feeds both the button's style and its hitSlop, so the touch area follows when the height
 * changes.
 */
const BUTTON_HEIGHT = 36;

/** Where a reply is written. */
export function ReplyField({ ref, text, onChangeText, max, meAvatar, sending, onSubmit, ...typing }: ReplyFieldProps) {
  const styles = useStyles();
  const { placeholder, onPrimary } = useColors();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  // Parents get focus and nothing else of the input. The empty dependency list is enough, because
  // input.current is read at the time of the call.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);
  // Text of spaces or line breaks alone counts as empty. Locking while sending keeps a second
  // press from posting the reply twice.
  const idle = sending || text.trim() === '';
  // Passes no media, as this field has no way to add any, and leaves the answer unused: emptying
  // the text is up to its owner.
  const submit = () => {
    haptic.tap();
    void onSubmit([]);
  };
  return (
    <View style={styles.row}>
      <View style={styles.avatar}>
        <Avatar seed={meAvatar.seed} url={meAvatar.url} size={32} />
      </View>
      <TypingInput
        {...typing}
        ref={input}
        value={text}
        onChangeText={(typed) => onChangeText(typed.slice(0, max))}
        placeholderTextColor={placeholder}
        multiline
        aria-label="Reply text"
        style={styles.input}
      />
      {text.length > max - COUNTED && (
        <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[styles.left, text.length >= max && styles.full]}>
          {max - text.length}
        </Text>
      )}
      <Pressable
        role="button"
        aria-label="Post reply"
        disabled={idle}
        hitSlop={slopFor(BUTTON_HEIGHT)}
        onPress={submit}
        style={({ pressed }) => [styles.button, idle && styles.idle, pressed && styles.pressed]}
      >
        {sending ? <ActivityIndicator size="small" color={onPrimary} /> : <Text style={styles.label}>Reply</Text>}
      </Pressable>
    </View>
  );
}

/**
 * The row aligns to the bottom, so avatar and button stay by the last line as the input grows.
 * Their bottom spacing centres them on a one-line input of 38: (38 - 32) / 2 = 3 for the avatar,
 * (38 - 36) / 2 = 1 for the button.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  avatar: { paddingBottom: 3 },
  input: {
    flex: 1,
    minHeight: 38,
    maxHeight: 120,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 19,
    backgroundColor: c.surface2,
    fontFamily: F.medium,
    fontSize: 16,
    lineHeight: 21,
    color: c.text,
    outlineWidth: 0,
  },
  left: { ...typo.captionStrong, paddingBottom: 10, color: c.textMuted },
  full: { color: c.danger },
  button: {
    height: BUTTON_HEIGHT,
    minWidth: 68,
    marginBottom: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    backgroundColor: c.primary,
  },
  idle: { opacity: 0.45 },
  pressed: { backgroundColor: c.primaryDark },
  label: { fontFamily: F.heavy, fontSize: 14, color: c.onPrimary },
}));
