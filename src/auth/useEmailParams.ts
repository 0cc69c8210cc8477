import { useLocalSearchParams } from 'expo-router';
import type { EmailPurpose } from './emailActions';

const PURPOSES: readonly EmailPurpose[] = ['reset', 'confirm'];

/** Which e-mail was sent, to whom, and when, if that is known. */
export function useEmailParams(): { email: string; purpose: EmailPurpose; sentAt?: number } {
  const { email, purpose, sentAt } = useLocalSearchParams<{ email?: string | string[]; purpose?: string; sentAt?: string }>();
  return {
    email: typeof email === 'string' ? email : '',
    purpose: PURPOSES.find((known) => known === purpose) ?? 'magic',
    sentAt: Number(sentAt) || undefined,
  };
}
