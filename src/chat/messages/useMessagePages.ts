import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ChannelPage, ChatPageQuery } from '@/core/rest/apiChats';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { sameSession } from '@/core/session/epoch';
import type { ChatMessage } from './chatMessage';
import type { Outbox } from './createOutbox';
import { confirmMessage, failMessage, mergeChatMessages, type MessageList } from './messageList';
import { addNewer, addOlder, type MessagePages, refreshPages, showPage, withChanges } from './messagePages';

interface PagesSource<Pages extends MessagePages, Page extends ChannelPage> {
  chatId: string;
  outbox: Outbox;
  /** What is known before the server has answered. */
  begin: () => Pages;
  ask: (page: ChatPageQuery | null) => Promise<Page>;
  /** The first load, when it began before the screen. */
  begun: () => Promise<Page | null> | null;
  /** Takes what the newest page says besides its messages. */
  withHead: (pages: Pages, page: Page) => Pages;
}

type Fold<Pages, Page> = (pages: Pages, page: Page, asked: MessageList | null) => Pages;

/** The messages of one chat, page by page, with those that are still on their way. */
export function useMessagePages<Pages extends MessagePages, Page extends ChannelPage>({
  chatId,
  outbox,
  begin,
  ask,
  begun,
  withHead,
}: PagesSource<Pages, Page>) {
  const [pages, setPages] = useState(begin);
  /** Why the last load brought nothing: no line, or the server's no. */
  const [failure, setFailure] = useState<'offline' | 'refused' | null>(null);
  const [loading, setLoading] = useState<'older' | 'newer' | null>(null);
  const busy = useRef(new Set<string>());
  const { msgs, more, detached } = pages;

  /** Whether the page has come. The same kind of load never runs twice at once. */
  const load = (kind: string, fold: Fold<Pages, Page>, page: ChatPageQuery | null = null): Promise<boolean> => {
    if (busy.current.has(kind)) return Promise.resolve(false);
    busy.current.add(kind);
    const stillSigned = sameSession();
    const early = kind === 'first' ? begun() : null;
    const take = (answer: Page | null, error?: unknown): boolean => {
      busy.current.delete(kind);
      if (!stillSigned()) return false;
      setFailure(answer ? null : error === undefined || mayRecover(error) ? 'offline' : 'refused');
      setPages((now) => (answer ? fold(now, withChanges(answer, now.msgs, msgs), msgs) : { ...now, msgs: now.msgs ?? [] }));
      return answer !== null;
    };
    return (early ?? ask(page)).then(take, (error: unknown) => take(null, error));
  };
  const show: Fold<Pages, Page> = (now, page, asked) => showPage(withHead(now, page), page, asked);

  const wanted = useRef<string>(null);
  /** Whether it shows: of several pieces asked for, the last one does. */
  const turnTo = async (time: string | null) => {
    wanted.current = time;
    const isWanted = () => wanted.current === time;
    const came = await load(`window ${time}`, (now, page, asked) => (isWanted() ? show(now, page, asked) : now), time === null ? null : { around: time });
    return came && isWanted();
  };

  const turn = async (kind: 'older' | 'newer', fold: Fold<Pages, Page>, page: ChatPageQuery) => {
    if (loading) return false;
    setLoading(kind);
    const came = await load(kind, fold, page);
    setLoading(null);
    return came;
  };
  const stored = msgs?.filter(({ delivery }) => !delivery);
  const oldest = stored?.[0]?.created_at;
  const newest = stored?.at(-1)?.created_at;

  const refresh = () => load('refresh', (now, page, asked) => refreshPages(withHead(now, page), page, asked));
  /** What came between the first page and the live link is all that is missing then; later on the newest page is. */
  const opening = useRef(true);
  const catchUp = () => {
    const isFirst = opening.current;
    opening.current = false;
    if (!isFirst || !newest) return refresh();
    return load('since', (now, page) => (page.hasNewer ? now : addNewer(now, page)), { after: newest });
  };
  const open = useEffectEvent(() => void load('first', show));
  const check = useEffectEvent(() => void refresh());
  useEffect(() => {
    open();
    return outbox.onOutcome(chatId, ({ id, stored: message }) => {
      // A call that ended above the chat wrote its line without it.
      const failed = (msgs: MessageList) => mergeChatMessages(failMessage(msgs, id), outbox.unsentTo(chatId));
      setPages((now) => ({ ...now, msgs: message ? confirmMessage(now.msgs ?? [], id, message) : failed(now.msgs ?? []) }));
      if (!message) check();
    });
  }, [chatId, outbox]);
  useRecovery(failure === 'offline', refresh);

  return {
    pages,
    setPages,
    offline: failure === 'offline',
    refused: failure === 'refused',
    loading,
    setMsgs: (change: (msgs: MessageList) => MessageList) => setPages((now) => ({ ...now, msgs: now.msgs && change(now.msgs) })),
    /** Shows what the user has just written, also before the first messages are known. */
    add: (message: ChatMessage) => setPages((now) => ({ ...now, msgs: [...(now.msgs ?? []), message] })),
    refresh,
    catchUp,
    loadOlder: () => void (more && oldest && turn('older', addOlder, { before: oldest })),
    /** Whether more came. */
    loadNewer: async () => detached && !!newest && turn('newer', addNewer, { after: newest }),
    /** Shows the piece of the chat around a moment. */
    showAround: (time: string) => turnTo(time),
    showLatest: () => turnTo(null),
  };
}
