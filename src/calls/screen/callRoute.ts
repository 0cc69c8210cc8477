import { pushOnce } from '@/nav/pushOnce';
import { goBack } from '@/ui/goBack';
import { callUi, useCallStore } from '../callStore';
import { callPath } from '../rules/callPath';

/** Brings the running call back over everything. */
export function returnToCall(): void {
  const { session, routeMounted } = useCallStore.getState();
  if (!session) return;
  callUi.restore();
  if (!routeMounted) pushOnce(callPath(session.code, session));
}

/** Leaves the call's own screen; the call goes on without it. */
export function leaveCallRoute(): void {
  if (useCallStore.getState().routeMounted) goBack('/');
}

/** Makes room for something else on the screen. */
export function minimiseCall(): void {
  const { session, view } = useCallStore.getState();
  if (!session || view === 'mini') return;
  callUi.minimise();
  leaveCallRoute();
}
