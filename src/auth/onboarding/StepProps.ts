import type { ReactElement } from 'react';
import type { Onboarding } from './useOnboarding';

export interface StepProps {
  /** Stands at the top of what the step scrolls. */
  header: ReactElement;
  joining: Onboarding;
}
