import { ttMatch } from './ttMatch';
import { withoutAccents } from './withoutAccents';

const squashed = (text: string) => withoutAccents(text.toLowerCase()).replace(/[\s.,!?'"’‘`\-_:;()]+/g, '');

/** Whether a typed answer counts. `close`: it did, with a slip of the pen. */
export function matchTypedAnswer(typed: string | null | undefined, answer: string, aliases: readonly string[] = []): { ok: boolean; close: boolean } {
  const text = (typed ?? '').trim();
  if (!text) return { ok: false, close: false };
  const wanted = squashed(text);
  if ([answer, ...aliases].some((each) => squashed(each) !== '' && squashed(each) === wanted)) return { ok: true, close: false };
  const match = ttMatch(text, [{ answer, aliases }]);
  return match.kind === 'hit' ? { ok: true, close: match.close } : { ok: false, close: false };
}
