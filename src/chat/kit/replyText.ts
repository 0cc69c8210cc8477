import { clipLine } from '@/core/clipLine';

/** The answered message, while the reply is being written. */
export interface ReplyTarget {
  username?: string | null;
  content: string;
}

/** The name of a sender who came without one. */
export const shownSender = (username?: string | null): string => username || 'roaster';

/** A message in a line of at most `max` characters, without what it quotes itself. */
export function replySnippet(text: string, max = 60): string {
  const [first = '', ...rest] = text.split('\n');
  return clipLine(first.startsWith('↪ ') && rest.length > 0 ? rest.join(' ') : text, max);
}

/** The text to send: a reply begins with a line that quotes what it answers. */
export const withReply = (text: string, target: ReplyTarget | null): string =>
  target ? `↪ @${shownSender(target.username)}: "${replySnippet(target.content)}"\n${text}` : text;
