import type { Message } from '@/core/records/message';
import type { ChannelPage } from '@/core/rest/apiChats';
import { sameId } from './dmRules';
import { mergeChatMessages, type MessageList, orderMessages, syncChatMessages, withRoomsAsTheyAre } from './messageList';

/** The piece of a chat that its screen holds. */
export interface MessagePages {
  /** Null until the first messages are known. */
  msgs: MessageList | null;
  /** The server has been heard; until then the messages are those of the last visit. */
  loaded: boolean;
  /** The server has older ones. */
  more: boolean;
  /** The server has newer ones: the list shows a piece of the past. */
  detached: boolean;
}

export function changeMessages<Pages extends MessagePages>(pages: Pages, change: (msgs: MessageList) => MessageList): Pages {
  const msgs = pages.msgs && change(pages.msgs);
  return msgs === pages.msgs ? pages : { ...pages, msgs };
}

/** The live copy of what is being sent right now; the answer puts it in the place of the local one. */
const isOnItsWay = (msgs: MessageList, { sender_id, content, media_url, media_type }: Message): boolean =>
  msgs.some(
    (sent) =>
      sent.delivery === 'sending' &&
      sameId(sent.sender_id, sender_id) &&
      sent.content === content &&
      sent.media_type === media_type &&
      // A file of this phone gets its address on the way.
      (sent.media_url === media_url || !sent.media_url?.startsWith('http')),
  );

/** A live message leaves no hole: while the list shows the past, it waits for the newer pages. */
export function addLive<Pages extends MessagePages>(pages: Pages, message: Message): Pages {
  const msgs = pages.msgs ?? []; // The first page may have left the server before it.
  return pages.detached || isOnItsWay(msgs, message) ? pages : { ...pages, msgs: mergeChatMessages(msgs, [message]) };
}

/** The page without what it can't know: a message that was changed or taken out while it came stays so. `asked` is the list from before. */
export function withChanges<Page extends ChannelPage>(page: Page, now: MessageList | null, asked: MessageList | null): Page {
  const [before, after] = [asked, now].map((list) => new Map(list?.map((message) => [message.id, message])));
  const messages = page.messages.flatMap((message) => {
    const held = after!.get(message.id);
    return held === before!.get(message.id) ? message : (held ?? []);
  });
  return { ...page, messages };
}

/** The page takes the list's place, but for what is still on its way and what came while the page did. */
export function showPage<Pages extends MessagePages>(pages: Pages, page: ChannelPage, asked: MessageList | null): Pages {
  const old = new Set(asked?.map(({ id }) => id));
  const kept = pages.msgs?.filter(({ id, delivery }) => delivery || (!page.hasNewer && !old.has(id))) ?? [];
  return {
    ...pages,
    msgs: mergeChatMessages(orderMessages(page.messages), kept),
    loaded: true,
    more: page.hasMore,
    detached: page.hasNewer,
  };
}

/** The newest page brings the list up to date; after a long silence, when nothing joins the two, it starts anew. */
export function refreshPages<Pages extends MessagePages>(pages: Pages, page: ChannelPage, asked: MessageList | null): Pages {
  if (pages.detached) return pages;
  const known = new Set(pages.msgs?.map(({ id }) => id));
  const joins = !page.hasMore || page.messages.some(({ id }) => known.has(id));
  if (!pages.loaded || !joins) return showPage(pages, page, asked);
  return changeMessages(pages, (msgs) => withRoomsAsTheyAre(syncChatMessages(msgs, page.messages), page.messages));
}

export const addOlder = <Pages extends MessagePages>(pages: Pages, { messages, hasMore }: ChannelPage): Pages => ({
  ...changeMessages(pages, (msgs) => mergeChatMessages(msgs, messages)),
  more: hasMore,
});

export const addNewer = <Pages extends MessagePages>(pages: Pages, { messages, hasNewer }: ChannelPage): Pages => ({
  ...changeMessages(pages, (msgs) => mergeChatMessages(msgs, messages)),
  detached: hasNewer,
});
