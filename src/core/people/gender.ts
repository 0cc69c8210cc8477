/**
 * Lists the accepted gender values with their labels and the notice for the user, and checks
 * unknown input against them.
 */
export const GENDERS = ['male', 'female', 'other', 'prefer_not_to_say'] as const;
export type Gender = (typeof GENDERS)[number];

export const GENDER_LABELS: Record<Gender, string> = {
  male: 'Male',
  female: 'Female',
  other: 'Other',
  prefer_not_to_say: 'Prefer not to say',
};

export const GENDER_NOTICE =
  'Private, only you can see this. Used to personalise Quipzy; you can change it any time in Settings.';

export const isGender = (value: unknown): value is Gender => (GENDERS as readonly unknown[]).includes(value);

/**
 * Null passes, as no gender given; undefined is refused, and so is 'Male', because the case must
 * match.
 */
export const cleanGender = (value: unknown): { ok: true; gender: Gender | null } | { ok: false; error: string } =>
  value === null || isGender(value)
    ? { ok: true, gender: value }
    : { ok: false, error: 'Gender must be male, female, other or prefer_not_to_say' };
