/*
 * Draws the reply field with its thumbnails, tools, emoji grid and GIF sheet, and sends the whole.
 * Words and caret come from the owner, and each change is handed back to it; photos and GIF live
 * in useReplyMedia, and whether a panel is open is kept here. Submitting passes the attachments to
 * the owner's onSubmit, and the media are cleared only when that answers true. Clearing the words
 * is left to the owner.
 */
import { type ComponentRef, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, Text, type TextInput, type TextInputProps, View } from 'react-native';
import { cutAt } from '@/core/cutAt';
import type { CommentMedia } from '@/core/records/comment';
import { Avatar } from '@/ui/Avatar';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { sfx } from '@/ui/sound/sfx';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, slopFor, typo } from '@/ui/tokens';
import { useBackKey } from '@/ui/useBackKey';
import { GifSheet } from '../GifSheet';
import { PasteTextInput } from '../PasteTextInput';
import { isWaiting } from '../uploads/draftUploads';
import { EmojiGrid } from './EmojiGrid';
import { insertAt, rememberEmoji } from './replyText';
import { ReplyTools } from './ReplyTools';
import { Thumb } from './Thumb';
import { useReplyMedia } from './useReplyMedia';

export { REPLY_PHOTOS_MAX } from './useReplyMedia';

/**
 * What an owner can do through the ref; the input itself is not handed out.
 */
export interface ReplyComposerHandle {
  focus: () => void;
}

interface ReplyComposerProps extends Pick<TextInputProps, 'placeholder' | 'keyboardAppearance'> {
  ref?: Ref<ReplyComposerHandle>;
  text: string;
  onChangeText: (text: string) => void;
  /**
   * An index into text, counted like its length, so 🔥 moves it by 2.
   */
  caret: number;
  onCaret: (caret: number) => void;
  /**
   * The longest text allowed, in the units of String.length. Typed text is cut to it, while an
   * emoji that would pass it is not inserted at all.
   */
  max: number;
  meAvatar: { seed: string; url: string | null };
  /**
   * Set by the owner while a reply is under way; it disables the button and shows the spinner.
   */
  sending: boolean;
  /** Answers whether the reply has gone out. */
  onSubmit: (media: CommentMedia[]) => Promise<boolean>;
}

/** From here on one wants to know how much room is left. */
const COUNTED = 60;
/**
 * Used for both the style and the hit slop, so the touch area keeps in step with the drawn height.
 */
const BUTTON_HEIGHT = 36;

