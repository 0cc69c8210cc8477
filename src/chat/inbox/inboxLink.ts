import { invalidate, isFreshCache, peekCache } from '@/core/cache/responseCache';
import { useDmInbox } from '@/core/chat/dmInbox';
import { connectRoomSocket } from '@/core/live/roomSocket';
import type { DmUnread } from '@/core/records/bootstrap';
import { toDmPeer } from '@/core/records/conversation';
import { toMessage } from '@/core/records/message';
import { isObject, type Raw, str } from '@/core/records/readers';
import { Api } from '@/core/rest/Api';
import { BOOT_KEYS } from '@/core/session/bootstrapLoad';
import { announce } from '@/platform/announce';
import { type AppPhase, appState, onAppState } from '@/platform/appState';
import { haptic } from '@/ui/touch/haptic';
import { callLineOf, isQuietCallLine } from '../messages/callLines';
import { chatSounds } from '../chatSounds';
import { createReceipts } from './deliveredReceipts';
import { dmPreview } from '../messages/dmPreview';
import { applyInboxFrame } from './inboxFrames';
import { inboxSocket, sendInbox } from './inboxSocket';
import { applyDmEvent, setConnected, setUnread, showBanner, withLatest } from './inboxStore';

const PATH = '/live/inbox';
const POLL_MS = 45_000;

interface InboxLinkOptions {
  myId: string;
  /** Whether the user looks at the list of conversations: it shows what a banner would say. */
  inboxOnScreen: () => boolean;
}

/** Keeps one user's inbox live. Returns the end of it. */
export function openInboxLink({ myId, inboxOnScreen }: InboxLinkOptions): () => void {
  let over = false;
  const receipts = createReceipts();

  async function loadUnread(): Promise<void> {
    try {
      const { peers } = await withLatest(Api.dmUnread);
      if (!over) setUnread(peers);
    } catch {
      // The next opening of the socket or the next poll brings them.
    }
  }

  function takeMessage(frame: Raw): void {
    if (!isObject(frame.message)) return;
    const message = toMessage(frame.message);
    const sender = isObject(frame.from) ? toDmPeer(frame.from) : null;
    const { fresh, incoming, active, peerId } = applyDmEvent(message, sender, str(frame.to), myId);
    if (fresh && callLineOf(message)) invalidate('dm:calls');
    if (!fresh || !incoming) return;
    if (active) {
      chatSounds.received(message.id);
      return announce(`${sender?.username ?? 'New message'}: ${dmPreview(message, false)}`);
    }
    receipts.arrived(peerId, message.created_at);
    if (isQuietCallLine(message)) return;
    chatSounds.banner(message.id);
    if (!sender || inboxOnScreen()) return;
    showBanner({ key: message.id, peer: sender, preview: dmPreview(message, false) });
    haptic.tick();
  }

  const sayWhere = (state: AppPhase) => sendInbox({ type: 'presence', state: state === 'active' ? 'active' : 'away' });

  const known = isFreshCache(BOOT_KEYS.dmUnread) ? peekCache<DmUnread>(BOOT_KEYS.dmUnread) : undefined;
  if (known) setUnread(known.peers);
  else void loadUnread();

  const disconnect = connectRoomSocket(PATH, inboxSocket, {
    onEvent: (frame) => (frame.type === 'dm' ? takeMessage(frame) : applyInboxFrame(frame, myId)),
    onConnected: setConnected,
    onOpen(again) {
      sayWhere(appState());
      if (again) void loadUnread();
    },
  });
  const forgetState = onAppState((state) => {
    if (state !== 'inactive') sayWhere(state);
  });
  const poll = setInterval(() => {
    if (!useDmInbox.getState().connected && appState() === 'active') void loadUnread();
  }, POLL_MS);

  return () => {
    over = true;
    disconnect();
    forgetState();
    clearInterval(poll);
    receipts.cancel();
    setConnected(false);
  };
}
