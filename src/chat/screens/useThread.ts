import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDmInbox } from '@/core/chat/dmInbox';
import { cachedThread, type DmThreadExtra, dmKey, saveThread, takePrefetch } from '@/core/chat/threadCache';
import { Api } from '@/core/rest/Api';
import type { ChatPageQuery, DmThreadPage } from '@/core/rest/apiChats';
import { sameSession } from '@/core/session/epoch';
import { subscribeThread, subscribeThreadEvents } from '../inboxStore';
import { confirmMessage, failMessage, type MessageList, mergeChatMessages } from '../messageList';
import { useSafetyPoll } from '../useSafetyPoll';
import { onOutcome, unsentTo } from './outbox';
import { applyThreadEvent, type ThreadState, withLiveMessage, withNewer, withOlder, withRefresh, withWindow } from './threadState';

type Fold = (thread: ThreadState, page: DmThreadPage, asked: MessageList | null) => ThreadState;

const REFRESHING = { liveMs: 60_000, offlineMs: 4000, maxOfflineMs: 30_000 };

function openingState(owner: string, peerId: string): ThreadState {
  const cached = cachedThread<DmThreadExtra>(owner, dmKey(peerId));
  const unsent = unsentTo(peerId);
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
  const [thread, setThread] = useState(() => openingState(owner, peerId));
  const [offline, setOffline] = useState(false);
  const [loading, setLoading] = useState<'older' | 'newer' | null>(null);
  const busy = useRef(new Set<string>());
  const connected = useDmInbox((inbox) => inbox.connected);
  const { msgs, loaded, peer, canMessage, detached } = thread;

  /** Whether the page has come. The same kind of load never runs twice at once. */
  const load = (kind: string, fold: Fold, page: ChatPageQuery | null = null): Promise<boolean> => {
    if (busy.current.has(kind)) return Promise.resolve(false);
    busy.current.add(kind);
    const stillSigned = sameSession();
    const begun = kind === 'first' && takePrefetch(dmKey(peerId));
    return (begun || Api.dm(peerId, page).catch(() => null)).then((answer) => {
      busy.current.delete(kind);
      if (!stillSigned()) return false;
      setOffline(answer === null);
      setThread((now) => (answer ? fold(now, answer, msgs) : { ...now, msgs: now.msgs ?? [] }));
      return answer !== null;
    });
  };
  const refresh = () => load('refresh', withRefresh);

  const turn = async (kind: 'older' | 'newer', fold: Fold, page: ChatPageQuery) => {
    if (loading) return;
    setLoading(kind);
    await load(kind, fold, page);
    setLoading(null);
  };
  const stored = msgs?.filter(({ delivery }) => !delivery);
  const oldest = stored?.[0]?.created_at;
  const newest = stored?.at(-1)?.created_at;

  const open = useEffectEvent(() => void load('first', withWindow));
  useEffect(() => {
    open();
    const releases = [
      subscribeThread(peerId, (message) => setThread((now) => withLiveMessage(now, message))),
      subscribeThreadEvents(peerId, (event) => setThread((now) => applyThreadEvent(now, event))),
      onOutcome(peerId, ({ id, stored: message }) =>
        setThread((now) => ({ ...now, msgs: message ? confirmMessage(now.msgs ?? [], id, message) : failMessage(now.msgs ?? [], id) })),
      ),
    ];
    return () => releases.forEach((release) => release());
  }, [peerId]);

  // What was missed while the link was down comes at once, not with the next slow reload.
  const wasConnected = useRef(connected);
  const catchUp = useEffectEvent(() => void refresh());
  useEffect(() => {
    if (connected && !wasConnected.current) catchUp();
    wasConnected.current = connected;
  }, [connected]);
  useSafetyPoll(refresh, { connected, ...REFRESHING });

  useEffect(() => {
    if (msgs && loaded && !detached) saveThread(owner, dmKey(peerId), msgs, { peer, canMessage } satisfies DmThreadExtra);
  }, [owner, peerId, msgs, loaded, detached, peer, canMessage]);

  return {
    ...thread,
    offline,
    loading,
    setMsgs: (change: (msgs: MessageList) => MessageList) => setThread((now) => ({ ...now, msgs: now.msgs && change(now.msgs) })),
    loadOlder: () => void (thread.more && oldest && turn('older', withOlder, { before: oldest })),
    loadNewer: () => void (detached && newest && turn('newer', withNewer, { after: newest })),
    /** Shows the piece of the chat around a moment. */
    showAround: (time: string) => load('window', withWindow, { around: time }),
    showLatest: () => load('window', withWindow),
  };
}
