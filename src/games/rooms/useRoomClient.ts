import { useEffect, useEffectEvent, useMemo, useSyncExternalStore } from 'react';
import type { Raw } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { keepAwake, letSleep } from '@/platform/keepAwake';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { useKeyedState } from '@/ui/useKeyedState';
import { createCompanyWatch } from './companyWatch';
import { leaveEndedRoom, roomBegins, roomEnds, roomIsLeft, useRoomEnded } from './exit/roomEnded';
import { createRoomClient, type RoomClientHandlers, type RoomEnd } from './roomClient';

type Handlers<View> = Omit<RoomClientHandlers<View>, 'onEnd'>;

/** Keeps a screen in its room while `enabled`. The handlers may be new with every render. */
export function useRoomClient<View>(path: string, enabled: boolean, handlers: Handlers<View>) {
  const client = useMemo(() => createRoomClient<View>(path), [path]);
  const held = useSyncExternalStore(client.subscribe, client.get, client.get);
  const now = useEffectEvent(() => handlers);
  const me = useSession().me?.id ?? '';
  const look = useEffectEvent((company: ReturnType<typeof createCompanyWatch>, state: Raw) => company.look(state, me));

  const [end, setEnd] = useKeyedState<RoomEnd | null>(client, null);
  const [refusal, setRefusal] = useKeyedState<string | null>(client, null);
  const shown = useNavFocused();
  // Whoever sits in another room, while this one lies below, is away here. They come back as it was: nothing is given up.
  const newest = useRoomEnded(({ room }) => room);
  const elsewhere = !shown && newest !== null && newest !== path;
  const keepsSeat = useEffectEvent(() => elsewhere);
  // Whoever has gone on from here, say to a chat, hears of it on their return.
  useEffect(() => (end && shown ? leaveEndedRoom(end) : undefined), [end, shown]);
  useEffect(() => {
    if (refusal === null || !shown) return;
    setRefusal(null);
    now().onJoinError?.(refusal);
  }, [refusal, shown, setRefusal]);

  // Whoever waits for the others touches nothing, and a phone that sleeps has left the room.
  useEffect(() => {
    if (!enabled || !shown) return;
    void keepAwake(path);
    return () => void letSleep(path);
  }, [path, enabled, shown]);

  useEffect(() => {
    if (!enabled || elsewhere) return;
    roomBegins(path);
    const company = createCompanyWatch(path, toast.info, toast.drop);
    const leave = client.start({
      join: async () => now().join?.(),
      onJoinError: setRefusal,
      toView(state) {
        look(company, state);
        return now().toView(state);
      },
      onState: (view, events) => now().onState?.(view, events),
      onFrame: (frame) => now().onFrame?.(frame),
      onLeave: (socket) => keepsSeat() || now().onLeave?.(socket),
      onClosed: (frame) => now().onClosed?.(frame) ?? false,
      onEnd(why) {
        roomEnds(path);
        setEnd(why);
      },
    });
    return () => {
      company.stop();
      leave();
      roomIsLeft(path);
    };
  }, [client, path, enabled, elsewhere, setEnd, setRefusal]);

  return { ...held, client };
}
