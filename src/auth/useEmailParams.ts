/*
 * Reads the address and the purpose from the route and replaces what it can't use, so a repeated
 * address becomes empty.
 */
import { useLocalSearchParams } from 'expo-router';
import type { EmailPurpose } from './emailActions';

/**
 * "magic" is left out because it is the fallback.
 */
const PURPOSES: readonly EmailPurpose[] = ['reset', 'confirm'];

/** Which e-mail was sent, and to whom. */
export function useEmailParams(): { email: string; purpose: EmailPurpose } {
  const { email, purpose } = useLocalSearchParams<{ email?: string | string[]; purpose?: string }>();
  return {
    email: typeof email === 'string' ? email : '',
    purpose: PURPOSES.find((known) => known === purpose) ?? 'magic',
  };
}
