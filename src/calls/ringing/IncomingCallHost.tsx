/*
 * Mounts Ringing under the call's code, so another call starts with fresh state.
 */
import { useIncomingCall } from '../incomingCall';
import { Ringing } from './Ringing';

export function IncomingCallHost() {
  const ring = useIncomingCall((state) => state.ring);
  return ring && <Ringing key={ring.code} ring={ring} />;
}
