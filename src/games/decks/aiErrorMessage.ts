/*
 * Chooses the words for a failed deck request from its status and message. The checks run from the
 * narrowest to the broadest, and the first match wins, so their order matters.
 */
import { ApiError } from '@/core/rest/ApiError';

export interface ShownError {
  emoji: string;
  title: string;
  body: string;
}

const says = (emoji: string, title: string, body: string): ShownError => ({ emoji, title, body });

/** What a screen says when a deck couldn't be made, loaded or published. */
export function aiErrorMessage(error: unknown): ShownError {
  // -1 keeps errors that carry no status apart from 0, which below means offline.
  const status = error instanceof ApiError ? error.status : -1;
  const text = error instanceof Error ? error.message : '';
  if (status === 403 && text.includes('18+')) return says('🔞', 'Couples is 18+ only', 'Quizzes, party games and puzzles are all yours though!');
  // Must come before the general check for "unsafe", since this message can carry that very
  // prefix. It is cut off before the rest is shown.
  if (/romantic, not explicit/i.test(text)) return says('💞', 'Keep it romantic', text.replace(/^unsafe:\s*/, ''));
  if (status === 409 && /private/i.test(text)) return says('🔒', 'Stays between you two', text);
  if (status === 429) return says('⏳', 'Daily limit hit', 'You can make 5 games a day. Come back tomorrow, or play one from the community!');
  if (status === 422 || /moderat|unsafe|reject|policy/i.test(text)) {
    return says('🛡️', "Can't make that one", 'That idea did not pass our safety check. Try something office-safe and kind.');
  }
  // The word boundaries matter: without them "failed" would match, as it contains "ai".
  if ([502, 503, 504].includes(status) || /unavailable|\bai\b/i.test(text)) {
    return says('🤖', 'AI is taking a chai break', 'Our game maker is busy right now. Try again in a minute.');
  }
  if (status === 0) return says('📶', 'You look offline', 'Check your connection and try again.');
  // `||` rather than `??`, so that an empty message also gets the default text.
  return says('😬', 'Something went wrong', text || 'Please try again.');
}
