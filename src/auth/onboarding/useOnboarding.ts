/*
 * Holds the answers of the onboarding steps and saves them to the account one part at a time. They
 * start from the profile or a suggestion, are overlaid by the stored draft, and are written back
 * to that draft on each change. The save functions share one path: leave if a save is running,
 * check the answers, send them, then move on. Finishing also sets the age gates, clears the draft
 * and reloads the profile, which is what ends onboarding.
 */
import { useEffect, useRef, useState } from 'react';
import { AVATAR_SEEDS } from '@/art/avatars/avatars';
import { failureText } from '@/core/failureText';
import { syncAgeGates } from '@/core/people/ageGate';
import { type Gender, isGender } from '@/core/people/gender';
import type { OwnProfile } from '@/core/records/profile';
import { Api, avatarFor } from '@/core/rest/Api';
import type { OwnProfileChanges } from '@/core/rest/apiAccount';
import { sameSession } from '@/core/session/epoch';
import { useSession } from '@/core/session/SessionProvider';
import { cleanTopics } from '@/core/posts/roastTopics';
import { type BirthParts, birthdayStatus, partsFromIso } from '@/profile/fields/birthday';
import { cleanLanguages, voiceLangFor } from '@/profile/fields/languages';
import { cleanState } from '@/profile/fields/places';
import { usePrefs } from '@/ui/prefs';
import { authFx } from '../authFx';
import { handleProblem, suggestHandle } from './handles';
import { clearDraft, type CollegePick, readDraft, writeDraft } from './onboardingDraft';
import { seedFromUrl } from './seedFromUrl';
import { roundedVibe, startVibe } from './vibes';

/**
 * A null or an empty value means "not answered yet"; the save functions check for that before they
 * send anything.
 */
export interface Answers {
  step: number;
  handle: string;
  seed: string;
  vibe: number[];
  swiped: number;
  topics: string[];
  languages: string[];
  city: string;
  region: string | null;
  birth: BirthParts;
  gender: Gender | null;
  college: CollegePick | null;
}

export interface OnboardingNote {
  tone: 'error' | 'info';
  text: string;
}

/**
 * The refusal in `saveTopics` spells this number out, so change both together.
 */
const LEAST_TOPICS = 2;

/** What the profile already says; the rest starts empty or with something to smile at. */
function firstAnswers(me: OwnProfile | null, random: () => number): Answers {
  // A name starting with "roaster_" counts as not chosen yet. It is replaced by a suggestion, as
  // `handleProblem` would refuse to save it.
  const named = me !== null && !me.username.startsWith('roaster_');
  return {
    step: 0,
    handle: named ? me.username : suggestHandle(random),
    seed: seedFromUrl(me?.avatar_url) ?? AVATAR_SEEDS[Math.floor(random() * AVATAR_SEEDS.length)]!,
    vibe: startVibe(),
    swiped: 0,
    topics: cleanTopics(me?.roast_tags, 6),
    languages: cleanLanguages(me?.languages),
    city: me?.city ?? '',
    region: cleanState(me?.state),
    birth: partsFromIso(me?.birth_date),
    gender: isGender(me?.gender) ? me.gender : null,
    college: null,
  };
}

