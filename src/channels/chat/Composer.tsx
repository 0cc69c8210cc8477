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
  /** True when the group has the message. */
  onSend: (message: ChatSendPayload | string) => Promise<boolean>;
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

  const answered = useRef(replyTo);
  useEffect(() => {
    answered.current = replyTo;
    if (replyTo) focusUncovered(input);
  }, [replyTo]);

  /** The next reply may have begun while this one was on its way. */
  const send = async (message: ChatSendPayload | string) => {
    const taken = await onSend(message);
    if (taken && replyTo && answered.current === replyTo) onCancelReply();
    return taken;
  };

  const sendText = async (said: string) => {
    const words = said.trim();
    if (!words || disabled) return;
    scale.set(withSequence(withTiming(SHRUNK, shrinking), withSpring(1, springing)));
    haptic.tap();
    const fromField = said === text;
    if (fromField) setText('');
    const content = withReply(words, replyTo);
    const taken = await send(cardDismissed(words, dismissed) ? { content, linkPreview: false } : content);
    if (!fromField) return;
    if (taken) setDismissed(null);
    else setText((written) => written || words);
  };
  const sendMedia = (media: ChatSendPayload) => send(replyTo ? { ...media, content: withReply('', replyTo).trimEnd() } : media);
  const sendPoll = (poll: ChatPollInput) => {
    const { question, options } = poll;
    return onSend({ content: question, poll, meta: { poll: { question, options, endsAt: null } } });
  };
  const rec = useVoiceRecorder(sendMedia);

  return (
    <>
      {replyTo && <ReplyBar to={replyTo} onCancel={onCancelReply} />}
      <View style={[styles.composer, { paddingBottom: bottomPadding }]}>
        <QuickEmojis disabled={disabled} onPick={(emoji) => void sendText(emoji)} />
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
              <SendButton disabled={disabled} onPress={() => void sendText(text)} />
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