/** Where a reply is written, with its photos, GIF and emoji. Words and caret belong to its owner. */
export function ReplyComposer({ ref, text, onChangeText, caret, onCaret, max, meAvatar, sending, onSubmit, ...typing }: ReplyComposerProps) {
  const styles = useStyles();
  const { placeholder, onPrimary } = useColors();
  const media = useReplyMedia();
  const [emojiOpen, setEmojiOpen] = useState(false);
  const [gifsOpen, setGifsOpen] = useState(false);
  // Where the field itself has its caret: it is moved only when the owner wants it elsewhere.
  const [fieldCaret, setFieldCaret] = useState(caret);
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  // Made once, which is enough because the field is looked up at the time of the call.
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }), []);

  // Like the keyboard whose place they take, the emoji go first.
  useBackKey(emojiOpen, () => setEmojiOpen(false));

  // Blank text alone can't be sent, but a photo or GIF without words can. A photo that still
  // uploads or has failed holds the reply back through media.isReady.
  const isReady = media.isReady && !sending && !(text.trim() === '' && media.isEmpty);
  const submit = async () => {
    haptic.tap();
    // The attachments are collected before the wait. A false answer leaves media and emoji grid as
    // they are for another try.
    if (!(await onSubmit(media.attachments()))) return;
    sfx.play('messageSent');
    // This media object is from the render in which the button was pressed, so only what was
    // attached then is cleared.
    media.clearSent();
    setEmojiOpen(false);
  };
  // Serves both the grid and the quick emoji in the tools. With 'ab' and the caret at 1, 🔥 gives
  // 'a🔥b' and the caret 3.
  const insert = (emoji: string) => {
    haptic.tick();
    const changed = insertAt(text, emoji, caret, max);
    onChangeText(changed.text);
    // The owner's caret now differs from fieldCaret, so the next render passes a selection and
    // moves the field's caret behind the emoji. Without this step the next emoji would go in at
    // the old place.
    onCaret(changed.caret);
    rememberEmoji(emoji);
  };
  const toggleEmoji = () => {
    haptic.tap();
    // Closing the grid brings the keyboard back through focus, and opening it sends the keyboard
    // away. Focusing also closes the grid by itself, which agrees with the toggle below.
    if (emojiOpen) field.current?.focus();
    else field.current?.blur();
    setEmojiOpen(!emojiOpen);
  };
  return (
    <View style={styles.composer}>
      {!media.isEmpty && (
        <HRail style={styles.thumbs}>
          {media.gif ? (
            <Thumb uri={media.gif.mediaUrl} label="Remove GIF" onRemove={() => media.setGif(null)} />
          ) : (
            media.photos.map((photo) => (
              <Thumb
                key={photo.key}
                uri={photo.uri}
                progress={isWaiting(photo) ? photo.progress : undefined}
                error={photo.error}
                label="Remove photo"
                onRemove={() => media.remove(photo.key)}
                onRetry={() => media.retry(photo)}
              />
            ))
          )}
        </HRail>
      )}
      <View style={styles.row}>
        <View style={styles.avatar}>
          <Avatar seed={meAvatar.seed} url={meAvatar.url} size={32} />
        </View>
        <PasteTextInput
          {...typing}
          ref={field}
          value={text}
          onChangeText={(typed) => onChangeText(cutAt(typed, max))}
          selection={caret === fieldCaret ? undefined : { start: caret, end: caret }}
          onSelectionChange={({ nativeEvent: { selection } }) => {
            // Both carets get the same value, so the selection prop goes back to undefined and the
            // field moves freely while the user types. Of a selected range only the end counts: an
            // emoji goes in behind it and replaces nothing.
            setFieldCaret(selection.end);
            onCaret(selection.end);
          }}
          onFocus={() => setEmojiOpen(false)}
          onImage={(image) => media.add([image])}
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
          disabled={!isReady}
          hitSlop={slopFor(BUTTON_HEIGHT)}
          onPress={() => void submit()}
          style={({ pressed }) => [styles.button, !isReady && styles.idle, pressed && styles.pressed]}
        >
          {sending || media.pasting ? (
            <ActivityIndicator size="small" color={onPrimary} />
          ) : (
            <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={styles.label}>
              Reply
            </Text>
          )}
        </Pressable>
      </View>
      <ReplyTools
        media={media}
        emojiOpen={emojiOpen}
        onToggleEmoji={toggleEmoji}
        onOpenGifs={() => {
          haptic.tap();
          setGifsOpen(true);
        }}
        onEmoji={insert}
      />
      {emojiOpen && <EmojiGrid onPick={insert} />}
      <GifSheet visible={gifsOpen} onClose={() => setGifsOpen(false)} onPick={media.setGif} />
    </View>
  );
}

/**
 * A single line makes the input 21 + 2 × 8.5 = 38 high, so the radius of 19 rounds its ends fully.
 * The bottom offsets centre its neighbours on that line: 3 + 32 / 2 for the avatar and 1 + 36 / 2
 * for the button both give 19. As the row aligns to its end, they stay at the last line when the
 * input grows.
 */
const useStyles = makeStyles((c) => ({
  composer: { gap: 4 },
  thumbs: { gap: 8, paddingBottom: 4 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  avatar: { paddingBottom: 3 },
  input: {
    flex: 1,
    minWidth: 0,
    maxHeight: 120,
    paddingHorizontal: 14,
    paddingVertical: 8.5,
    borderRadius: 19,
    backgroundColor: c.surface2,
    fontFamily: F.medium,
    fontSize: 16,
    lineHeight: 21,
    color: c.text,
    outlineStyle: 'solid',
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
