/*
 * Holds the table of mascot pictures and finds the one for a seed. mascotAvatar takes exact seeds
 * only and may give null; mascotDpFor tries that first and otherwise hashes the name into the
 * table, so it gives a picture for every input.
 */
import { textSeed } from '@/core/chance';

/** Which picture belongs to somebody who has none. */

export type MascotAvatar = { seed: string; file: string; tint: string };

/**
 * Order and length matter: hashed names are tied to an index, so adding, removing or moving a row
 * changes the pictures of people already shown.
 */
export const MASCOT_DPS: readonly MascotAvatar[] = [
  { seed: 'Zoya', file: '01', tint: '#FCEFD6' },
  { seed: 'Arjun', file: '02', tint: '#DDF3FD' },
  { seed: 'Meera', file: '03', tint: '#DDF3FD' },
  { seed: 'Kabir', file: '04', tint: '#F6E0FB' },
  { seed: 'Isha', file: '05', tint: '#DDF3FD' },
  { seed: 'Dev', file: '06', tint: '#F6E0FB' },
  { seed: 'Tara', file: '07', tint: '#FFF2CC' },
  { seed: 'Rohan', file: '08', tint: '#E1F7DC' },
  { seed: 'Anaya', file: '09', tint: '#F8E4D4' },
  { seed: 'Vikram', file: '10', tint: '#F8E4D4' },
  { seed: 'Sana', file: '11', tint: '#F6E0FB' },
  { seed: 'Aarav', file: '12', tint: '#E8F9DA' },
  { seed: 'Neha', file: '13', tint: '#F6E0FB' },
  { seed: 'Kunal', file: '14', tint: '#FFF2CC' },
  { seed: 'Riya', file: '15', tint: '#FFF2CC' },
  { seed: 'Aditya', file: '16', tint: '#FCEFD6' },
  { seed: 'Pooja', file: '17', tint: '#FFF2CC' },
  { seed: 'Rahul', file: '18', tint: '#F6E0FB' },
  { seed: 'Kavya', file: '19', tint: '#E1F7DC' },
  { seed: 'Yash', file: '20', tint: '#F8E4D4' },
  { seed: 'Diya', file: '21', tint: '#FFF2CC' },
  { seed: 'Ishaan', file: '22', tint: '#E1F7DC' },
  { seed: 'Myra', file: '23', tint: '#E8F9DA' },
  { seed: 'Reyansh', file: '24', tint: '#FCEFD6' },
];

const seeds = MASCOT_DPS.map((avatar) => avatar.seed);
export const AVATAR_SEEDS: readonly string[] = seeds.slice(0, 12);
export const MORE_SEEDS: readonly string[] = seeds.slice(12);

export const mascotAvatar = (seed: string): MascotAvatar | null => MASCOT_DPS.find((avatar) => avatar.seed === seed) ?? null;

/** Any name has its picture, and keeps it. */
export function mascotDpFor(seed: string | number | null | undefined): MascotAvatar {
  // Null and undefined count as the empty name, while the number 0 becomes "0".
  const name = String(seed ?? '').trim();
  // The exact match comes before lower-casing: "Zoya" gets file 01, but "zoya" is hashed and lands
  // on index 12, file 13. The hash must be a whole number of 0 or more, or the index misses the
  // table.
  return mascotAvatar(name) ?? MASCOT_DPS[textSeed(name.toLowerCase()) % MASCOT_DPS.length]!;
}
