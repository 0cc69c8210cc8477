import { type AuthError, isAuthApiError } from '@/platform/authClient';

/** The service turned the stored credentials down; one that is busy, broken or out of reach says nothing about them. */
export const isAuthRefusal = (error: AuthError | null | undefined): boolean =>
  isAuthApiError(error) && error.status < 500 && error.status !== 429;
