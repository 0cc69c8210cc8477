import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { squadHooks, squadPlug } from '../squadPlug';

/** Says why a room lets nobody in. From a squad's game one goes to the squad, which finds another; from others one leaves as usual. */
export function useTurnedAway(code: string, leave: () => void): (message: string) => void {
  const squad = squadHooks().useSquad();
  return (message) => {
    haptic.error();
    toast.err(message);
    if (squad?.code === code) squadPlug()!.openSquad({ replace: true });
    else leave();
  };
}
