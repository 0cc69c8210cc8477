/*
 * Lays out the row in which a message is composed, with mention suggestions and a link preview
 * above it. The text, the dismissed link and the recorder belong to the caller; typing and picked
 * mentions both go back through onChangeText. Attachments and media entered in the input share
 * sendMedia. Whether the text is blank decides if the send button or the microphone stands at the
 * end.
 */
import type { ComponentRef, ReactNode, RefObject } from 'react';
import { type TextInput, useWindowDimensions, View } from 'react-native';
import { ComposerLinkPreview } from '@/compose/ComposerLinkPreview';
import { MentionSuggest } from '@/compose/MentionSuggest';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { ChatAttach } from './ChatAttach';
import { MicButton } from './MicButton';
import { RecordingStrip } from './RecordingStrip';
import { RichInput } from './RichInput';
import type { TakeMedia } from './useMediaSending';
import type { VoiceRecorder } from './useVoiceRecorder';

/**
 * The mention picker gets the same limit as the input, since a picked text reaches the caller
 * without passing through the input's own maxLength.
 */
const MAX_LENGTH = 1000;
/** Phones from this width on have room for words beside every button. */
const ROOMY = 420;

interface MessageFieldProps {
  /**
   * Owned by the caller and handed to the input; used here to give the focus back after a mention
   * is picked.
   */
  input: RefObject<ComponentRef<typeof TextInput> | null>;
  label: string;
  text: string;
  onChangeText: (text: string) => void;
  /** The link whose card was removed. */
  dismissed: string | null;
  onDismiss: (link: string | null) => void;
  sendMedia: TakeMedia;
  /** Only where the chat has polls. */
  onPoll?: () => void;
  rec: VoiceRecorder;
  disabled?: boolean;
  /** Takes the microphone's place once there are words. */
  sendButton: ReactNode;
}

/** Where a message is written, spoken or picked. */
export function MessageField({
  input,
  label,
  text,
  onChangeText,
  dismissed,
  onDismiss,
  sendMedia,
  onPoll,
  rec,
  disabled = false,
  sendButton,
}: MessageFieldProps) {
  const styles = useStyles();
  const { placeholder } = useColors();
  // At a width of 400 the attach control turns narrow with the first character, even a space; at
  // 420 it stays wide. The send button waits for more: spaces alone still leave the microphone in
  // place.
  const { width } = useWindowDimensions();
  return (
    <>
      <MentionSuggest
        text={text}
        max={MAX_LENGTH}
        onPick={(picked) => {
          onChangeText(picked);
          // Picking takes place outside the input, so the focus is set again for the writing to go
          // on.
          input.current?.focus();
        }}
      />
      <ComposerLinkPreview text={text} dismissed={dismissed} onDismiss={onDismiss} />
      <View style={styles.row}>
        <ChatAttach onSend={sendMedia} onPoll={onPoll} disabled={disabled} narrow={width < ROOMY && text !== ''} />
        <RichInput
          ref={input}
          value={text}
          onChangeText={onChangeText}
          onMedia={disabled ? undefined : sendMedia}
          placeholder="Message…"
          aria-label={label}
          editable={!disabled}
          multiline
          maxLength={MAX_LENGTH}
          placeholderTextColor={placeholder}
          style={styles.input}
        />
        {text.trim() ? sendButton : <MicButton rec={rec} disabled={disabled} />}
        <RecordingStrip rec={rec} />
      </View>
    </>
  );
}

/**
 * One line needs 21 + 2 × 12 = 45, just under the minimum of 46, and the radius of 23 makes that a
 * pill. Four lines need 108 and fit; a fifth would need 129 and goes past the maximum of 120.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    maxHeight: 120,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 23,
    backgroundColor: c.surface2,
    fontFamily: F.medium,
    fontSize: 16,
    lineHeight: 21,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}));
