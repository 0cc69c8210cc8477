import { useEffect, useEffectEvent, useReducer } from 'react';
import {
  applyExpiry,
  type ChatKind,
  type ChatPrivacy,
  hasViewOnceFrom,
  nextRemovalIn,
  privacyKey,
  subscribeExpiry,
  subscribeSearchRequest,
  useChatPrivacy as useStoredPrivacy,
  visibleMessages,
} from '@/core/chat/chatPrivacy';
import { useForeground } from '@/core/live/appHub';
import { serverNow } from '@/core/serverClock';
import { useProtectScreen, useScreenshotNotice } from '@/media/captureGuard';
import { useScreenFocused } from '@/ui/screenHooks';
import { toast } from '@/ui/layers/toast';
import type { MessageList } from '../messages/messageList';
import { PrivacyApi } from '../PrivacyApi';

interface ChatPrivacyOptions {
  kind: ChatKind;
  /** The peer or the channel. */
  id?: string | null;
  msgs: MessageList | null;
  /** Changes the newest list, if there is one. */
  setMsgs: (change: (msgs: MessageList) => MessageList) => void;
  /** Off, the chat doesn't count as open, though its screen is on show. */
  focused?: boolean;
  onSearch?: () => void;
}

/** Keeps what the people of a chat have agreed on, for as long as its screen is there. */
export function useChatPrivacy({ kind, id, msgs, setMsgs, focused = true, onSearch }: ChatPrivacyOptions): ChatPrivacy | null {
  const chatId = (id ?? '').toLowerCase();
  const peerId = kind === 'dm' ? chatId : '';
  const privacy = useStoredPrivacy(kind, chatId);
  const [onShow, inFront] = [useScreenFocused(), useForeground()];
  const open = focused && onShow && inFront;

  const [look, lookAgain] = useReducer((count: number) => count + 1, 0);
  const change = useEffectEvent(setMsgs);
  useEffect(() => {
    if (!msgs) return;
    const [now, chat] = [serverNow(), peerId ? { peerId, open } : null];
    if (visibleMessages(msgs, now, chat) !== msgs) {
      change((list) => visibleMessages(list, now, chat));
      return;
    }
    const delay = nextRemovalIn(msgs, now, chat);
    if (delay === null) return;
    const timer = setTimeout(lookAgain, delay);
    return () => clearTimeout(timer);
  }, [msgs, peerId, open, look]);

  useEffect(() => {
    if (peerId) return subscribeExpiry(peerId, (event) => change((list) => applyExpiry(list, event)));
  }, [peerId]);

  /** What goes after viewing has been viewed: the server tells when it goes. */
  const closed = useEffectEvent(async (sender: string) => {
    if (!msgs || !hasViewOnceFrom(msgs, sender)) return;
    const { n, upTo, expiresAt } = await PrivacyApi.dmViewed(sender);
    if (n > 0 && upTo && expiresAt) setMsgs((list) => applyExpiry(list, { sender, upTo, expiresAt }));
  });
  useEffect(() => {
    // Untold, they go when their time comes.
    if (peerId && open) return () => void closed(peerId).catch(() => {});
  }, [peerId, open]);

  const key = privacyKey(kind, chatId);
  const protect = privacy?.screenshotProtect === true && open;
  useProtectScreen(`chat:${key}`, protect);
  useScreenshotNotice(protect, () => void reportScreenshot(kind, chatId));

  const search = useEffectEvent(() => onSearch?.());
  useEffect(() => subscribeSearchRequest(key, () => search()), [key]);

  return privacy;
}

async function reportScreenshot(kind: ChatKind, id: string): Promise<void> {
  const report = kind === 'dm' ? PrivacyApi.dmScreenshot : PrivacyApi.channelScreenshot;
  // Who took it can't help a failure.
  const { recorded } = await report(id).catch(() => ({ recorded: false }));
  if (recorded) toast.info(`Screenshot taken. ${kind === 'dm' ? 'They were' : 'The group was'} notified.`, '📸');
}
