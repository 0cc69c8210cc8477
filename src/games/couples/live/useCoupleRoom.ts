import { router } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { confirmCouplesAge, couplesAgeOk, isMinor } from '@/core/people/ageGate';
import type { Raw } from '@/core/records/readers';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { isRoomCode } from '@/games/rooms/roomCodes';
import { roomReactions } from '@/games/rooms/roomReactions';
import { useLiveRoom } from '@/games/rooms/useLiveRoom';
import { useRoomPresence } from '@/games/saves/saveHooks';
import { useNavFocused } from '@/ui/activity';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { useKeyedState } from '@/ui/useKeyedState';
import { toHub } from '../kit/leaveCorner';
import { CouplesRoomApi } from './CouplesRoomApi';
import { COUPLES_LIVE_REACTIONS } from './protocol';
import { toCouplesRoom } from './toCouplesRoom';

const leaveRoute = () => (router.canGoBack() ? router.back() : toHub());

/** Why this phone can't stay. */
interface End {
  title: string;
  /** Empty for whoever ended it: they know. */
  why: string;
  button: string;
}
const OVER: End = { title: 'Session ended', why: '', button: 'OK' };
const cantOpen = (why: string): End => ({ title: "Can't open this room", why, button: 'Got it' });
const unreadable = (code: string): End | null => (isRoomCode(code) ? null : cantOpen('That room code looks wrong. Check it and try again.'));

/** Keeps this phone in the couple's room, and says so when it can't stay. `onEmoji` hears what the partner sends beside a card. */
export function useCoupleRoom(code: string, myId: string, onEmoji: (emoji: string) => void) {
  const path = `/live/couples/${code}`;
  const [end, setEnd] = useKeyedState(code, () => unreadable(code));
  const closed = end !== null;
  const [asking, setAsking] = useState(false);
  /** This phone has left, or heard that it is over: nothing more is said. */
  const left = useRef(false);

  const askAge = async () => {
    setAsking(true);
    const grown = await sheet.confirm({
      title: 'This game is 18+',
      message: 'Your partner picked a flirty game. Romantic and playful, never explicit. Are you 18 or older?',
      confirmLabel: "I'm 18+, join",
      cancelLabel: 'Not now',
    });
    if (grown) {
      confirmCouplesAge();
      setAsking(false);
      return;
    }
    toHub();
  };

  const { view, connected, offset, send } = useLiveRoom({
    path,
    enabled: !closed && !asking,
    join: () => CouplesRoomApi.join(code, couplesAgeOk()),
    toView: toCouplesRoom,
    onJoinError(message) {
      if (/confirm you are 18\+/i.test(message) && !isMinor()) void askAge();
      else setEnd(cantOpen(message));
    },
    onEvent(frame) {
      const emoji = COUPLES_LIVE_REACTIONS.find((each) => each === frame.e);
      if (frame.type === 'react' && emoji) {
        if (frame.userId !== myId) onEmoji(emoji);
      } else if (frame.type === 'react') roomReactions.ingest(path, frame);
      else if (frame.type === 'error' && typeof frame.error === 'string') toast.err(frame.error, '');
    },
    onClosed({ by, reason }) {
      const kept = view?.saved ? 'Only your Together scores were saved.' : 'Nothing was saved.';
      setEnd({ ...OVER, why: by === myId ? '' : reason === 'expired' ? `This room timed out. ${kept}` : kept });
      return true;
    },
  });

  const [leaving, setLeaving] = useState(false);
  const shown = useNavFocused();
  const tellEnd = useEffectEvent(async ({ title, why, button }: End) => {
    if (left.current) return;
    left.current = true;
    if (why) await sheet.alert(title, why, button);
    toHub();
  });
  // Whoever is just being asked whether to leave, or has gone on to a chat, hears of it afterwards.
  useEffect(() => {
    if (end && shown && !leaving) void tellEnd(end);
  }, [end, shown, leaving]);

  const here = view !== null && view.phase !== 'over' && !closed;
  const alone = view?.phase === 'lobby' && view.partners.length < 2;
  useRoomPresence('couples', code, 'Your room for two', here, '💞', { squad: false, waits: here && alone });

  const sayBye = () => {
    left.current = true;
    send({ type: 'leave' });
  };
  const guarded = here && !alone;
  // Only a word ends the session for both. A screen that just goes, as at a reload, is a phone that may come back.
  const ask = useGameExitGuard('room', guarded, {
    title: 'Leave?',
    message: `This ends the session for both of you. ${view?.saved ? 'Only your Together scores are saved.' : 'Nothing is saved.'}`,
    onAsk: setLeaving,
    onLeave: sayBye,
    leave: leaveRoute,
  });

  return {
    path,
    view,
    offset,
    /** The line is down, and the phone knocks again. */
    lost: view !== null && !connected && !closed,
    closed,
    back() {
      if (guarded) {
        ask();
        return;
      }
      // Whoever waits alone may be off to send the link: their room stays open.
      if (view && !closed && !alone) sayBye();
      leaveRoute();
    },
    /** Asks nothing: the way to the hub is free once the room is over on this phone. */
    leaveNow() {
      send({ type: 'leave' });
      setEnd(OVER);
    },
    /** Each frame names what its sender saw: nothing for the last round lands in this one. */
    tx(frame: Raw): boolean {
      const sent = send(frame.type === 'react' || !view ? frame : { ...frame, turn: view.turn });
      if (!sent) toast.err('Reconnecting… try again in a moment.', '');
      return sent;
    },
  };
}
