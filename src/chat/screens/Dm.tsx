/*
 * Runs one open chat, from the route's parameters to the header, the message list and the
 * composer. `useThread` holds the messages; privacy, message actions and the outbox change that
 * same list through `setMsgs`. Text, media and voice notes all leave through `send`, which builds
 * a pending message, gives it to the outbox and brings the list back to its newest end.
 * `canMessage` decides whether replying, reacting, calling and writing are offered. `detached`
 * marks a list that has been loaded away from the newest messages, which must be reloaded before
 * scrolling to the end means anything.
 */
import { useLocalSearchParams } from 'expo-router';
import { type ComponentRef, useRef, useState, useSyncExternalStore } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cardDismissed } from '@/compose/cardDismissed';
import { collapseToggleLines } from '@/core/chat/chatPrivacy';
import { pushMoment } from '@/core/push/push';
import type { OwnProfile } from '@/core/records/profile';
import { getNetHealth, subscribeNetHealth } from '@/core/rest/netHealth';
import { useSession } from '@/core/session/SessionProvider';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { focusUncovered } from '@/ui/focusUncovered';
import { KeyboardDock, useChatKeyboard } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import type { ChatMessage, ChatSendPayload } from '../messages/chatMessage';
import { sameId } from '../messages/dmRules';
import { usePeerTyping } from '../inbox/inboxStore';
import { ChatInfoButton } from '../kit/ChatInfoButton';
import { ChatList } from '../kit/ChatList';
import { JumpButton } from '../kit/JumpButton';
import { MessageSheet } from '../kit/MessageSheet';
import { LoadingMessages, NoMessages } from '../kit/NoMessages';
import { ProtectedNote } from '../kit/ProtectedNote';
import { ReplyBar } from '../kit/ReplyBar';
import { withReply } from '../kit/replyText';
import { useChatPrivacy } from '../kit/useChatPrivacy';
import { useChatScroll } from '../kit/useChatScroll';
import { useVoiceRecorder } from '../kit/useVoiceRecorder';
import { pendingMessage } from '../messages/messageList';
import { groupMessages } from '../messages/messageRuns';
import { sendingTo } from '../messages/sendingTo';
import { CallButtons } from './CallButtons';
import { callStarter } from './calling';
import { DmComposer } from './DmComposer';
import { DmHeader } from './DmHeader';
import { DmSearchBar } from './DmSearchBar';
import { MessageRow } from './MessageRow';
import { dmOutbox } from './outbox';
import { TypingDots } from './TypingDots';
import { useDmSearch } from './useDmSearch';
import { useMessageActions } from './useMessageActions';
import { useMissed } from './useMissed';
import { useOpenThread } from './useOpenThread';
import { useThread } from './useThread';

/** The chat with one other person. */
export function Dm() {
  const { id, name } = useLocalSearchParams<{ id: string; name?: string }>();
  const { me } = useSession();
  // Lower case gives one person one id whatever the link's spelling, so the key, the thread and
  // the outbox agree on it.
  const peerId = id.toLowerCase();
  // The key remounts `Thread` for another person, so a reply being written or an open message
  // sheet can't carry over. Without a profile nothing is drawn, and `Thread` can count on `me`.
  return me && <Thread key={peerId} me={me} peerId={peerId} routeName={name} />;
}

interface ThreadProps {
  me: OwnProfile;
  peerId: string;
  routeName?: string;
}

