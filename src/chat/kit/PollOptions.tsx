/*
 * Edits a list of answers that the parent owns: typing, adding and removing each build a new array
 * and pass it to onChange. Rows are followed by id and not by place, so a row keeps its field and
 * its text when one above it goes. A map from id to field lets the keyboard's next key move from
 * row to row. The count is kept within its limits by hiding the remove and add buttons.
 */
import { type ComponentRef, useRef } from 'react';
import { Pressable, Text, type TextInput, View } from 'react-native';
import Animated, { FadeInUp, LinearTransition, ZoomOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { CHAT_POLL_MAX_OPTIONS, CHAT_POLL_MIN_OPTIONS } from '@/core/chat/chatPoll';
import { useCalm } from '@/ui/calm';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { CHAT_POLL_OPTION_MAX } from '../messages/chatPolls';

/**
 * Spread onto a row only when calm is off; otherwise rows come, go and move without animation.
 */
const MOTION = { entering: FadeInUp.duration(160), exiting: ZoomOut.duration(120), layout: LinearTransition.duration(160) };

interface PollOption {
  /** Stays with the row when others go. */
  id: number;
  text: string;
}

/**
 * Starts with as many blank rows as a poll needs at least, with ids counted from 0.
 */
export const emptyOptions = (): PollOption[] => Array.from({ length: CHAT_POLL_MIN_OPTIONS }, (_, id) => ({ id, text: '' }));

/**
 * Takes one more than the highest id in the list, not its length. With rows 0 and 2 left, the new
 * one gets 3, while the length would give 2 a second time. The list mustn't be empty, as the
 * maximum would then be -Infinity.
 */
const withOneMore = (options: readonly PollOption[]): PollOption[] => [
  ...options,
  { id: 1 + Math.max(...options.map(({ id }) => id)), text: '' },
];

interface PollOptionsProps {
  options: readonly PollOption[];
  onChange: (options: PollOption[]) => void;
  /**
   * The badges have letters for six places, so with a higher limit the rows after the sixth would
   * have an empty badge.
   */
  most?: number;
}

/** The answers that a poll offers. */
export function PollOptions({ options, onChange, most = CHAT_POLL_MAX_OPTIONS }: PollOptionsProps) {
  const styles = useStyles();
  const { placeholder, text: ink, textMuted } = useColors();
  const calm = useCalm();
  const keyboardAppearance = useKeyboardAppearance();
  // Keyed by id, since places shift when a row is removed. It is a ref because filling it needn't
  // draw anything again.
  const fields = useRef(new Map<number, ComponentRef<typeof TextInput>>());

  return (
    <View style={styles.options}>
      {options.map(({ id, text }, place) => {
        // Undefined for the last row. With three rows, submitting in the first or second moves the
        // focus down, and in the third it closes the input.
        const next = options[place + 1];
        // Counts by place, so the names close up after a removal: with the second of three gone,
        // the third becomes "Option 2" while its id stays.
        const name = `Option ${place + 1}`;
        return (
          <Animated.View key={id} {...(!calm && MOTION)} style={styles.row}>
            <View aria-hidden style={styles.badge}>
              <Text allowFontScaling={false} style={styles.letter}>
                {'ABCDEF'[place]}
              </Text>
            </View>
            <TypingInput
              ref={(field) => {
                if (field) fields.current.set(id, field);
                // React runs this cleanup when the field goes, so the map doesn't keep fields of
                // removed rows.
                return () => void fields.current.delete(id);
              }}
              value={text}
              onChangeText={(written) => onChange(options.map((option) => (option.id === id ? { id, text: written } : option)))}
              maxLength={CHAT_POLL_OPTION_MAX}
              aria-label={name}
              placeholder={name}
              placeholderTextColor={placeholder}
              keyboardAppearance={keyboardAppearance}
              returnKeyType="next"
              submitBehavior={next ? 'submit' : 'blurAndSubmit'}
              onSubmitEditing={() => next && fields.current.get(next.id)?.focus()}
              style={styles.field}
            />
            {options.length > CHAT_POLL_MIN_OPTIONS && (
              <Pressable
                role="button"
                aria-label={`Remove option ${place + 1}`}
                onPress={() => {
                  haptic.tick();
                  // Filters by id, which keeps the order and the ids of the others. The button
                  // shows only above the minimum, so one press can't take the list below it.
                  onChange(options.filter((option) => option.id !== id));
                }}
                style={styles.remove}
              >
                <Icon name="close-circle" size={20} color={textMuted} />
              </Pressable>
            )}
          </Animated.View>
        );
      })}
      {options.length < most && (
        <PressScale feedback="tick" onPress={() => onChange(withOneMore(options))} style={styles.add}>
          <Icon name="plus" size={18} color={ink} />
          <Text style={styles.addText}>Add option</Text>
        </PressScale>
      )}
    </View>
  );
}

/**
 * The row draws the border and the field inside it has none, so badge, text and remove button look
 * like one input.
 */
const useStyles = makeStyles((c) => ({
  options: { gap: 8 },
  row: {
    minHeight: minTouch,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 10,
    borderRadius: radius.md,
    borderWidth: 1.5,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
  },
  badge: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14, backgroundColor: c.purpleSoft },
  letter: { fontFamily: F.black, fontSize: 14, color: c.onPurpleSoft },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: minTouch,
    paddingHorizontal: 10,
    fontFamily: F.bold,
    fontSize: 16,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  remove: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  add: {
    alignSelf: 'flex-start',
    minHeight: minTouch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    borderRadius: radius.pill,
    backgroundColor: c.surface2,
  },
  addText: { ...typo.captionStrong, fontSize: 14, color: c.text },
}));
