/*
 * Edits the answers of a poll as lettered text fields. The options live in the writing store, and
 * every edit, removal or addition puts a new array there, which then renders the rows again. The
 * number of rows is held between LEAST and POLL_OPTIONS_MAX by hiding the buttons that would go
 * beyond.
 */
import { Text, View } from 'react-native';
import { useStore } from 'zustand';
import { Icon } from '@/art/Icon';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { POLL_OPTION_LENGTH, POLL_OPTIONS_MAX } from './postKinds';
import type { WritingStore } from './writing';

/**
 * With two options left the remove buttons disappear, so this editor can't take a poll below two.
 */
const LEAST = 2;

export function PollEditor({ writing }: { writing: WritingStore }) {
  const styles = useStyles();
  const c = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  // Selects the options alone, so typing the question doesn't render these rows again.
  const options = useStore(writing, (state) => state.options);
  // Expects a new array, never the old one changed in place: the store compares by reference and
  // would miss the change. The other fields of the store stay as they are.
  const change = (next: string[]) => writing.setState({ options: next });
  // Rows are known by their place. Removing the second of Tea, Coffee and Juice takes away the
  // last row, and the second field then shows Juice under the letter B. There are letters for four
  // places; a fifth row would have none.
  return (
    <View style={styles.options}>
      {options.map((option, i) => (
        // oxlint-disable-next-line react/no-array-index-key -- An option is its place: two may read the same.
        <View key={i} style={styles.option}>
          <Text maxFontSizeMultiplier={1.2} style={styles.letter}>
            {'ABCD'[i]}
          </Text>
          <TypingInput
            value={option}
            onChangeText={(text) => change(options.map((other, at) => (at === i ? text : other)))}
            maxLength={POLL_OPTION_LENGTH}
            aria-label={`Option ${i + 1}`}
            placeholder={`Option ${i + 1}`}
            placeholderTextColor={c.placeholder}
            keyboardAppearance={keyboardAppearance}
            maxFontSizeMultiplier={1.5}
            style={styles.field}
          />
          {options.length > LEAST && (
            <PressScale
              aria-label={`Remove option ${i + 1}`}
              feedback="tick"
              onPress={() => change(options.filter((_, at) => at !== i))}
              style={styles.remove}
            >
              <Icon name="close" size={18} color={c.textMuted} />
            </PressScale>
          )}
        </View>
      ))}
      {options.length < POLL_OPTIONS_MAX && (
        <PressScale
          onPress={() => {
            // The tick is given by hand, since the button's own feedback is turned off.
            haptic.tick();
            // The new option starts empty and goes last, so the letters of the others don't move.
            // Empty options aren't filtered out here.
            change([...options, '']);
          }}
          feedback="none"
          style={styles.add}
        >
          <Icon name="plus" size={18} color={c.textBody} weight="bold" />
          <Text style={styles.addText}>Add an option</Text>
        </PressScale>
      )}
    </View>
  );
}

/**
 * The row draws the border for its field, so the outline a browser puts around a focused input is
 * set to no width. The fixed width of the letter lets all fields start at the same place.
 */
const useStyles = makeStyles((c) => ({
  options: { gap: 8 },
  option: {
    minHeight: minTouch,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.sm,
    borderWidth: 1.5,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
  },
  letter: { width: 40, textAlign: 'center', fontFamily: F.black, fontSize: 15, color: c.textSubtle },
  field: {
    flex: 1,
    minHeight: minTouch,
    paddingVertical: 10,
    paddingRight: 12,
    fontFamily: F.bold,
    fontSize: 16,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  remove: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  add: {
    minHeight: minTouch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: radius.sm,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: c.borderStrong,
  },
  addText: { ...typo.captionStrong, color: c.textBody },
}));
