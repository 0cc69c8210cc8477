/*
 * The main text field of a post, bound to the writing store. Typing writes the text there and
 * moving the caret writes its place, which other parts of the composer can read. In the other
 * direction, a number in caretTo asks the field to take focus and put the caret there. The kind of
 * post changes the look, the hint and the label, but not the text.
 */
import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useStore } from 'zustand';
import { Quip } from '@/feed/Quip';
import { makeStyles, useKeyboardAppearance, useTheme } from '@/ui/theme';
import { F, quip, radius } from '@/ui/tokens';
import type { PastedImage } from './pasteImage';
import { PasteTextInput } from './PasteTextInput';
import { POST_KINDS } from './postKinds';
import type { WritingStore } from './writing';

interface PostTextProps {
  writing: WritingStore;
  max: number;
  onImage?: (image: PastedImage) => void;
}

/** Where the words go: a roast already stands on its yellow block while it is written. */
export function PostText({ writing, max, onImage }: PostTextProps) {
  const styles = useStyles();
  const { scheme, colors } = useTheme();
  const keyboardAppearance = useKeyboardAppearance();
  const kind = useStore(writing, (state) => state.kind);
  const text = useStore(writing, (state) => state.text);
  // A request to move the caret, or null when there is none. Zero is a real place, the start of
  // the text, so it has to be compared with null.
  const caretTo = useStore(writing, (state) => state.caretTo);
  const isRoast = kind === 'roast';

  const field = useRef<ComponentRef<typeof TextInput>>(null);
  // Brings the focus back when the caret is sent somewhere. It runs on a change of caretTo, so the
  // same number set again before it was cleared has no effect.
  useEffect(() => {
    if (caretTo !== null) field.current?.focus();
  }, [caretTo]);
  // The selection is forced only while a request is open. With caretTo at 12 the caret goes to 12,
  // and the selection event then stores caret 12 and clears the request. If it weren't cleared,
  // the caret would be held in place. Of a selected range, only the end is stored.
  return (
    <View style={[styles.block, !isRoast && styles.plain, kind === 'poll' && styles.question]}>
      {isRoast && <Quip style={StyleSheet.absoluteFill}>{null}</Quip>}
      <PasteTextInput
        ref={field}
        autoFocus
        multiline
        scrollEnabled={false}
        textAlignVertical="top"
        maxLength={max}
        value={text}
        onChangeText={(next) => writing.setState({ text: next })}
        selection={caretTo === null ? undefined : { start: caretTo, end: caretTo }}
        onSelectionChange={({ nativeEvent }) => writing.setState({ caret: nativeEvent.selection.end, caretTo: null })}
        onImage={onImage}
        aria-label={kind === 'poll' ? 'Your question' : 'Your post'}
        placeholder={POST_KINDS.find(({ id }) => id === kind)?.hint}
        placeholderTextColor={isRoast ? QUIP_HINT : colors.placeholder}
        keyboardAppearance={keyboardAppearance}
        maxFontSizeMultiplier={1.5}
        style={[styles.field, isRoast && { color: quip[scheme].text }]}
      />
    </View>
  );
}

/** Ink on the yellow, light enough to be no text yet. */
const QUIP_HINT = 'rgba(8,18,22,0.72)';

/**
 * The top margin applies to every kind, so switching doesn't shift the block. A poll's question
 * comes last in the style list, and its 104 replaces the 160.
 */
const useStyles = makeStyles((c) => ({
  block: { minHeight: 160, marginTop: quip.tail.height },
  plain: { borderRadius: radius.lg, borderWidth: 1.5, borderColor: c.border, backgroundColor: c.surface },
  question: { minHeight: 104 },
  field: {
    // Above the yellow block.
    zIndex: 1,
    flexGrow: 1,
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 14,
    fontFamily: F.black,
    fontSize: 22,
    lineHeight: 29,
    letterSpacing: -0.3,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
    // In a browser a text area keeps its height unless it is told to grow.
    ...({ fieldSizing: 'content' } as object),
  },
}));
