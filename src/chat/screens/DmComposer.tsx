import { type ComponentRef, type RefObject, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { ComposerLinkPreview } from '@/compose/ComposerLinkPreview';
import { MentionSuggest } from '@/compose/MentionSuggest';
import { haptic } from '@/ui/haptic';
import { keepsFocus } from '@/ui/keepsFocus';
import { PressScale } from '@/ui/PressScale';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { F } from '@/ui/tokens';
import type { ChatSendPayload } from '../chatMessage';
import { sendTyping } from '../inboxSocket';
import { ChatAttach } from '../kit/ChatAttach';
import { useChatPalette } from '../kit/chatPalettes';
import { MicButton } from '../kit/MicButton';
import { RecordingStrip } from '../kit/RecordingStrip';
import { RichInput } from '../kit/RichInput';
import type { VoiceRecorder } from '../kit/useVoiceRecorder';

const MAX_LENGTH = 1000;

interface DmComposerProps {
  input: RefObject<ComponentRef<typeof TextInput> | null>;
  peerId: string;
  shownName: string;
  /** True when the message was taken; `dismissed` is the link whose card was removed. */
  onSend: (text: string, dismissed: string | null) => boolean;
  sendMedia: (payload: ChatSendPayload) => Promise<boolean>;
  rec: VoiceRecorder;
  padding: number;
}

/** Where a message is written, spoken or picked. */
export function DmComposer({ input, peerId, shownName, onSend, sendMedia, rec, padding }: DmComposerProps) {
  const styles = useStyles();
  const { placeholder } = useColors();
  const { sendBg, sendInk, sendLedge } = useChatPalette();
  const keyboardAppearance = useKeyboardAppearance();
  const [text, setText] = useState('');
  const [dismissed, setDismissed] = useState<string | null>(null);

  const write = (written: string) => {
    setText(written);
    sendTyping(peerId, written.trim() !== '');
  };
  const words = text.trim();
  const send = () => {
    if (!words || !onSend(words, dismissed)) return;
    haptic.tap();
    write('');
    setDismissed(null);
  };

  return (
    <View style={[styles.composer, { paddingBottom: padding }]}>
      <MentionSuggest
        text={text}
        max={MAX_LENGTH}
        onPick={(picked) => {
          write(picked);
          input.current?.focus();
        }}
      />
      <ComposerLinkPreview text={text} dismissed={dismissed} onDismiss={setDismissed} />
      <View style={styles.row}>
        <ChatAttach onSend={sendMedia} />
        <RichInput
          ref={input}
          value={text}
          onChangeText={write}
          onMedia={sendMedia}
          placeholder="Message…"
          aria-label={`Message @${shownName}`}
          multiline
          maxLength={MAX_LENGTH}
          placeholderTextColor={placeholder}
          keyboardAppearance={keyboardAppearance}
          style={styles.input}
        />
        {words ? (
          <PressScale {...keepsFocus} aria-label="Send" feedback="none" onPress={send} style={[styles.send, { backgroundColor: sendBg, borderColor: sendLedge }]}>
            <Icon name="arrow-up" size={22} color={sendInk} />
          </PressScale>
        ) : (
          <MicButton rec={rec} />
        )}
        <RecordingStrip rec={rec} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  composer: { gap: 6, paddingTop: 8, paddingHorizontal: 8, borderTopWidth: 1, borderColor: c.divider, backgroundColor: c.surface },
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
  send: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center', borderRadius: 23, borderBottomWidth: 3 },
}));
