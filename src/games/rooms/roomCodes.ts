/** Nobody mistakes one character for another: no I, O, 0 or 1. */
export const ROOM_CODE_RE = /^[A-HJ-NP-Z2-9]{6}$/;

/** For links, which are older than that rule. */
export const isRoomCode = (text: string): boolean => /^[A-Z2-9]{6}$/.test(text);
export const cleanRoomCode = (text: string): string => text.toUpperCase().replace(/[^A-Z2-9]/g, '').slice(0, LENGTH);

const LENGTH = 6;
const JOIN_PATH = /(?:\/join|^quipzy:\/)\/[a-z-]+\/([a-z0-9]{6})(?![a-z0-9])/i;
const SIX = /^[a-z0-9]{6}$/i;

/** In a pasted link the code stands in the path; what follows may hold a word of six letters too. */
function codeInLink(text: string): string | null {
  const joined = JOIN_PATH.exec(text)?.[1];
  if (joined) return joined;
  const pieces = (part: string) => part.split(/[/?=&#\s]+/).filter((piece) => SIX.test(piece));
  const path = text.split(/[?#]/, 1)[0]!;
  return pieces(path).at(-1) ?? pieces(text.slice(path.length)).at(-1) ?? null;
}

/** Copied out of a chat, the code comes with the words around it. */
const codeInMessage = (text: string): string | undefined => text.split(/[^A-Za-z0-9]+/).findLast((word) => ROOM_CODE_RE.test(word));

/** The code in what was typed or pasted so far. */
export function roomCodeInput(text: string | null | undefined): string {
  const typed = (text ?? '').trim();
  const code = (/[/?=]/.test(typed) && codeInLink(typed)) || codeInMessage(typed) || typed;
  return code.toUpperCase().replace(/[^A-Z0-9]/g, '').slice(0, LENGTH);
}

/** What is wrong with a typed code; null when nothing is. */
export function roomCodeProblem(text: string | null | undefined): string | null {
  const code = roomCodeInput(text);
  if (!code) return 'Type the 6-character room code.';
  if (code.length < LENGTH) return `Room codes have 6 characters (${code.length} typed).`;
  return ROOM_CODE_RE.test(code) ? null : 'Room codes never use 0, 1, I or O. Check the code again.';
}
