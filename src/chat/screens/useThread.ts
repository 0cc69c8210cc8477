/*
 * Joins everything about one open conversation into a single state. It starts from the cache and
 * the outbox, `useMessagePages` adds the pages asked from `Api.dm`, and live messages and events
 * are folded in by the functions of `threadState`. Once loaded, the list is written back to the
 * cache for the next opening.
 */
import { useEffect } from 'react';
import { useDmInbox } from '@/core/chat/dmInbox';
import { cachedThread, type DmThreadExtra, dmKey, saveThread, takePrefetch } from '@/core/chat/threadCache';
import { Api } from '@/core/rest/Api';
import { subscribeThread, subscribeThreadEvents, usePeerTyping } from '../inbox/inboxStore';
import type { ChatMessage } from '../messages/chatMessage';
import { mergeChatMessages } from '../messages/messageList';
import { useCatchUp } from '../messages/useCatchUp';
import { useMessagePages } from '../messages/useMessagePages';
import { dmOutbox } from './outbox';
import { applyThreadEvent, type ThreadState, withHead, withLiveMessage, withPeerHere } from './threadState';

/**
 * `msgs` is null only when there is neither a cached thread nor an unsent message; an empty cached
 * thread gives an empty list. `loaded` stays false even with a cache, so that the first page from
 * the server still sets `firstUnread`.
 */
function openingState(owner: string, peerId: string): ThreadState {
  const cached = cachedThread<DmThreadExtra>(owner, dmKey(peerId));
  const unsent = dmOutbox.unsentTo(peerId);
  return {
    msgs: cached || unsent.length ? mergeChatMessages(cached?.messages ?? [], unsent) : null,
    loaded: false,
    more: false,
    detached: false,
    peer: cached?.extra.peer ?? null,
    canMessage: cached?.extra.canMessage ?? true,
    presence: null,
    seenUpTo: null,
    deliveredUpTo: null,
    firstUnread: null,
  };
}

/** One conversation: what is cached at once, then the server's pages, kept current by the live link and a slow reload. */
export function useThread(owner: string, peerId: string) {
  const { pages: thread, setPages: setThread, ...messages } = useMessagePages({
    chatId: peerId,
    outbox: dmOutbox,
    begin: () => openingState(owner, peerId),
    ask: (page) => Api.dm(peerId, page),
    begun: () => takePrefetch(dmKey(peerId)),
    withHead,
  });
  const { msgs, loaded, peer, canMessage, detached } = thread;

  useEffect(() => {
    const releases = [
      subscribeThread(peerId, (message) => setThread((now) => withLiveMessage(now, message))),
      subscribeThreadEvents(peerId, (event) => setThread((now) => applyThreadEvent(now, event))),
    ];
    return () => releases.forEach((release) => release());
  }, [peerId, setThread]);
  const typing = usePeerTyping(peerId);
  useEffect(() => {
    if (typing) setThread(withPeerHere);
  }, [typing, setThread]);
  const connected = useDmInbox((inbox) => inbox.connected);
  // Until the first page is in, catching up is told that there is no link, whatever the inbox
  // says.
  useCatchUp(messages.catchUp, connected && loaded);

  useEffect(() => {
    // A cached list reopens with `detached: false`, so a detached one must not be saved. Before
    // `loaded`, `canMessage` may be no more than the default from the opening state.
    if (msgs && loaded && !detached) saveThread(owner, dmKey(peerId), msgs, { peer, canMessage } satisfies DmThreadExtra);
  }, [owner, peerId, msgs, loaded, detached, peer, canMessage]);

  /** Whoever writes has read what was new. */
  const add = (message: ChatMessage) => {
    messages.add(message);
    setThread((now) => ({ ...now, firstUnread: null }));
  };

  // Somebody who is out of reach can't be written to, whatever was known before.
  return { ...thread, ...messages, add, canMessage: canMessage && !messages.refused };
}
