import { isObject, text, type Raw } from '@/core/records/readers';
import { onSignOutReset } from '@/core/session/signOutResets';
import { readJson, writeJson } from '@/core/storedJson';
import { isRoomGame } from '@/nav/roomGames';
import { cleanLine } from './fields';
import type { ChatLine } from './frames';

export type RoomChatLine = ChatLine;

/** Whether a room keeps its chat, reactions and rematch asks here. Squads and couples handle those frames themselves. */
export function isGameRoomPath(path: string): boolean {
  const [, live, game, code] = path.split('/');
  return live === 'live' && !!code && isRoomGame(game) && game !== 'squad' && game !== 'couples';
}

/** In characters, however many units they take. */
export const ROOM_CHAT_MAX = 140;
export const ROOM_CHAT_RATE = { max: 5, windowMs: 10_000 };

const MAX_LINES = 80;
const MAX_UNREAD = 99;
const MAX_STORES = 6;
const MAX_MUTED = 300;

export const QUICK_CHATS = [
  'GG 🔥', 'Nooo 😭', 'Hurry up ⏳', 'Nice one 👏', 'Rematch?',
  'Lucky 🍀', 'So close 🤏', 'Kya scene hai 😂', 'Bluffing 👀', 'Let’s gooo 🚀',
] as const; // prettier-ignore

export function toRoomChatLine(raw: unknown): RoomChatLine | null {
  if (!isObject(raw)) return null;
  const [id, userId, said] = [text(raw.id), text(raw.userId), text(raw.text)];
  if (!id || !userId || !said) return null;
  return {
    id,
    userId,
    name: text(raw.name, 'roaster').slice(0, 24) || 'roaster',
    avatar: text(raw.avatar).slice(0, 300) || null,
    text: said.slice(0, 280),
    at: typeof raw.at === 'number' && Number.isFinite(raw.at) ? raw.at : Date.now(),
    masked: raw.masked === true,
  };
}

/** A typed heart stays one. */
export const cleanChatInput = (typed: string, max = ROOM_CHAT_MAX): string =>
  cleanLine(typed.replace(/<3(?!\d)/g, '❤️').replace(/[<>]/g, ' '), max);

export interface ChatToast {
  n: number;
  line: RoomChatLine;
}

export interface ChatNote {
  n: number;
  kind: 'spoiler' | 'slow' | 'error';
  text: string;
}

export type ChatSendResult = 'ok' | 'empty' | 'slow' | 'offline';

export interface RoomChatSnapshot {
  lines: readonly RoomChatLine[];
  unread: number;
  open: boolean;
  toast: ChatToast | null;
  note: ChatNote | null;
  /** What waits at the table for whoever chats. */
  call: string | null;
  connected: boolean;
  muted: boolean;
  mutedUsers: readonly string[];
}

/** Puts a frame on the room's socket; false when that isn't open. */
type Sender = (frame: string) => boolean;

const MUTES_KEY = 'roomChat.mutes';

/** Whom one doesn't want to hear, in any room. */
export const chatMutes = {
  /** No pop-ups and no counts. */
  muted: false,
  users: new Set<string>(),
  save: ({ muted, users }: { muted: boolean; users: readonly string[] }): void => void writeJson(MUTES_KEY, { muted, users }),
};

let loaded = false;

/** They are read when a room needs them, since they change with the signed-in user. */
function loadMutes(): void {
  if (loaded) return;
  loaded = true;
  const stored = readJson(MUTES_KEY);
  if (!isObject(stored)) return;
  chatMutes.muted = stored.muted === true;
  const users: unknown[] = Array.isArray(stored.users) ? stored.users.slice(-MAX_MUTED) : [];
  for (const user of users) if (typeof user === 'string') chatMutes.users.add(user);
}

const stores = new Set<RoomChatStore>();
const refreshAll = () => stores.forEach((store) => store.refresh());

function changeMutes(change: () => void): void {
  loadMutes();
  change();
  chatMutes.save({ muted: chatMutes.muted, users: [...chatMutes.users] });
  refreshAll();
}

export const setChatMuted = (muted: boolean): void =>
  changeMutes(() => {
    chatMutes.muted = muted;
  });

export const setUserMuted = (userId: string, muted: boolean): void =>
  changeMutes(() => {
    const { users } = chatMutes;
    if (!muted) users.delete(userId);
    else if (users.add(userId).size > MAX_MUTED) users.delete([...users][0]!);
  });

export const isMutedUser = (userId: string): boolean => {
  loadMutes();
  return chatMutes.users.has(userId);
};
export const toggleUserMuted = (userId: string): void => setUserMuted(userId, !isMutedUser(userId));
export const toggleChatMuted = (): void => changeMutes(() => (chatMutes.muted = !chatMutes.muted));

const NOTES = { spoiler: 'No spoilers!', slow: 'Message not sent.', error: 'Message not sent.' };

