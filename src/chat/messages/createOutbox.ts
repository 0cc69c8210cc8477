import { create } from 'zustand';
import { keyedListeners } from '@/core/keyedListeners';
import type { Message } from '@/core/records/message';
import { isObject } from '@/core/records/readers';
import { ApiError } from '@/core/rest/ApiError';
import { mayRecover, retryUntilReleased } from '@/core/rest/recovery';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import { readJson, removeStored, writeJson } from '@/core/storedJson';
import type { ChatMessage, ChatSendPayload } from './chatMessage';
import { chatSounds } from '../chatSounds';
import { failMessage, type MessageList } from './messageList';

/** What became of a message; `stored` is null when it could not be sent. */
interface Outcome {
  id: string;
  stored: Message | null;
}

type Unsent = Readonly<Record<string, MessageList>>;

/** A picture or a voice note that could not be uploaded still lies on this phone. */
async function withUpload(payload: ChatSendPayload): Promise<ChatSendPayload> {
  const { mediaUrl, mediaType, meta } = payload;
  if (!mediaType || !mediaUrl || /^https?:/.test(mediaUrl)) return payload;
  const { uploadKept } = await import('@/compose/chatMedia');
  return { ...payload, ...(await uploadKept({ mediaUrl, mediaType, meta: meta ?? {} })) };
}

/** Tells the server. A message sent again under its own key is there once. */
type Send = (chatId: string, payload: ChatSendPayload, key: string) => Promise<Message>;

export type Outbox = ReturnType<typeof createOutbox>;

const isUnsent = (value: unknown): value is ChatMessage => isObject(value) && typeof value.id === 'string' && isObject(value.payload);

/** When the app was closed in the middle of it, nobody knows whether it went out: it is tried again. */
function readUnsent(key: string): Unsent {
  const stored = readJson(key);
  if (!isObject(stored)) return {};
  const lists = Object.entries(stored).map(([chatId, messages]) => [
    chatId,
    (Array.isArray(messages) ? messages.filter(isUnsent) : []).map((message) => ({ ...message, delivery: 'failed' as const })),
  ]);
  return Object.fromEntries(lists.filter(([, messages]) => messages!.length > 0));
}

/**
 * Messages that the server hasn't got yet, by chat. They outlive the screen and the app and go out one after another.
 * What only the line has held up goes out by itself once it is back, and what was written after it waits for it.
 */
export function createOutbox(storedAs: string, send: Send) {
  const useUnsent = create<Unsent>(() => readUnsent(storedAs));
  const outcomes = keyedListeners<Outcome>();
  /** The last message of each chat that waits for its turn. */
  const turns = new Map<string, Promise<unknown>>();
  const queued = new Set<string>();
  /** Whether those after it wait: a server that stumbles over one message may well take the next. */
  const heldUp = new Map(Object.values(useUnsent.getState()).flatMap((messages) => messages.map(({ id }) => [id, true])));
  let release: (() => void) | null = null;

  const unsentTo = (chatId: string): MessageList => useUnsent.getState()[chatId] ?? [];

  function change(chatId: string, messages: MessageList): void {
    const { [chatId]: _, ...others } = useUnsent.getState();
    const all = messages.length > 0 ? { ...others, [chatId]: messages } : others;
    useUnsent.setState(all, true);
    if (Object.keys(all).length > 0) writeJson(storedAs, all);
    else removeStored(storedAs);
  }

  function dropUnsent(chatId: string, id: string): void {
    heldUp.delete(id);
    change(chatId, unsentTo(chatId).filter((message) => message.id !== id));
    watch();
  }

  async function attempt(chatId: string, id: string): Promise<boolean> {
    const unsent = unsentTo(chatId);
    const at = unsent.findIndex((waiting) => waiting.id === id);
    const message = unsent[at];
    if (!message) return false;
    const stillSigned = sameSession();
    const isThere = () => unsentTo(chatId).some((waiting) => waiting.id === id);
    let stored: Message | null = null;
    let mayFareBetter = unsent.slice(0, at).some((earlier) => heldUp.get(earlier.id));
    let othersWait = true;
    try {
      if (!mayFareBetter) {
        const payload = await withUpload(message.payload ?? {});
        // Whoever deletes a photo while it uploads doesn't want it sent.
        if (!stillSigned() || !isThere()) return false;
        stored = await send(chatId, payload, id);
      }
    } catch (error) {
      mayFareBetter = mayRecover(error);
      othersWait = !(error instanceof ApiError && error.status === 500);
    }
    if (!stillSigned()) return false;
    if (stored) dropUnsent(chatId, id);
    else change(chatId, failMessage(unsentTo(chatId), id));
    // Its author may have deleted it on its way.
    if (mayFareBetter && isThere()) heldUp.set(id, othersWait);
    else heldUp.delete(id);
    if (stored || message.delivery === 'sending') outcomes.emit(chatId, { id, stored });
    if (stored) chatSounds.sent();
    return stored !== null;
  }

  function takeTurn(chatId: string, id: string): Promise<boolean> {
    queued.add(id);
    const stillSigned = sameSession();
    const turn = (turns.get(chatId) ?? Promise.resolve()).then(async () => {
      const taken = stillSigned() && (await attempt(chatId, id));
      queued.delete(id);
      watch();
      return taken;
    });
    turns.set(chatId, turn);
    return turn;
  }

  function sendHeldUpTo(chatId: string): void {
    for (const { id } of unsentTo(chatId)) if (heldUp.has(id) && !queued.has(id)) void takeTurn(chatId, id);
  }

  const sendHeldUp = () => Object.keys(useUnsent.getState()).forEach(sendHeldUpTo);

  function watch(): void {
    if (heldUp.size > 0) release ??= retryUntilReleased(sendHeldUp);
    else if (queued.size === 0) {
      release?.();
      release = null;
    }
  }

  onSignOutReset(() => {
    useUnsent.setState({}, true);
    for (const held of [turns, queued, heldUp]) held.clear();
    watch();
  });
  watch();

  return {
    unsentTo,
    dropUnsent,
    onOutcome: (chatId: string, listener: (outcome: Outcome) => void): (() => void) => outcomes.subscribe(chatId, listener),

    /** Whether something that should be in the chat isn't. */
    useStuck: (chatId: string): boolean => useUnsent((all) => all[chatId]?.some(({ delivery }) => delivery === 'failed') ?? false),

    /** Whether the server took it. */
    deliver(chatId: string, message: ChatMessage): Promise<boolean> {
      // What was said before should be read before.
      queued.add(message.id);
      sendHeldUpTo(chatId);
      change(chatId, [...unsentTo(chatId).filter(({ id }) => id !== message.id), message]);
      return takeTurn(chatId, message.id);
    },
  };
}
