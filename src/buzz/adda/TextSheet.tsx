/*
 * Draws a sheet with one multiline input, an optional note, a count of the characters left and a
 * button. Typing fills the text state; sending trims it, waits for onSubmit and closes only on
 * true. The close function comes from AddaSheet through its render callback, so a successful send
 * leaves by way of the sheet and does not call onClose itself.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { unitFor } from '@/core/play/pointsText';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { AddaSheet } from './AddaSheet';

/**
 * With fewer than this many characters left the counter takes the warning colour. For a max of 100
 * that starts at 81 typed characters; at 80, with 20 left, it is still muted.
 */
const LITTLE_ROOM = 20;

interface TextSheetProps {
  title: string;
  placeholder: string;
  /**
   * Applies to the raw text, blanks at the ends included, as the input and the counter both
   * measure it before trimming.
   */
  max: number;
  note?: string;
  /** On the button. */
  cta: string;
  onClose: () => void;
  /** Answers whether it worked; after a no the text stays. */
  onSubmit: (text: string) => Promise<boolean>;
}

/** Where a short text is written. Its owner mounts it only while it is open. */
export function TextSheet({ title, placeholder, max, note, cta, onClose, onSubmit }: TextSheetProps) {
  const styles = useStyles();
  const colors = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const [text, setText] = useState('');
  const [sending, setSending] = useState(false);
  // The trimmed words decide whether the button works and are what gets sent, while the field
  // keeps what was typed. Three blanks use up three characters and still leave nothing to send.
  const words = text.trim();
  const left = max - text.length;

  // Takes close as an argument because that function exists only inside the sheet's render
  // callback.
  const send = async (close: () => void) => {
    // The check on sending keeps a second press from submitting the same text twice while the
    // first is under way.
    if (!words || sending) return;
    setSending(true);
    const sent = await onSubmit(words);
    // Loading ends before the answer is looked at, so after a no the button is ready for another
    // try.
    setSending(false);
    if (sent) close();
  };
  return (
    <AddaSheet title={title} onClose={onClose}>
      {(close) => (
        <View style={styles.body}>
          <TypingInput
            multiline
            autoFocus
            textAlignVertical="top"
            maxLength={max}
            value={text}
            onChangeText={setText}
            placeholder={placeholder}
            placeholderTextColor={colors.placeholder}
            keyboardAppearance={keyboardAppearance}
            aria-label={placeholder}
            maxFontSizeMultiplier={1.5}
            style={styles.field}
          />
          {note !== undefined && <Text style={styles.note}>{note}</Text>}
          <View style={styles.end}>
            <Text {...dense} aria-label={`${left} ${unitFor(left, 'characters')} left`} style={[styles.left, left < LITTLE_ROOM && { color: colors.warning }]}>
              {left}
            </Text>
            <Button3D label={cta} loading={sending} disabled={!words} onPress={() => void send(close)} style={styles.send} />
          </View>
        </View>
      )}
    </AddaSheet>
  );
}

/**
 * The input grows with its text from 96 to 200. flexShrink on it and on the body lets both give
 * way when the sheet has less height.
 */
const useStyles = makeStyles((c) => ({
  body: { flexShrink: 1, gap: 12, paddingHorizontal: 16 },
  field: {
    minHeight: 96,
    maxHeight: 200,
    flexShrink: 1,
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
  note: { ...typo.caption, color: c.textMuted },
  end: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  left: { ...typo.captionStrong, fontVariant: ['tabular-nums'], color: c.textMuted },
  send: { minWidth: 140 },
}));
