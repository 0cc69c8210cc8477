/*
 * Draws a link that mails the same message again and reports the outcome to its parent. A press
 * tells the parent null, waits for resendFor, then hands over the result; a success also restarts
 * the cooldown, a failure does not. The link is disabled while sending or while seconds are left.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { authFx } from './authFx';
import type { AuthResult } from './authResult';
import { type EmailPurpose, resendFor } from './emailActions';
import { TextLink } from './kit/TextLink';
import { useCooldown } from './useCooldown';

interface ResendLinkProps {
  purpose: EmailPurpose;
  email: string;
  /** Hears null when it begins. */
  onResult: (result: AuthResult | null) => void;
}

/** Sends the same e-mail anew, once a minute at most. */
export function ResendLink({ purpose, email, onResult }: ResendLinkProps) {
  const { left, restart } = useCooldown();
  const [sending, setSending] = useState(false);
  const resend = async () => {
    authFx.click();
    // An empty address stops here, after the click effect: the parent hears nothing and no
    // cooldown starts.
    if (!email) return;
    setSending(true);
    onResult(null);
    const result = await resendFor(purpose, email);
    setSending(false);
    if (result.ok) {
      authFx.success();
      restart();
    } else authFx.error();
    onResult(result);
  };
  return (
    <View style={{ alignItems: 'center' }}>
      <TextLink
        label={sending ? 'Sending…' : left > 0 ? `Send again in ${left}s` : 'Send it again'}
        accessibilityLabel={left > 0 ? `Send again, available in ${left} seconds` : 'Send the email again'}
        quiet={left > 0}
        disabled={sending || left > 0}
        onPress={() => void resend()}
      />
    </View>
  );
}
