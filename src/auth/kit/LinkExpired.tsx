/*
 * Fills AuthScaffold with fixed words and two ways on: ask for a new link, or leave. The back
 * arrow and the text button share onLeave.
 */
import { authFx } from '../authFx';
import { AuthButton } from './AuthButton';
import { AuthScaffold } from './AuthScaffold';
import { useAuthSizes } from './useAuthTier';

interface LinkExpiredProps {
  why: string;
  newLink?: string;
  onNewLink: () => void;
  onLeave: () => void;
}

/** In place of what an e-mailed link would have opened. */
export function LinkExpired({ why, newLink = 'Send a new link', onNewLink, onLeave }: LinkExpiredProps) {
  const { buttonH, cap } = useAuthSizes();
  // Plays the click itself, which is why its button is silent; otherwise the confirm cue would
  // sound too.
  const askAgain = () => {
    authFx.click();
    onNewLink();
  };
  return (
    <AuthScaffold
      block="pink"
      art="oops"
      eyebrow="LINK TIMED OUT"
      heroTitle={'That one\nexpired.'}
      title="Link expired."
      sub={why}
      backLabel="Back to sign in"
      onBack={onLeave}
    >
      <AuthButton silent label={newLink} onPress={askAgain} height={buttonH} fontCap={cap} />
      <AuthButton kind="text" label="Back to sign in" onPress={onLeave} fontCap={cap} />
    </AuthScaffold>
  );
}