/** The answers of somebody who joins, and how each step sends its own. */
export function useOnboarding() {
  const { session, me, refreshMe, needsOnboarding } = useSession();
  const uid = session?.user.id;
  // The draft is spread last and wins over the profile, field by field. This runs on the first
  // render alone, so a profile refreshed later doesn't overwrite what has been typed.
  const [answers, setAnswers] = useState<Answers>(() => ({ ...firstAnswers(me, Math.random), ...readDraft(uid) }));
  const [busy, setBusy] = useState(false);
  const [note, setNote] = useState<OnboardingNote | null>(null);
  // A ref changes at once, while a handler goes on seeing the `busy` of the render that made it.
  const running = useRef(false);

  // Just a new uid or new answers cause a write. The notes and busy flags set after `finish` has
  // cleared the draft therefore don't bring it back.
  useEffect(() => writeDraft(uid, answers), [uid, answers]);

  // Any new answer takes the old note away. The change is merged into the latest state, so two
  // changes before a render both count.
  const answer = (change: Partial<Answers>) => {
    setNote(null);
    setAnswers((now) => ({ ...now, ...change }));
  };
  const goTo = (step: number) => answer({ step });
  /** A slow answer moves nobody who has gone back meanwhile. */
  const leaveStep = (from: number) => setAnswers((now) => (now.step === from ? { ...now, step: from + 1 } : now));

  // With null as its text it gives the cue alone and leaves the note as it is.
  const refuse = (cue: () => void, text: string | null, tone: OnboardingNote['tone'] = 'info') => {
    cue();
    if (text) setNote({ tone, text });
  };

  /** One save at a time: a second tap does nothing, even before the screen is drawn again. */
  async function save(changes: OwnProfileChanges, failed: string, onSaved: () => void | Promise<void>): Promise<void> {
    // Set before the first await, so that a second call in the same moment finds it. The callers
    // do the asking; this function doesn't check it again.
    running.current = true;
    setBusy(true);
    setNote(null);
    try {
      await Api.updateMe(changes);
      // Awaited inside the try: the screen stays busy until the follow-up is done, and an error in
      // it is shown like a failed save.
      await onSaved();
    } catch (error) {
      setNote({ tone: 'error', text: failureText(error, failed) });
    }
    // Reached after a failure too, because the catch swallows the error; otherwise no further save
    // could start.
    running.current = false;
    setBusy(false);
  }

  async function saveProfile(): Promise<void> {
    if (running.current) return;
    // The values are those of the render the tap came from; typing during the request doesn't
    // alter what is sent.
    const { handle, seed } = answers;
    const problem = handleProblem(handle);
    if (problem) return refuse(authFx.error, problem, 'error');
    await save({ username: handle, avatarUrl: avatarFor(seed) }, 'Could not save', () => {
      authFx.success();
      goTo(1);
    });
  }

  async function saveTopics(): Promise<void> {
    if (running.current) return;
    const { topics } = answers;
    if (topics.length < LEAST_TOPICS) return refuse(authFx.warn, 'Pick at least 2 so we can find your people.');
    await save({ roastTags: topics }, 'Could not save', () => {
      authFx.success();
      goTo(3);
    });
  }

  async function saveLanguages(): Promise<void> {
    if (running.current) return;
    const { languages } = answers;
    if (languages.length === 0) return refuse(authFx.warn, 'Pick at least one language.');
    await save({ languages }, 'Could not save', () => {
      const { voiceLang, setVoiceLang } = usePrefs.getState();
      const voice = voiceLangFor(languages);
      // Fills in a voice just while the setting is still "auto", so a voice somebody has picked
      // stays.
      if (voice && voiceLang === 'auto') setVoiceLang(voice);
      authFx.success();
      goTo(6);
    });
  }

  // Checks in a fixed order and reports the first gap alone: birthday, gender, state, city. A city
  // of nothing but spaces is trimmed to an empty one and counts as missing.
  async function finish(): Promise<void> {
    if (running.current) return;
    const { gender, region, vibe } = answers;
    const city = answers.city.trim();
    const birthday = birthdayStatus(answers.birth);
    if (!birthday.ok || !birthday.iso) {
      // When the birthday has a message of its own, no second text is set here.
      return refuse(authFx.warn, birthday.message ? null : 'Pick your birthday: day, month and year.');
    }
    if (!gender) return refuse(authFx.warn, 'Pick one gender option (Prefer not to say is fine).');
    if (!region) return refuse(authFx.warn, 'Pick your state so we can find people nearby.');
    if (!city) return refuse(authFx.warn, 'Add your city too.');

    const { iso } = birthday;
    // Taken before the request and asked after it: if the session has changed during the wait,
    // this birthday must not set the age gates.
    const stillMine = sameSession();
    const changes = { city, state: region, birthDate: iso, gender, memeVibe: roundedVibe(vibe) };
    await save(changes, 'Could not finish', async () => {
      if (stillMine()) syncAgeGates(iso);
      // Cleared once the server has the answers, so a failed save keeps the draft for another try.
      clearDraft(uid);
      authFx.success();
      await refreshMe();
      // Shows just when onboarding is still needed after the reload; otherwise the hook hands out
      // null for the note.
      setNote({ tone: 'info', text: 'Saved! Could not load your profile, tap to try again.' });
    });
  }

  return {
    answers,
    answer,
    goTo,
    leaveStep,
    // Once the profile is complete the gate opens, and nothing changes here while the screen leaves.
    busy: busy || !needsOnboarding,
    note: needsOnboarding ? note : null,
    saveProfile,
    saveTopics,
    saveLanguages,
    finish,
  };
}

export type Onboarding = ReturnType<typeof useOnboarding>;
