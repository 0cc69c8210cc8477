import { toast } from '@/ui/layers/toast';

/** The call's own screen leaves first. */
const AFTER_CALL_MS = 350;

/** Goes on in a squad, where there are games. All who come from one call meet in the same one. */
export async function moveToSquad(call: string, endCall: () => void): Promise<void> {
  try {
    const [{ openSquad, startSquad }, { useSquad }] = await Promise.all([import('@/games/squad/squadActions'), import('@/games/squad/squadStore')]);
    if (!useSquad.getState().code) await startSquad({ call });
    endCall();
    setTimeout(() => openSquad({ replace: true }), AFTER_CALL_MS);
  } catch {
    toast.err("Couldn't open a Squad right now.");
  }
}
