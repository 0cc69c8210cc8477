/*
 * Keeps two copies of the profile form, the saved baseline and the edited one, and derives errors,
 * dirtiness and savability from them on every render. A save sends only the difference, after a
 * confirmation if an existing username changes. The baseline moves ahead when the request starts
 * and moves back if it fails.
 */
import { useRef, useState } from 'react';
import { invalidate } from '@/core/cache/responseCache';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { sameScreen } from '@/nav/sameScreen';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { useUsernameCheck } from '../fields/useUsernameCheck';
import { isFreeNameChange, isFreeUsernameChange, usernameConfirmMessage } from './nameLimits';
import { formFollows } from '../formFollows';
import { toastSaved } from '../toastSaved';
import { useFreshMe } from '../useFreshMe';
import { canSave, formFromMe, isDirty, type ProfileForm, profilePatch, validateProfile } from './profileForm';
import { useNameLimits } from './useNameLimits';

/** The public profile while it is edited: what was saved last, and what the user makes of it. */
export function useProfileForm() {
  const { me, refreshMe } = useFreshMe();
  const [baseline, setBaseline] = useState(() => formFromMe(me));
  const [form, setForm] = useState(baseline);
  const [known, setKnown] = useState(me);
  // Adjusts the state during render, so the form doesn't first appear with the old profile. React
  // renders again at once, and `known` then equals `me`, which ends the loop.
  if (me !== known) {
    const [was, is] = [formFromMe(known), formFromMe(me)];
    setKnown(me);
    setBaseline(formFollows(baseline, was, is));
    setForm(formFollows(form, was, is));
  }
  const [error, setError] = useState<string | null>(null);
  const [loading, setLoading] = useState(false);
  // A ref, because it must hold at once: `loading` changes only with the next render, and not
  // before the confirmation is answered.
  const running = useRef(false);

  const check = useUsernameCheck(form.username, baseline.username);
  const { limits, reload } = useNameLimits();
  const errors = validateProfile(form, check);
  const savable = canSave(baseline, form, errors, check.state);
  // Judged by the saved names, not by what is being typed.
  const free = { username: isFreeUsernameChange(baseline.username), name: isFreeNameChange(baseline.name) };

  const confirmed = (username: string): Promise<boolean> =>
    sheet.confirm({
      title: 'Change your username?',
      message: usernameConfirmMessage(baseline.username, username, limits?.username, free.username),
      confirmLabel: 'Change it',
      cancelLabel: 'Not now',
    });

  async function send(): Promise<void> {
    const patch = profilePatch(baseline, form);
    // Someone without a saved username isn't asked. A "no" returns before any state has changed,
    // so the edits stay.
    if (patch.username !== undefined && baseline.username && !(await confirmed(patch.username))) return;
    // Both are taken before the request, to compare with how things stand when it ends.
    const stillMine = sameSession();
    const stillHere = sameScreen();
    setLoading(true);
    setError(null);
    // From here the form counts as unchanged, and edits made during the request are compared with
    // what was sent.
    setBaseline(form);
    try {
      const { pending } = await Api.updateMe(patch);
      if (!stillMine()) return;
      haptic.success();
      toastSaved(pending, 'Profile saved');
      void refreshMe().catch(() => {});
      if (patch.username !== undefined || patch.displayName !== undefined) {
        reload();
        invalidate('feed'); // The own posts there show the old name.
      }
    } catch (failure) {
      if (!stillMine()) return;
      // `baseline` is still the value from the render that began the save, so the unsaved edits
      // count as changes again.
      setBaseline(baseline);
      haptic.error();
      const text = failureText(failure, 'Could not save. Try again.');
      setError(text);
      // The error in the form is of no use to someone who has left it.
      if (!stillHere()) toast.err(`Your profile wasn’t saved. ${text}`);
      reload();
    }
    setLoading(false);
  }

  async function save(): Promise<void> {
    if (!savable || running.current) return;
    running.current = true;
    await send();
    running.current = false;
  }

  return {
    form,
    // Merges into the form of this render, so fields that change together belong in one call.
    change: (edit: Partial<ProfileForm>) => setForm({ ...form, ...edit }),
    errors,
    check,
    limits,
    free,
    changed: isDirty(baseline, form),
    savable,
    loading,
    error,
    save,
  };
}
