import { useEffect, useEffectEvent, useMemo, useSyncExternalStore } from 'react';
import type { Raw } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { toast } from '@/ui/layers/toastStore';
import { createCompanyWatch } from './companyWatch';
import { leaveEndedRoom, roomBegins } from './exit/roomEnded';
import { createRoomClient, type RoomClientHandlers } from './roomClient';

type Handlers<View> = Omit<RoomClientHandlers<View>, 'onEnd'>;

/** Keeps a screen in its room while `enabled`. The handlers may be new with every render. */
export function useRoomClient<View>(path: string, enabled: boolean, handlers: Handlers<View>) {
  const client = useMemo(() => createRoomClient<View>(path), [path]);
  const held = useSyncExternalStore(client.subscribe, client.get, client.get);
  const now = useEffectEvent(() => handlers);
  const me = useSession().me?.id ?? '';
  const look = useEffectEvent((company: ReturnType<typeof createCompanyWatch>, state: Raw) => company.look(state, me));

  useEffect(() => {
    if (!enabled) return;
    roomBegins();
    const company = createCompanyWatch(toast.info);
    const leave = client.start({
      join: async () => now().join?.(),
      onJoinError: (message) => now().onJoinError?.(message),
      toView(state) {
        look(company, state);
        return now().toView(state);
      },
      onState: (view, events) => now().onState?.(view, events),
      onFrame: (frame) => now().onFrame?.(frame),
      onLeave: (socket) => now().onLeave?.(socket),
      onClosed: (frame) => now().onClosed?.(frame) ?? false,
      onEnd: (why) => void leaveEndedRoom(why),
    });
    return () => {
      company.stop();
      leave();
    };
  }, [client, enabled]);

  return { ...held, client };
}
