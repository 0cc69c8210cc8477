/*
 * Keeps the face ids in one table from which the type, the list and the check are derived, so they
 * can't drift apart.
 */
import { textSeed } from '@/core/chance';

/** The twenty numbered faces; rooms send these ids. */
export const MASCOT_MOOD = {
  '01-cheeky': 'cheeky',
  '02-starstruck': 'starstruck',
  '03-grinning': 'grinning',
  '04-affectionate': 'affectionate',
  '05-winking': 'winking',
  '06-cool': 'cool',
  '07-laughing': 'laughing',
  '08-sad': 'sad',
  '09-angry': 'angry',
  '10-silly': 'silly',
  '11-sleepy': 'sleepy',
  '12-surprised': 'surprised',
  '13-sarcastic': 'sarcastic',
  '14-confident': 'confident',
  '15-shy': 'shy',
  '16-nervous': 'nervous',
  '17-unimpressed': 'unimpressed',
  '18-bow-happy': 'bow-happy',
  '19-bold-happy': 'bold-happy',
  '20-peaceful': 'peaceful',
} as const;
export type MascotId = keyof typeof MASCOT_MOOD;

/**
 * The order counts: mascotFor picks by position, so adding or moving an entry gives people other
 * faces.
 */
export const MASCOT_IDS = Object.keys(MASCOT_MOOD) as MascotId[];

/**
 * Own keys only, so inherited names such as 'toString' don't pass.
 */
export const isMascotId = (value: unknown): value is MascotId => typeof value === 'string' && Object.hasOwn(MASCOT_MOOD, value);

/** A lasting face for somebody who has none. */
export const mascotFor = (text: string): MascotId => MASCOT_IDS[textSeed(text) % MASCOT_IDS.length]!;
