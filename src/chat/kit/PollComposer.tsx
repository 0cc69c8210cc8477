/*
 * Collects a question, answers and a length, checks them at each render and hands a valid poll to
 * the caller. The outer component stays mounted and owns the sending state; the inner one holds
 * the draft and exists only while visible, so closing it discards the draft. A send runs from the
 * inner check through the outer wait, and the sheet closes only if the poll was taken.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Button3D } from '@/ui/Button3D';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { useFocusAfter } from '@/ui/useFocusAfter';
import { CHAT_POLL_QUESTION_MAX, type ChatPollInput, parseChatPoll } from '../messages/chatPolls';
import { ChatSheet } from './ChatSheet';
import { emptyOptions, PollOptions } from './PollOptions';

const FOCUS_DELAY_MS = 250;

/**
 * The durations also give the state below its type, so a new length is added here and nowhere else
 * in this component. A null duration stands for a poll without an end.
 */
const LENGTHS = [
  { label: 'No end', duration: null },
  { label: '1 hour', duration: '1h' },
  { label: '1 day', duration: '1d' },
  { label: '1 week', duration: '1w' },
] as const;

interface PollComposerProps {
  visible: boolean;
  onClose: () => void;
  /** True when the poll was taken; never rejects. */
  onSend: (poll: ChatPollInput) => Promise<boolean>;
}

/** Where a poll for a group is written. It starts afresh each time. */
export function PollComposer({ visible, onClose, onSend }: PollComposerProps) {
  // Kept outside the draft, so it survives closing: a composer opened again during a send still
  // shows the button as loading.
  const [sending, setSending] = useState(false);
  const send = async (poll: ChatPollInput) => {
    setSending(true);
    // There is no catch here. This relies on onSend never rejecting; otherwise sending would stay
    // true and block further attempts.
    const taken = await onSend(poll);
    setSending(false);
    // A refused poll leaves the composer open with its draft, ready to be sent again.
    if (taken) onClose();
  };
  // Mounting and unmounting by visible is what makes each poll start afresh; merely hiding the
  // composer would keep the old question and answers.
  return visible && <Composer sending={sending} onClose={onClose} onSend={(poll) => void send(poll)} />;
}

interface ComposerProps {
  sending: boolean;
  onClose: () => void;
  onSend: (poll: ChatPollInput) => void;
}

function Composer({ sending, onClose, onSend }: ComposerProps) {
  const styles = useStyles();
  const { placeholder, text } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const [question, setQuestion] = useState('');
  // The function itself is passed, so React calls it for the first render only.
  const [options, setOptions] = useState(emptyOptions);
  const [duration, setDuration] = useState<(typeof LENGTHS)[number]['duration']>('1d');

  const field = useFocusAfter(FOCUS_DELAY_MS);

  // Parsed again at every render, so the button and the hint below follow each keystroke.
  const poll = parseChatPoll({ question, options: options.map((option) => option.text), duration });
  // A blank question comes before the parser's own error: with empty answers too, the hint ends in
  // "Ask something". For a valid poll this is false, and the filter in the hint drops it.
  const problem = question.trim() === '' ? 'Ask something' : !poll.ok && poll.error;
  const send = () => {
    // Checks again what the button already shows, so a call that arrives during a send only gives
    // the error haptic. The check also narrows poll, without which its value couldn't be read.
    if (!poll.ok || sending) haptic.error();
    else onSend({ question: poll.value.question, options: poll.value.options, duration });
  };
  // The form scrolls, while the header and the send button stay outside the scroller and remain in
  // reach when many answers fill it.
  return (
    <ChatSheet closeLabel="Close poll composer" onClose={onClose}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          📊 New poll
        </Text>
        <Pressable role="button" aria-label="Close" onPress={onClose} style={styles.close}>
          <Icon name="close" size={24} color={text} />
        </Pressable>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroller} contentContainerStyle={styles.form}>
        <TypingInput
          ref={field}
          value={question}
          onChangeText={setQuestion}
          maxLength={CHAT_POLL_QUESTION_MAX}
          multiline
          aria-label="Poll question"
          placeholder="Ask the group… (Best chai near campus?)"
          placeholderTextColor={placeholder}
          keyboardAppearance={keyboardAppearance}
          style={styles.question}
        />
        <PollOptions options={options} onChange={setOptions} />
        <Text style={styles.overline}>POLL LENGTH</Text>
        <View role="radiogroup" aria-label="Poll length" style={styles.lengths}>
          {LENGTHS.map((length) => {
            // Compared by value, which also works for null, so "No end" can be the chosen one.
            // Exactly one radio is checked, as the durations differ.
            const chosen = length.duration === duration;
            return (
              <Pressable
                key={length.label}
                role="radio"
                aria-checked={chosen}
                onPress={() => {
                  haptic.tick();
                  setDuration(length.duration);
                }}
                style={[styles.length, chosen && styles.chosen]}
              >
                <Text style={[styles.lengthText, chosen && styles.chosenText]}>{length.label}</Text>
              </Pressable>
            );
          })}
        </View>
        <Text accessibilityLiveRegion="polite" style={styles.hint}>
          {['One vote per member · votes are final', problem].filter(Boolean).join(' · ')}
        </Text>
      </ScrollView>
      <Button3D label="SEND POLL" disabled={!poll.ok} loading={sending} onPress={send} />
    </ChatSheet>
  );
}

/**
 * The scroller may shrink and is at most 440 high; the question grows from 64 to 140 within it.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...typo.title3, flexShrink: 1, color: c.text },
  close: { width: minTouch, height: minTouch, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
  scroller: { flexShrink: 1, maxHeight: 440 },
  form: { gap: 12 },
  question: {
    minHeight: 64,
    maxHeight: 140,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: radius.md,
    borderWidth: 1.5,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
    fontFamily: F.bold,
    fontSize: 17,
    lineHeight: 23,
    textAlignVertical: 'top',
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  overline: { ...typo.overline, marginTop: 4, color: c.textMuted },
  lengths: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  length: {
    minHeight: minTouch,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: c.chipBorder,
    backgroundColor: c.chipBg,
  },
  chosen: { borderColor: c.green, backgroundColor: c.green },
  lengthText: { fontFamily: F.heavy, fontSize: 14, color: c.text },
  chosenText: { color: c.white },
  hint: { ...typo.caption, color: c.textMuted },
}));
