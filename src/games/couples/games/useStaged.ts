import { useState } from 'react';
import { useLeaveGuard } from '../kit/leaveGuard';

/** The stage that a game is at; leaving one that is under way asks first. */
export function useStaged<Stage extends string>(first: Stage, underWay: (stage: Stage) => boolean) {
  const [stage, setStage] = useState<Stage>(first);
  const leave = useLeaveGuard(underWay(stage));
  return { stage, setStage, leave };
}
