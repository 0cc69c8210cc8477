import { useCallback } from 'react';
import type { Raw } from '@/core/records/readers';
import { toast } from '@/ui/layers/toastStore';
import { useRoomClient } from './useRoomClient';

const asItIs = (state: Raw) => state;

/**
 * For a game that reads its room's frames itself and has joined already. In a state frame the parts that didn't change are
 * the same objects as before.
 */
export function useRoomSocket(path: string, enabled: boolean, onEvent: (frame: Raw) => void, onLeave?: (socket: WebSocket) => void) {
  const { client, connected } = useRoomClient<Raw>(path, enabled, {
    toView: asItIs,
    onState: (state, events) => onEvent({ type: 'state', state, events }),
    onFrame: onEvent,
    onLeave,
  });
  const send = useCallback(
    (frame: Raw): boolean => {
      const sent = client.send(frame);
      if (!sent) toast.info('Reconnecting… try again in a second.', '📡');
      return sent;
    },
    [client],
  );
  return { connected, send };
}
