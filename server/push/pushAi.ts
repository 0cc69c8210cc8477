/*
 * Asks an AI writer for push variants and reads its answer back. The limits in the prompt are a
 * request, so parseAiVariants takes the answer as unknown data and puts title and body through
 * pushCopyIssues again. Both sides use the length limits of pushCopy.ts.
 */
import { onOneLine } from '@/core/onOneLine';
import { isRecord, objectOf, texts } from '@/core/records/readers';
import { PUSH_BODY_MAX, PUSH_TITLE_MAX, pushCopyIssues } from './pushCopy';

export interface AiPushBrief {
  goal: string;
  audience: string;
  tone: string;
  event?: string;
}

export interface AiPushVariant {
  title: string;
  body: string;
  emoji: string[];
  strengths: string[];
}

/**
 * The prompt spells out this number as "exactly 5", so change both together.
 */
const WANTED = 5;
/**
 * Reading three more than wanted lets spare variants fill in for failed ones.
 */
const MOST_READ = 8;
const EMOJI_PATTERN = /^(?:\p{Extended_Pictographic}|\p{Regional_Indicator}{2})(?:\p{Extended_Pictographic}|\p{Emoji_Modifier}|\u200d|\ufe0f)*$/u;

/** What the AI writer is told. */
export function pushAiPrompt({ goal, audience, tone, event }: AiPushBrief): string {
  return [
    'You write push notifications for Quipzy, an Indian social roast and party games app for young people. It is neither a dating app nor gambling.',
    `Goal: ${goal.slice(0, 300)}`,
    `Audience: ${audience.slice(0, 200)}`,
    `Tone: ${tone}${tone === 'hinglish' ? ' (natural Hinglish in Roman script, never cringe)' : ''}`,
    event ? `Event or hook: ${event.slice(0, 200)}` : '',
    `Rules: title up to ${PUSH_TITLE_MAX} characters, body up to ${PUSH_BODY_MAX} characters. Playful, specific, honest. ` +
      'No fake urgency ("last chance", countdowns), no money or prize claims, no betting or gambling words, no dating or flirting framing, ' +
      'no real celebrities or politicians, no links, no all-caps, at most one emoji per line.',
    'Answer with JSON only: {"variants": [{"title": "", "body": "", "emoji": [""], "strengths": ["why it works"]}]} with exactly 5 different variants.',
  ]
    .filter(Boolean)
    .join('\n');
}

/**
 * Anything but text becomes empty, and pushCopyIssues then refuses the variant for an empty title
 * or body.
 */
const line = (value: unknown) => (typeof value === 'string' ? onOneLine(value) : '');

/** The variants of the AI's answer that may go out. */
export function parseAiVariants(raw: unknown, extraBanned?: (text: string) => readonly string[]): { variants: AiPushVariant[]; rejected: number } {
  const { variants: named } = objectOf(raw);
  const sent: unknown[] = Array.isArray(raw) ? raw : Array.isArray(named) ? named : [];
  const read = sent.slice(0, MOST_READ);
  const passing = read.filter(isRecord).flatMap((entry): AiPushVariant[] => {
    const [title, body] = [line(entry.title), line(entry.body)];
    if (pushCopyIssues(title, body, extraBanned).length) return [];
    // The length counts UTF-16 units: a joined family of three takes 3 × 2 + 2 = 8 and fits, one
    // of four takes 11 and doesn't.
    const emoji = texts(entry.emoji).filter((text) => text.length <= 8 && EMOJI_PATTERN.test(text));
    const strengths = texts(entry.strengths).map((text) => text.trim().slice(0, 80)).filter(Boolean);
    return [{ title, body, emoji: emoji.slice(0, 4), strengths: strengths.slice(0, 3) }];
  });
  // Good variants beyond the wanted number are cut without counting as rejected: six passing out
  // of eight give five variants and two rejected.
  return { variants: passing.slice(0, WANTED), rejected: read.length - passing.length };
}
