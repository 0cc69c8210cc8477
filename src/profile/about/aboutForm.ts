import type { OwnProfile } from '@/core/records/profile';
import type { OwnProfileChanges } from '@/core/rest/apiAccount';
import { type Gender, isGender } from '@/core/people/gender';
import { type BirthParts, birthdayStatus, partsFromIso } from '../fields/birthday';
import { cleanLanguages } from '../fields/languages';
import { cleanState } from '../fields/places';

/** What games and people are picked by; nobody else sees it. */
export interface AboutForm {
  birth: BirthParts;
  languages: string[];
  city: string;
  state: string | null;
  gender: Gender | null;
}

export const aboutFromMe = (me: OwnProfile | null): AboutForm => ({
  birth: partsFromIso(me?.birth_date),
  languages: cleanLanguages(me?.languages),
  city: me?.city ?? '',
  state: cleanState(me?.state),
  gender: isGender(me?.gender) ? me.gender : null,
});

/** The order in which languages were picked makes no difference. */
export function aboutDiffers(me: OwnProfile | null, { birth, languages, city, state, gender }: AboutForm): boolean {
  const saved = aboutFromMe(me);
  return (
    birthdayStatus(birth).iso !== (me?.birth_date ?? null) ||
    cleanLanguages(languages).join() !== saved.languages.join() ||
    city.trim() !== saved.city ||
    state !== saved.state ||
    gender !== saved.gender
  );
}

/** Why it can't be saved yet, as a notice with its emoji. */
export function aboutProblem({ birth, city }: AboutForm): [text: string, emoji: string] | null {
  const { iso, ok, message } = birthdayStatus(birth);
  if (iso && !ok) return [message ?? 'Check your birthday', '🎂'];
  if (!iso && (birth.d || birth.m || birth.y)) return ['Pick day, month and year for your birthday.', '🎂'];
  const place = city.trim();
  return place && place.length < 2 ? ['City looks too short.', '📍'] : null;
}

/** An emptied city or list of languages is sent too, or it would come back. */
export function aboutPatch(me: OwnProfile | null, { birth, languages, city, state, gender }: AboutForm): OwnProfileChanges {
  const saved = aboutFromMe(me);
  const { iso, ok } = birthdayStatus(birth);
  const patch: OwnProfileChanges = { state };
  if (iso && ok && iso !== me?.birth_date) patch.birthDate = iso;
  if (languages.length > 0 || saved.languages.length > 0) patch.languages = languages;
  if (gender && gender !== saved.gender) patch.gender = gender;
  if (city.trim() || saved.city) patch.city = city.trim();
  return patch;
}
