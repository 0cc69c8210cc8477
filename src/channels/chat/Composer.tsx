/*
 * Collects what the user says to a group, as typed text, a quick emoji, media, a voice recording
 * or a poll, and hands it to onSend as a payload. Text and emojis meet in sendText, media and
 * recordings in sendMedia; both go on to send, which also ends a pending reply. A reply travels
 * inside the content, where withReply puts it, so the payload has to be built before send lets go
 * of the reply. Typed text lives in a draft kept under the channel's id.
 */
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import type { ChatMessage, ChatSendPayload } from '@/chat/messages/chatMessage';
import type { ChatPollInput } from '@/chat/messages/chatPolls';
import { MessageField } from '@/chat/kit/MessageField';
import { PollComposer } from '@/chat/kit/PollComposer';
import { ReplyBar } from '@/chat/kit/ReplyBar';
import { withReply } from '@/chat/kit/replyText';
import { SendButton } from '@/chat/kit/SendButton';
import { useVoiceRecorder } from '@/chat/kit/useVoiceRecorder';
import { cardDismissed } from '@/compose/cardDismissed';
import { useDraft } from '@/core/useDraft';
import { knowsCalm } from '@/ui/ease';
import { focusUncovered } from '@/ui/focusUncovered';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { QuickEmojis } from './QuickEmojis';

const SHRUNK = 0.7;
const shrinking = { duration: 80, ...knowsCalm };
const springing = { damping: 8, stiffness: 320, mass: 1, ...knowsCalm };

interface ComposerProps {
  channelId: string;
  onSend: (message: ChatSendPayload) => void;
  /** For every change of the text. */
  onTyping: () => void;
  disabled?: boolean;
  replyTo: ChatMessage | null;
  onCancelReply: () => void;
  bottomPadding: number;
}

/** Writes to a group. */
export function Composer({ channelId, onSend, onTyping, disabled = false, replyTo, onCancelReply, bottomPadding }: ComposerProps) {
  const styles = useStyles();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const [text, setText] = useDraft(`channel:${channelId}`);
  const [dismissed, setDismissed] = useState<string | null>(null);
  const [polling, setPolling] = useState(false);
  const scale = useSharedValue(1);
  const bouncing = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  useEffect(() => {
    // A new reply asks for the focus; clearing the reply leaves the field as it is.
    if (replyTo) focusUncovered(input);
  }, [replyTo]);

  const send = (message: ChatSendPayload) => {
    onSend(message);
    if (replyTo) onCancelReply();
  };

  const sendText = (said: string) => {
    const words = said.trim();
    // Blank input stops here: three spaces trim to nothing, while ' hi ' goes out as 'hi'.
    if (!words || disabled) return;
    // The send button dips from 1 to 0.7 in 80 ms and then springs back to 1.
    scale.set(withSequence(withTiming(SHRUNK, shrinking), withSpring(1, springing)));
    haptic.tap();
    // linkPreview is either false or left out altogether, depending on cardDismissed.
    send({ content: withReply(words, replyTo), ...(cardDismissed(words, dismissed) && { linkPreview: false }) });
    // A quick emoji leaves alone what is being written.
    if (said !== text) return;
    setText('');
    // The dismissal belonged to the text just sent, so the next message starts without one.
    setDismissed(null);
  };
  const sendMedia = (media: ChatSendPayload) => {
    // Being spread last, the quote replaces any content that the media brought along. No words
    // follow it, so white space at its end is cut.
    send({ ...media, ...(replyTo && { content: withReply('', replyTo).trimEnd() }) });
    return true;
  };
  const sendPoll = async (poll: ChatPollInput) => {
    const { question, options } = poll;
    // A poll goes past send: it carries no quote and leaves a pending reply in place. The question
    // and options go out twice, in poll and in meta.
    onSend({ content: question, poll, meta: { poll: { question, options, endsAt: null } } });
    return true;
  };
  const rec = useVoiceRecorder(sendMedia);

  return (
    <>
      {replyTo && <ReplyBar to={replyTo} onCancel={onCancelReply} />}
      <View style={[styles.composer, { paddingBottom: bottomPadding }]}>
        <QuickEmojis disabled={disabled} onPick={sendText} />
        <MessageField
          input={input}
          label="Message"
          text={text}
          onChangeText={(written) => {
            setText(written);
            onTyping();
          }}
          dismissed={dismissed}
          onDismiss={setDismissed}
          sendMedia={sendMedia}
          onPoll={() => {
            haptic.tap();
            setPolling(true);
          }}
          rec={rec}
          disabled={disabled}
          sendButton={
            <Animated.View style={bouncing}>
              <SendButton disabled={disabled} onPress={() => sendText(text)} />
            </Animated.View>
          }
        />
      </View>
      <PollComposer visible={polling} onClose={() => setPolling(false)} onSend={sendPoll} />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  composer: { gap: 4, paddingTop: 4, paddingHorizontal: 8, borderTopWidth: 1, borderColor: c.divider, backgroundColor: c.surface },
}));
