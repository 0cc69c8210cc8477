/*
 * Removes from a text the links that a card already shows and mends the gaps.
 */
import { findLinks } from '@/core/posts/links';

/**
 * A letter, digit or pictograph; a remainder with none of these, such as "!!", is dropped whole.
 */
const SPEAKS = /[\p{L}\p{N}\p{Extended_Pictographic}]/u;

/** Closes the gap that a link leaves. */
function join(left: string, right: string): string {
  const before = left.replace(/[ \t]+$/, '');
  const after = right.replace(/^[ \t]+/, '');
  if (!before.trim()) return after.trimStart();
  if (!after.trim()) return before.trimEnd();
  const breaksBefore = /\n*$/.exec(before)![0].length;
  const breaksAfter = /^\n*/.exec(after)![0].length;
  // The larger run of breaks wins, up to one blank line: 1 before and 3 after give 2.
  const breaks = Math.min(2, Math.max(breaksBefore, breaksAfter));
  const glued = /^[.,!?;:)\]}]/.test(after) || /[([{]$/.test(before);
  const gap = breaks > 0 ? '\n'.repeat(breaks) : glued ? '' : ' ';
  return before.slice(0, before.length - breaksBefore) + gap + after.slice(breaksAfter);
}

/** The text beside a link's card: the card already says where it leads. */
export function textWithoutCardLink(text: string, url?: string | null): string {
  const lines = text.replace(/\r\n?/g, '\n');
  const carded = url ? findLinks(lines).filter((link) => link.url === url) : [];
  if (carded.length === 0) return lines;
  // Works from the last link to the first, so the offsets of earlier links still fit the shortened
  // text.
  const rest = carded.reduceRight((left, { start, end }) => join(left.slice(0, start), left.slice(end)), lines).trim();
  return SPEAKS.test(rest) ? rest : '';
}
