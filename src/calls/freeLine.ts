import { sheet } from '@/ui/layers/sheetQueue';
import { callControls, isInCall, useCallStore } from './callStore';
import { returnToCall } from './screen/callRoute';

/** Before `name` is called: the call that is still open ends if its user agrees. False when nobody is to be called. */
export async function freeLine(name: string): Promise<boolean> {
  const { session } = useCallStore.getState();
  if (!session || !isInCall()) return true;
  if (session.name === name) {
    returnToCall();
    return false;
  }
  const peer = session.group ? session.name : `@${session.name}`;
  const agreed = await sheet.confirm({
    title: 'Hang up first?',
    message: `You are on a call with ${peer}.`,
    confirmLabel: `Hang up and call ${name}`,
    cancelLabel: 'Stay on this call',
  });
  if (agreed && isInCall()) callControls.get()?.hangup();
  return agreed;
}
