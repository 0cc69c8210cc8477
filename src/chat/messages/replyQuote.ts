/** A reply carries what it answers as the first line of its own text: `↪ @asha: "hi"`. */

export interface ReplyQuote {
  username: string;
  /** The quoted snippet. */
  text: string;
}

const QUOTE_LINE = /^↪ @([^:\n]{1,40}): "([^]*?)"(?:\n|$)/;

export function parseReplyQuote(text: unknown): { quote: ReplyQuote | null; body: string } {
  const whole = typeof text === 'string' ? text : '';
  const [line, username, snippet] = QUOTE_LINE.exec(whole) ?? [];
  if (line === undefined) return { quote: null, body: whole };
  return { quote: { username: username!, text: snippet! }, body: whole.slice(line.length) };
}
