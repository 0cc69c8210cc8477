/*
 * Collects a question, its options and a running time, and sends them as a new poll. The draft is
 * checked on each render once every field has something in it, which decides the error shown and
 * whether the button works. Pressing the button checks again, waits for the parent's answer and
 * closes the sheet only on a yes. The closing function comes from `AddaSheet`, through the
 * function it takes as its child.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { emptyOptions, PollOptions } from '@/chat/kit/PollOptions';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { AddaSheet } from './AddaSheet';
import { type AddaNewPoll, POLL_MAX_OPTIONS, POLL_QUESTION_MAX, validatePoll } from './newPoll';
import { PickChip } from './PickChip';

const LENGTHS = [
  { label: '1 hour', minutes: 60 },
  { label: '1 day', minutes: 1440 },
  { label: '1 week', minutes: 10_080 },
] as const;

interface NewPollSheetProps {
  onClose: () => void;
  /** Answers whether it worked; after a no the poll stays to be sent again. */
  onStart: (poll: AddaNewPoll) => Promise<boolean>;
}

/** Where the crowd of a page is asked something. */
export function NewPollSheet({ onClose, onStart }: NewPollSheetProps) {
  const styles = useStyles();
  const { placeholder } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const [question, setQuestion] = useState('');
  const [options, setOptions] = useState(emptyOptions);
  // Starts at one day. The explicit `number` is needed because `as const` would otherwise narrow
  // the state to 1440 and refuse the other lengths.
  const [minutes, setMinutes] = useState<number>(LENGTHS[1].minutes);
  const [sending, setSending] = useState(false);

  // Spaces alone count as empty. Until all fields are filled there is no verdict, so an untouched
  // form shows no error, though its button is already off.
  const filled = question.trim() !== '' && options.every(({ text }) => text.trim() !== '');
  // Gets the texts as typed, spaces included; anything to be said about their content comes from
  // `validatePoll`.
  const check = () => validatePoll({ question, options: options.map(({ text }) => text), duration_minutes: minutes });
  // Null means not ready to judge, which isn't the same as wrong: the button is off in both cases,
  // but only a failed check shows its error.
  const checked = filled ? check() : null;

  const start = async (close: () => void) => {
    // Its time runs from now, not from the last letter.
    const ready = check();
    // `sending` stops a second start while the first waits for its answer. The check of `ready.ok`
    // also lets TypeScript see that `ready.poll` exists.
    if (!ready.ok || sending) return;
    setSending(true);
    const started = await onStart(ready.poll);
    // Cleared after a no as well, so the button works again with the fields as they were left.
    setSending(false);
    if (started) close();
  };
  // `keyboardShouldPersistTaps` lets a length be picked with one tap while the keyboard is up;
  // otherwise the first tap would only dismiss it. The error sits outside the scroller, next to
  // the button, and is a polite live region, so Android reads it out when it changes.
  return (
    <AddaSheet title="New poll" onClose={onClose}>
      {(close) => (
        <>
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroller} contentContainerStyle={styles.form}>
            <TypingInput
              multiline
              autoFocus
              textAlignVertical="top"
              maxLength={POLL_QUESTION_MAX}
              value={question}
              onChangeText={setQuestion}
              placeholder="Ask the crowd…"
              placeholderTextColor={placeholder}
              keyboardAppearance={keyboardAppearance}
              aria-label="Poll question"
              maxFontSizeMultiplier={1.5}
              style={styles.question}
            />
            <PollOptions options={options} onChange={setOptions} most={POLL_MAX_OPTIONS} />
            <View style={styles.lengths}>
              {LENGTHS.map((length) => (
                <PickChip
                  key={length.label}
                  label={length.label}
                  spoken={`Open for ${length.label}`}
                  on={length.minutes === minutes}
                  onPress={() => setMinutes(length.minutes)}
                />
              ))}
            </View>
          </ScrollView>
          <View style={styles.end}>
            {checked?.ok === false && (
              <Text {...dense} accessibilityLiveRegion="polite" style={styles.problem}>
                {checked.error}
              </Text>
            )}
            <Button3D label="Start the poll" loading={sending} disabled={!checked?.ok} onPress={() => void start(close)} />
          </View>
        </>
      )}
    </AddaSheet>
  );
}

/**
 * As the scroller can shrink but not grow, a long list of options scrolls while the error and the
 * button keep their place.
 */
const useStyles = makeStyles((c) => ({
  scroller: { flexGrow: 0, flexShrink: 1 },
  form: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  question: {
    minHeight: 72,
    padding: 14,
    borderRadius: radius.md,
    backgroundColor: c.surface2,
    fontFamily: F.semi,
    fontSize: 17,
    lineHeight: 24,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lengths: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  end: { gap: 8, paddingHorizontal: 16, paddingTop: 4 },
  problem: { ...typo.captionStrong, color: c.danger },
}));
