/*
 * Turns the profile, preferences, theme mode and areas into one line per settings section, keeping
 * no state. Lines of several parts drop those that don't apply and join the rest. The profile,
 * about and account lines fall back on fixed wording when the user has set nothing for them or
 * isn't loaded.
 */
import type { OwnProfile } from '@/core/records/profile';
import { cleanLanguages } from '@/profile/fields/languages';
import type { usePrefs } from '@/ui/prefs';
import { THEME_LABEL, type ThemeMode } from '@/ui/theme/themePref';
import type { AreaSettings } from '../areaSettings';

/**
 * Picked from the store's own type, so renaming a preference there causes a type error here.
 */
type Prefs = Pick<
  ReturnType<typeof usePrefs.getState>,
  'soundEffects' | 'hypeVoice' | 'chatSounds' | 'autoplay' | 'haptics' | 'reduceMotion'
>;

interface Summarised {
  me: OwnProfile | null;
  prefs: Prefs;
  mode: ThemeMode;
  areas: Readonly<Partial<AreaSettings>>;
}

const state = (on: boolean) => (on ? 'on' : 'off');
/**
 * Falsy parts go before the joining, so callers can write `condition && text` without leaving a
 * stray dot: ['Sounds off', undefined] gives 'Sounds off'.
 */
const joined = (parts: readonly (string | false | null | undefined)[]) => parts.filter(Boolean).join(' · ');

/**
 * Gives '' when nothing is set, which lets the caller's `||` choose the fallback. One language and
 * the city Pune give '1 language · Pune'.
 */
function aboutYou(me: OwnProfile | null): string {
  const languages = cleanLanguages(me?.languages).length;
  return joined([me?.birth_date && 'Birthday set', languages > 0 && `${languages} language${languages === 1 ? '' : 's'}`, me?.city]);
}

/** Each section's state in a line. */
export const sectionSummaries = ({ me, prefs, mode, areas }: Summarised) => ({
  profile: me?.bio?.replace(/\s+/g, ' ').trim() || 'Photo, bio and roast topics',
  about: aboutYou(me) || 'Birthday, languages, city',
  saved: 'Posts you bookmarked. Only you can see these',
  archive: 'Posts you archived. Only you can see these',
  muted: "People whose posts you don't see in your feeds",
  hidden: "Posts you hid or weren't interested in",
  privacy: `City ${me?.show_city ? 'shown' : 'hidden'} · last seen & who sees what`,
  blocked: "People who can't find or message you",
  appearance: THEME_LABEL[mode],
  sound: joined([`Sounds ${state(prefs.soundEffects)}`, areas.sampleHypeVoice && `Hype voice ${state(prefs.hypeVoice)}`]),
  notifications: 'Calls, DMs, invites · quiet hours',
  chat: joined([
    areas.chatSounds && `Chat sounds ${state(prefs.chatSounds)}`,
    `Autoplay ${prefs.autoplay === 'wifi' ? 'on Wi-Fi' : prefs.autoplay}`,
  ]),
  feel: joined([`Haptics ${state(prefs.haptics)}`, prefs.reduceMotion && 'Reduced motion']),
  help: 'Guidelines, grievance officer, your data',
  account: me?.email || 'Sign out, delete account',
});