/** The chat of one room. Its lines come from the room alone, one's own as well. */
export class RoomChatStore {
  lines: readonly RoomChatLine[] = [];
  unread = 0;
  open = false;
  /** The screen shows the lines itself, without the sheet. */
  private inView = false;
  toast: ChatToast | null = null;
  note: ChatNote | null = null;
  call: string | null = null;
  /** What is being written. The sheet may have to move with its screen, when a match ends. */
  draft = '';
  seq = 0;
  sent: number[] = [];
  sender: Sender | null = null;
  listeners = new Set<() => void>();
  meId = '';
  snap: RoomChatSnapshot;

  constructor(
    readonly path: string,
    readonly now: () => number = Date.now,
  ) {
    loadMutes();
    this.snap = this.build();
    stores.add(this);
  }

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  getSnapshot = (): RoomChatSnapshot => this.snap;

  attach(sender: Sender | null): void {
    this.sender = sender;
    this.emit();
  }

  /** Whether the frame belongs to the chat. */
  ingest(frame: Raw): boolean {
    if (frame.type === 'roomchat') {
      const line = toRoomChatLine(frame);
      if (line) this.add([line], true);
    } else if (frame.type === 'chatlog') {
      const lines: unknown[] = Array.isArray(frame.lines) ? frame.lines : [];
      this.add(lines.map(toRoomChatLine).filter((line) => line !== null), false);
    } else if (frame.type === 'chatnote') {
      const kind: ChatNote['kind'] = frame.kind === 'spoiler' || frame.kind === 'slow' ? frame.kind : 'error';
      this.seq += 1;
      this.note = { n: this.seq, kind, text: text(frame.text, NOTES[kind]) };
      this.emit();
    } else return false;
    return true;
  }

  /** `live` lines are news; the others are the room's history. */
  add(lines: readonly RoomChatLine[], live: boolean): void {
    const known = new Set(this.lines.map(({ id }) => id));
    const added = lines.filter(({ id }) => !known.has(id) && known.add(id));
    if (!added.length) return;
    const all = [...this.lines, ...added];
    this.lines = (live ? all : all.toSorted((a, b) => a.at - b.at)).slice(-MAX_LINES);
    if (live) this.tell(added.filter(({ userId }) => userId !== this.meId && !chatMutes.users.has(userId)));
    this.emit();
  }

  private tell(fresh: readonly RoomChatLine[]): void {
    const line = fresh.at(-1);
    if (!line || this.open || this.inView || chatMutes.muted) return;
    this.unread = Math.min(MAX_UNREAD, this.unread + fresh.length);
    this.seq += 1;
    this.toast = { n: this.seq, line };
  }

  send(typed: string): ChatSendResult {
    const cleaned = cleanChatInput(typed);
    if (!cleaned) return 'empty';
    const now = this.now();
    this.sent = this.sent.filter((at) => now - at < ROOM_CHAT_RATE.windowMs);
    if (this.sent.length >= ROOM_CHAT_RATE.max) return 'slow';
    if (!this.sender?.(JSON.stringify({ type: 'chat', text: cleaned }))) return 'offline';
    this.sent.push(now);
    return 'ok';
  }

  setInView(inView: boolean): void {
    this.inView = inView;
    if (!inView || (!this.unread && !this.toast)) return;
    this.unread = 0;
    this.toast = null;
    this.emit();
  }

  setOpen(open: boolean): void {
    if (open === this.open && !(open && (this.unread || this.toast))) return;
    this.open = open;
    if (open) {
      this.unread = 0;
      this.toast = null;
    } else this.draft = '';
    this.emit();
  }

  keepDraft(draft: string): void {
    this.draft = draft;
  }

  setCall(call: string | null): void {
    if (call === this.call) return;
    this.call = call;
    this.emit();
  }

  dismissToast(): void {
    if (!this.toast) return;
    this.toast = null;
    this.emit();
  }

  reset(): void {
    this.lines = [];
    this.unread = 0;
    this.toast = this.note = null;
    this.sent = [];
    this.open = false;
    this.draft = '';
    this.emit();
  }

  /** The mutes have changed. */
  refresh(): void {
    if (chatMutes.muted) {
      this.toast = null;
      this.unread = 0;
    }
    this.emit();
  }

  get listening(): boolean {
    return this.listeners.size > 0 || this.sender !== null;
  }

  build(): RoomChatSnapshot {
    const { lines, unread, open, toast, note, call, sender } = this;
    const { muted, users } = chatMutes;
    return { lines, unread, open, toast, note, call, connected: sender !== null, muted, mutedUsers: [...users] };
  }

  emit(): void {
    this.snap = this.build();
    [...this.listeners].forEach((listener) => listener());
  }
}

/** The one used last stands last. */
const byPath = new Map<string, RoomChatStore>();

export function roomChatStore(path: string): RoomChatStore {
  const store = byPath.get(path) ?? new RoomChatStore(path);
  byPath.delete(path);
  byPath.set(path, store);
  for (const [old, idle] of byPath) {
    if (byPath.size <= MAX_STORES) break;
    if (idle === store || idle.listening) continue;
    byPath.delete(old);
    stores.delete(idle);
  }
  return store;
}

onSignOutReset(() => {
  loaded = false;
  chatMutes.muted = false;
  chatMutes.users.clear();
  for (const store of byPath.values()) {
    store.meId = '';
    store.reset();
  }
});
