export const PUSH_TITLE_MAX = 50;
export const PUSH_BODY_MAX = 150;

/** What no notice may say. */
const PUSH_BANNED: readonly RegExp[] = [
  // Made-up hurry.
  /\b(?:last chance|final call|act now|hurry|don'?t miss out|only \d+ (?:left|hours?|hrs?|minutes?|mins?)|(?:ends|expires|closing) (?:soon|in \d+))\b/i,
  // Money and prizes.
  /₹|\brs\.? ?\d|\$\d|\b(?:free (?:money|cash)|cash ?(?:back|prizes?)|jackpot|lottery|lucky draw|(?:you(?:'ve| have)? won|win) (?:an? )?(?:prize|cash|money|i?phone))\b/i,
  // Betting.
  /\b(?:bet(?:s|ting)?|gambl(?:e|ing)|wager|satta|matka|casino|odds)\b/i,
  // Dating.
  /\b(?:dating|dates? tonight|flirt(?:y|ing)?|hook ?ups?|soulmates?|singles|sexy|hot (?:girls?|guys?|boys?))\b/i,
  // Links.
  /\b(?:https?:\/\/|www\.)\S+|\b[a-z\d-]+\.(?:com|in|net|org|co|app|io|me|ly)\b/i,
  // More than one emoji a line; the parts of a joined one count once.
  /\p{Extended_Pictographic}.*(?<!\u200d)\p{Extended_Pictographic}/u,
];

const MOST_EXCLAMATIONS = 3;
const NAMES_IN_CAPITALS = ['QUIPZY', 'IPL', 'BGMI'];

/** What is wrong with a notice's words; nothing, when it may go out. `extraBanned` finds blocked words in a text. */
export function pushCopyIssues(title: string, body: string, extraBanned: (text: string) => readonly string[] = () => []): string[] {
  const [head, rest] = [title.trim(), body.trim()];
  const text = `${head}\n${rest}`;
  const issues: string[] = [];
  if (!head) issues.push('Title is empty.');
  if (!rest) issues.push('Body is empty.');
  if (head.length > PUSH_TITLE_MAX) issues.push(`Title is ${head.length}/${PUSH_TITLE_MAX} characters.`);
  if (rest.length > PUSH_BODY_MAX) issues.push(`Body is ${rest.length}/${PUSH_BODY_MAX} characters.`);
  for (const pattern of PUSH_BANNED) {
    const found = pattern.exec(text);
    if (found) issues.push(`Not allowed in pushes: "${found[0]}"`);
  }
  if (text.split('!').length - 1 > MOST_EXCLAMATIONS) issues.push('Too many exclamation marks.');
  const shouted = (text.match(/\b[A-Z]{3,}\b/g) ?? []).filter((word) => !NAMES_IN_CAPITALS.includes(word));
  if (shouted.length > 1) issues.push('No shouting in caps.');
  const blocked = extraBanned(text);
  if (blocked.length) issues.push(`Blocked words: ${blocked.join(', ')}`);
  return issues;
}
