import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import type { ChatMessage, ChatSendPayload } from '@/chat/messages/chatMessage';
import { ChatList } from '@/chat/kit/ChatList';
import { ChatReactorsSheet } from '@/chat/kit/ChatReactorsSheet';
import { DisappearingNote } from '@/chat/kit/DisappearingNote';
import { JumpButton } from '@/chat/kit/JumpButton';
import { CHANNEL_MASCOT_TRAY } from '@/chat/kit/mascotReactions';
import { MessageSheet } from '@/chat/kit/MessageSheet';
import { LoadingMessages, NoMessages } from '@/chat/kit/NoMessages';
import { ProtectedNote } from '@/chat/kit/ProtectedNote';
import { useChatPrivacy } from '@/chat/kit/useChatPrivacy';
import { useChatScroll } from '@/chat/kit/useChatScroll';
import { patchMessage } from '@/chat/messages/messageList';
import { groupMessages } from '@/chat/messages/messageRuns';
import { useReactions } from '@/chat/messages/useReactions';
import { collapseToggleLines, toChatPrivacy } from '@/core/chat/chatPrivacy';
import type { OwnProfile } from '@/core/records/profile';
import type { PollTally } from '@/core/records/post';
import { useSession } from '@/core/session/SessionProvider';
import { ChatApi } from '@/chat/ChatApi';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { KeyboardDock, useChatKeyboard } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import { ChannelHeader } from './ChannelHeader';
import { ChannelJoinBar } from './ChannelJoinBar';
import { ClosedChannel } from './ClosedChannel';
import { Composer } from './Composer';
import { CourtStrip } from './CourtStrip';
import { InviteFirst } from './InviteFirst';
import { JumpToUnread } from './JumpToUnread';
import { MessageRow } from './MessageRow';
import { TypingDots } from './TypingDots';
import { useChannelInfo } from './useChannelInfo';
import { useChannelMessages } from './useChannelMessages';
import { useChannelRead } from './useChannelRead';
import { useSending } from './useSending';
import { useUnreadJump } from './useUnreadJump';

/** The chat of a group. */
export function ChannelChat() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { me } = useSession();
  return me && <Chat key={id} me={me} id={id} />;
}

