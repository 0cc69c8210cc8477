/*
 * Reads the looks of sections with looser rules than the strict config has, and without reporting
 * faults. parseSections goes through its own fixed ids, so daily is ignored here and puzzles keeps
 * its name.
 */
import { isRecord, type Raw } from '@/core/records/readers';

const SECTION_IDS = ['cinema', 'puzzles', 'brain', 'live', 'party', 'couples', 'community', 'mine'] as const;
const IMAGE_ID = /^[\w.-]{1,128}$/;
/**
 * Three, six or eight hex digits, kept as written: '#f80' stays '#f80'.
 */
const COLOR = /^#(?:[\da-f]{3}|[\da-f]{6}|[\da-f]{8})$/i;
const EMOJI_MAX = 16;

interface SectionLook {
  emoji?: string;
  imageId?: string;
  color?: string;
}

export type SectionLooks = Readonly<Record<string, SectionLook>>;

const matching = (pattern: RegExp, value: unknown) => (typeof value === 'string' && pattern.test(value) ? value : undefined);

function toLook(raw: Raw): SectionLook | null {
  // Only the length and blanks are checked; ' ' trims to empty and counts as unset.
  const emoji = typeof raw.emoji === 'string' && raw.emoji.length <= EMOJI_MAX ? raw.emoji.trim() : '';
  const [imageId, color] = [matching(IMAGE_ID, raw.imageId), matching(COLOR, raw.color)];
  // Null lets parseSections leave the section out.
  if (!emoji && !imageId && !color) return null;
  return { ...(emoji && { emoji }), ...(imageId && { imageId }), ...(color && { color }) };
}

/** A looser reading of the document's sections: any picture's name and any way to write a colour. */
export function parseSections(raw: unknown): SectionLooks {
  const looks: Record<string, SectionLook> = {};
  if (!isRecord(raw)) return looks;
  for (const id of SECTION_IDS) {
    const look = isRecord(raw[id]) && toLook(raw[id]);
    if (look) looks[id] = look;
  }
  return looks;
}
