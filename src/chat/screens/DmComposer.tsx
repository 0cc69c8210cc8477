/*
 * Holds the text being written to one person and passes it on when sent. Every change goes through
 * `write`, which keeps the draft and the typing signal in step. `send` asks the owner first and
 * clears the field just when the text was taken.
 */
import { type ComponentRef, type RefObject, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { useDraft } from '@/core/useDraft';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import type { ChatSendPayload } from '../messages/chatMessage';
import { sendTyping } from '../inbox/inboxSocket';
import { MessageField } from '../kit/MessageField';
import { SendButton } from '../kit/SendButton';
import type { VoiceRecorder } from '../kit/useVoiceRecorder';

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

/** Writes to one person, and lets them know of it. */
export function DmComposer({ peerId, shownName, onSend, padding, ...field }: DmComposerProps) {
  const styles = useStyles();
  // The draft is stored per person, so half-written words stay with their own chat.
  const [text, setText] = useDraft(`dm:${peerId}`);
  const [dismissed, setDismissed] = useState<string | null>(null);

  const write = (written: string) => {
    setText(written);
    // Whitespace alone doesn't count as typing: "  " sends false, "  hi" sends true.
    sendTyping(peerId, written.trim() !== '');
  };
  const send = () => {
    const words = text.trim();
    // Nothing is cleared on blank text or a refusal, so the words stay in the field.
    if (!words || !onSend(words, dismissed)) return;
    haptic.tap();
    // Goes through `write` rather than `setText`, so the peer's typing sign ends too.
    write('');
    setDismissed(null);
  };

  return (
    <View style={[styles.composer, { paddingBottom: padding }]}>
      <MessageField
        {...field}
        label={`Message @${shownName}`}
        text={text}
        onChangeText={write}
        dismissed={dismissed}
        onDismiss={setDismissed}
        sendButton={<SendButton onPress={send} />}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  composer: { gap: 6, paddingTop: 8, paddingHorizontal: 8, borderTopWidth: 1, borderColor: c.divider, backgroundColor: c.surface },
}));
