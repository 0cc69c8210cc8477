/*
 * Offers to report or block the other person during a call. Reporting leaves the call running;
 * blocking asks first and then ends it. Either way a toast tells how the request went, and
 * failures stop here.
 */
import { Api } from '@/core/rest/Api';
import { blockUser } from '@/feed/controls/blocking';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toast';
import type { CallPeer } from './P2PCall';

async function report(name: string): Promise<void> {
  try {
    await Api.reportUser(name, 'call');
    toast.ok('Reported. Thanks for keeping Quipzy safe.');
  } catch {
    toast.err("Couldn't send the report.");
  }
}

async function block({ id, name }: CallPeer, endCall: () => void): Promise<void> {
  const sure = await sheet.confirm({
    title: `Block @${name}?`,
    message: "They won't be able to call or message you.",
    confirmLabel: 'Block',
    destructive: true,
  });
  if (!sure) return;
  // The call ends before the request is sent, so a failed block still gets the user off the line.
  // Turning the question down leaves the call as it was.
  endCall();
  try {
    await blockUser({ id, username: name });
    toast.ok(`Blocked @${name}.`);
  } catch {
    toast.err("Couldn't block. Try from their profile.");
  }
}

/** For somebody who calls as they shouldn't. */
export function openCallMenu(peer: CallPeer, endCall: () => void): void {
  const { name } = peer;
  sheet.actions({
    title: `@${name}`,
    options: [
      { label: 'Report', icon: 'flag', onPress: () => report(name) },
      { label: 'Block and end call', icon: 'shield', destructive: true, onPress: () => block(peer, endCall) },
    ],
  });
}
