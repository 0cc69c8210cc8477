import { needsPasswordSetup } from '@/core/session/googleSignup';
import { useSession } from '@/core/session/SessionProvider';
import { CreatePasswordStep } from '../CreatePasswordStep';
import { OnboardingSteps } from './OnboardingSteps';

/** Who came in through Google chooses a password first; the session tells when that is done. */
export function Onboarding() {
  const { session } = useSession();
  return needsPasswordSetup(session?.user) ? <CreatePasswordStep /> : <OnboardingSteps />;
}
