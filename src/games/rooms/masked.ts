import { findBannedTerms } from '@/core/bannedTerms';

/** What somebody typed, as the others in the room may read it. */
export const masked = (text: string): string => (findBannedTerms(text).length ? '•••' : text);