function Chat({ me, id }: { me: OwnProfile; id: string }) {
  const styles = useStyles();
  const { channel, closed, change, reload } = useChannelInfo(id);
  const joined = channel?.joined === true && closed === null;
  const allowed = channel !== null && closed === null && (joined || channel.visibility === 'public');

  const [missed, setMissed] = useState(0);
  const [arrived, setArrived] = useState<string | null>(null);
  const chat = useChannelMessages({
    myId: me.id,
    channelId: id,
    allowed,
    joined,
    onNews: (message) => {
      setArrived(message.id);
      if (message.media_meta?.system) reload();
      else setMissed((count) => count + 1);
    },
  });
  const { msgs, setMsgs, detached, loading, live } = chat;
  // Whoever was shown out while nothing could tell them finds out here, and stops knocking.
  const askAgain = useEffectEvent(reload);
  useEffect(() => {
    if (chat.refused) askAgain();
  }, [chat.refused]);
  useNavContent('channel', msgs !== null);
  useChatPrivacy({ kind: 'channel', id, msgs, setMsgs });

  const rows = groupMessages(collapseToggleLines([...(msgs ?? [])])).toReversed();
  const scroll = useChatScroll(rows);
  const away = detached || !scroll.atLatest;
  if (!away && missed > 0) setMissed(0);
  const toLatest = async () => {
    if (detached) await chat.showLatest();
    scroll.toLatest();
  };
  const read = useChannelRead(id, joined, chat.readMarker, msgs ?? [], me.id);
  const { firstUnreadId, dismiss } = read;
  const unread = useUnreadJump(id, chat, read, scroll.reach);

  const [answered, setAnswered] = useState<ChatMessage | null>(null);
  const [pressed, setPressed] = useState<ChatMessage | null>(null);
  const [reactionsOf, setReactionsOf] = useState<ChatMessage | null>(null);
  const react = useReactions(me.id, setMsgs, (messageId, emoji) => ChatApi.react(id, messageId, emoji));

  const { say, retry, discard } = useSending(me, id, chat);
  const showVotes = (messageId: string, poll: PollTally) =>
    setMsgs((shown) => patchMessage(shown, messageId, (message) => ({ ...message, poll })));
  const send = (said: ChatSendPayload) => {
    dismiss();
    void toLatest();
    say(said);
  };

  const { renderScrollComponent, dock, composerPadding } = useChatKeyboard();
  const privacy = channel && toChatPrivacy(channel);
  if (closed !== null) {
    return (
      <FocusScreen style={styles.screen} statusBar="light">
        <ChannelHeader closed ch={null} live={live} />
        <ClosedChannel why={closed} />
      </FocusScreen>
    );
  }
  return (
    <FocusScreen style={styles.screen} statusBar="light">
      <ChannelHeader ch={channel} live={live} />
      <CourtStrip court={chat.court} />
      <ProtectedNote kind="channel" id={id} fallback={privacy} />
      <View style={styles.messages}>
        <ChatList
          rows={rows}
          scroll={scroll}
          renderScrollComponent={renderScrollComponent}
          renderItem={({ item, index }) => (
            <MessageRow
              row={item}
              earlier={rows[index + 1]}
              later={rows[index - 1]}
              firstUnread={firstUnreadId}
              arrived={arrived}
              flashed={scroll.flashed}
              myId={me.id}
              channelId={id}
              joined={joined}
              archived={channel?.archived ?? false}
              onReply={setAnswered}
              onLongPress={setPressed}
              onReact={react}
              onShowReactions={setReactionsOf}
              onPoll={showVotes}
              onRetry={retry}
              onDiscard={discard}
            />
          )}
          older={chat.more && rows.length > 0 ? { loading: loading === 'older', load: chat.loadOlder } : null}
          newer={detached ? { loading: loading === 'newer', load: chat.loadNewer } : null}
          typing={
            <>
              <InviteFirst ch={channel} />
              <DisappearingNote kind="channel" id={id} />
              {live.typing !== null && <TypingDots />}
            </>
          }
          empty={
            msgs === null ? (
              <LoadingMessages />
            ) : chat.refused ? (
              <Empty rasa="shanta" title="Members only" body="What is said here shows once you are in." />
            ) : (
              <NoMessages offline={chat.offline}>Nobody has said a word here yet. Somebody has to go first.</NoMessages>
            )
          }
        />
        <JumpToUnread count={unread.count} onPress={() => void unread.jump()} />
      </View>
      <KeyboardDock {...dock}>
        <View style={styles.jump}>{away && rows.length > 0 && <JumpButton missed={missed} onPress={() => void toLatest()} />}</View>
        {channel?.archived && (
          <Text role="status" style={styles.archived}>
            This group is archived: it can be read, but not written to.
          </Text>
        )}
        {joined && (
          <Composer
            channelId={id}
            onSend={send}
            onTyping={live.sendTyping}
            disabled={channel.archived}
            replyTo={answered}
            onCancelReply={() => setAnswered((now) => (now === answered ? null : now))}
            bottomPadding={composerPadding}
          />
        )}
        {channel && !joined && <ChannelJoinBar ch={channel} onChange={change} />}
      </KeyboardDock>
      <MessageSheet
        message={pressed}
        myId={me.id}
        canMessage={joined && !channel.archived}
        tray={CHANNEL_MASCOT_TRAY}
        actions={{ react }}
        onShowReactions={pressed?.reactions?.length ? () => setReactionsOf(pressed) : undefined}
        onReply={setAnswered}
        onClose={() => setPressed(null)}
      />
      {reactionsOf && <ChatReactorsSheet channelId={id} messageId={reactionsOf.id} onClose={() => setReactionsOf(null)} />}
    </FocusScreen>
  );
}

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  messages: { flex: 1 },
  jump: { position: 'absolute', right: 14, bottom: '100%', paddingBottom: 14 },
  archived: { ...typo.captionStrong, paddingVertical: 8, paddingHorizontal: 16, textAlign: 'center', color: c.onOrangeSoft, backgroundColor: c.orangeSoft },
}));
