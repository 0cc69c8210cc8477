import { toast } from '@/ui/layers/toast';

/** The call's own screen leaves first. */
const AFTER_CALL_MS = 350;

/** Goes on in a squad, where there are games. */
export async function moveToSquad(endCall: () => void): Promise<void> {
  try {
    const [{ openSquad, startSquad }, { useSquad }] = await Promise.all([import('@/games/squad/squadActions'), import('@/games/squad/squadStore')]);
    if (!useSquad.getState().code) await startSquad();
    endCall();
    setTimeout(() => openSquad({ replace: true }), AFTER_CALL_MS);
  } catch {
    toast.err("Couldn't open a Squad right now.");
  }
}
