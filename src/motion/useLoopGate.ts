import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';

/** Whether decorations may loop here: the screen is on show and calm mode is off. */
export function useLoopGate(): boolean {
  const active = useActive();
  const calm = useCalm();
  return active && !calm;
}