function Thread({ me, peerId, routeName }: ThreadProps) {
  const styles = useStyles();
  const thread = useThread(me.id, peerId);
  const { msgs, setMsgs, peer, canMessage, detached, loading } = thread;
  // The route's name bridges the time until the peer is known; after that the peer's own username
  // wins.
  const name = peer?.username ?? routeName ?? 'friend';
  useNavContent('dm', msgs !== null);

  // Null counts as empty here, and the spread hands on a copy, so the state array is not exposed
  // to changes. Grouping runs in the stored order and the rows are reversed afterwards, which puts
  // the latest first for the list.
  const rows = groupMessages(collapseToggleLines([...(msgs ?? [])])).toReversed();
  const scroll = useChatScroll(rows);
  // Being scrolled to the end is not enough: in a detached list that end is not the newest
  // message.
  const away = detached || !scroll.atLatest;
  const missed = useMissed(peerId, away);
  // Searches from the back for the peer's last message, so own messages sent later don't count. It
  // stays undefined until the peer has written something that is loaded.
  const newest = msgs?.findLast(({ sender_id }) => sameId(sender_id, peerId))?.id;
  useOpenThread({ peerId, loaded: thread.loaded, canMessage, newest });

  // A hit already in the list is scrolled to at once. Otherwise the messages around its time are
  // loaded first, and if that fails the list stays where it is.
  const search = useDmSearch(peerId, async ({ id, created_at }) => {
    const shown = msgs?.some((message) => message.id === id);
    if (shown || (await thread.showAround(created_at))) scroll.reach(id);
  });
  useChatPrivacy({ kind: 'dm', id: peerId, msgs, setMsgs, onSearch: search.start });

  // The newest messages must be in place before the scroll, or it would stop at the end of the
  // older stretch.
  const toLatest = async () => {
    if (detached) await thread.showLatest();
    scroll.toLatest();
  };

  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const [answered, setAnswered] = useState<ChatMessage | null>(null);
  const [pressed, setPressed] = useState<ChatMessage | null>(null);
  const actions = useMessageActions({ peerId, myId: me.id, setMsgs });
  // Also serves the message sheet, so both ways of replying set the same message and focus the
  // same input.
  const answer = (message: ChatMessage) => {
    setAnswered(message);
    focusUncovered(input);
  };

  const outbox = sendingTo(dmOutbox, peerId, { add: thread.add, setMsgs });
  // Resolves to whether the message was taken. The outbox gets it before anything is awaited, so
  // clearing the reply and scrolling down don't wait for the result.
  const send = async (payload: ChatSendPayload): Promise<boolean> => {
    // The answered message is folded into the content itself. A payload without text counts as an
    // empty string, so a photo can carry a reply too.
    const message = pendingMessage({ ...payload, content: withReply(payload.content ?? '', answered).trimEnd() }, me);
    const sent = outbox.send(message);
    // While a photo was uploaded, something else may have been picked to answer.
    setAnswered((now) => (now === answered ? null : now));
    // Not awaited, so a slow reload of the newest messages can't hold up the answer to the caller.
    void toLatest();
    const taken = await sent;
    if (taken) pushMoment('first_dm');
    return taken;
  };
  // Returns true right away, so the composer empties without waiting for the network; a message
  // that fails can be sent again through the row's `onRetry`. `linkPreview: false` is added just
  // when the card was dismissed, otherwise the key is absent.
  const sendText = (content: string, dismissed: string | null) => {
    void send({ content, ...(cardDismissed(content, dismissed) && { linkPreview: false }) });
    return true;
  };
  const rec = useVoiceRecorder(send);

  const startCall = callStarter();
  // Undefined when calls can't be started or the two may not message; the header then leaves out
  // its buttons, and the rows get no call action either.
  const call = startCall && canMessage ? (video: boolean) => void startCall({ id: peerId, username: name }, video) : undefined;
  const typing = usePeerTyping(peerId) && canMessage;
  const { renderScrollComponent, dock, composerPadding } = useChatKeyboard();
  const { bottom } = useSafeAreaInsets();
  // The app says so itself when the whole phone is.
  const phoneOffline = useSyncExternalStore(subscribeNetHealth, getNetHealth) !== 'ok';

  // Presence is withheld while the thread is offline, since it could be stale. The reconnecting
  // note needs a phone that is itself online, or two notices would say the same. Null `msgs` means
  // still loading, while an empty array means nothing was said. Older messages are offered once
  // there are rows, newer ones just while detached. In the locked state the text takes over the
  // bottom inset, with at least 12.
  return (
    <FocusScreen style={styles.screen}>
      {search.open ? (
        <DmSearchBar name={name} search={search} />
      ) : (
        <DmHeader peerId={peerId} name={name} peer={peer} presence={thread.offline ? null : thread.presence}>
          {call && <CallButtons name={name} onCall={call} />}
          <ChatInfoButton peerId={peerId} name={name} onSearch={search.start} />
        </DmHeader>
      )}
      <ProtectedNote kind="dm" id={peerId} name={name} />
      {thread.offline && !phoneOffline && (
        <Text role="status" style={styles.offline}>
          Reconnecting… new messages will show up when you&apos;re back online.
        </Text>
      )}
      <ChatList
        rows={rows}
        scroll={scroll}
        renderScrollComponent={renderScrollComponent}
        renderItem={({ item }) => (
          <MessageRow
            row={item}
            me={me.id}
            peerName={name}
            seenUpTo={thread.seenUpTo}
            deliveredUpTo={thread.deliveredUpTo}
            firstUnread={thread.firstUnread}
            q={search.term}
            flashed={scroll.flashed}
            onLongPress={setPressed}
            onReply={canMessage ? answer : undefined}
            onReact={canMessage ? actions.react : undefined}
            onRetry={outbox.retry}
            onCall={call}
          />
        )}
        older={thread.more && rows.length > 0 ? { loading: loading === 'older', load: thread.loadOlder } : null}
        newer={detached ? { loading: loading === 'newer', load: thread.loadNewer } : null}
        typing={typing && <TypingDots name={name} />}
        empty={msgs === null ? <LoadingMessages /> : <NoMessages offline={thread.offline}>Start the roast with @{name}. A meme, a GIF or a voice note all work.</NoMessages>}
      />
      <KeyboardDock {...dock}>
        <View style={styles.jump}>{away && rows.length > 0 && <JumpButton missed={missed} onPress={() => void toLatest()} />}</View>
        {canMessage ? (
          <>
            {answered && <ReplyBar to={answered} onCancel={() => setAnswered(null)} />}
            <DmComposer
              input={input}
              peerId={peerId}
              shownName={name}
              onSend={sendText}
              sendMedia={send}
              rec={rec}
              padding={composerPadding}
            />
          </>
        ) : (
          <Text style={[styles.locked, { paddingBottom: Math.max(bottom, 12) }]}>
            You can message @{name} once you&apos;re both friends.
          </Text>
        )}
      </KeyboardDock>
      <MessageSheet
        message={pressed}
        myId={me.id}
        canMessage={canMessage}
        actions={actions}
        onReply={answer}
        onClose={() => setPressed(null)}
      />
    </FocusScreen>
  );
}

/**
 * `bottom: '100%'` places the jump button on top of the dock, so it rises with the keyboard and
 * with a growing composer.
 */
const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  offline: {
    ...typo.captionStrong,
    paddingHorizontal: 16,
    paddingVertical: 8,
    textAlign: 'center',
    color: c.onOrangeSoft,
    backgroundColor: c.orangeSoft,
  },
  jump: { position: 'absolute', right: 14, bottom: '100%', paddingBottom: 14 },
  locked: { ...typo.caption, paddingTop: 14, paddingHorizontal: 24, textAlign: 'center', color: c.textMuted, backgroundColor: c.surface },
}));
