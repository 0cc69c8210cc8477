import { decideBoot } from '@/core/session/bootRules';

interface GateInput {
  ready: boolean;
  hasSession: boolean;
  hasMe: boolean;
  deletionPending: boolean;
  needsOnboarding: boolean;
}

/** Where the session puts the user: nothing else moves anybody in or out of the app. */
type GateStage = 'starting' | 'auth' | 'wait' | 'deletion' | 'onboarding' | 'app';

export function gateStage({ ready, hasSession, hasMe, deletionPending, needsOnboarding }: GateInput): GateStage {
  if (!ready) return 'starting';
  const boot = decideBoot({ hasSession, hasMe });
  if (boot !== 'tabs') return boot;
  if (deletionPending) return 'deletion';
  return needsOnboarding ? 'onboarding' : 'app';
}
