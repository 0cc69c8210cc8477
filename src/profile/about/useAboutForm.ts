/*
 * Holds the state of the about form and saves it. Edits live in form, while known is the profile
 * they were last matched with; when another profile comes in, the two are merged during render. A
 * save goes through the problem check, the request, the age gates and a refresh of the profile, in
 * that order.
 */
import { useState } from 'react';
import { syncAgeGates } from '@/core/people/ageGate';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toastStore';
import { birthdayStatus } from '../fields/birthday';
import { formFollows } from '../formFollows';
import { toastSaved } from '../toastSaved';
import { useFreshMe } from '../useFreshMe';
import { type AboutForm, aboutDiffers, aboutFromMe, aboutPatch, aboutProblem } from './aboutForm';
import { dismissPrompt, isPromptDismissed } from './genderPrompt';

/** What the user edits. The rest follows the profile, which may arrive after the screen has opened. */
export function useAboutForm() {
  const { me, refreshMe } = useFreshMe();
  const [form, setForm] = useState(() => aboutFromMe(me));
  const [known, setKnown] = useState(me);
  // Setting state while rendering makes React render again before anything is shown. known has to
  // move along with form, or this condition would hold forever.
  if (me !== known) {
    setKnown(me);
    setForm(formFollows(form, aboutFromMe(known), aboutFromMe(me)));
  }
  const [saving, setSaving] = useState(false);
  // Decided once, at opening: if the profile isn't there yet, the prompt stays away for this
  // visit.
  const [prompted, setPrompted] = useState(() => me !== null && !me.gender && !isPromptDismissed(me.id));

  const endPrompt = () => {
    if (me) dismissPrompt(me.id);
    setPrompted(false);
  };

  async function save(): Promise<void> {
    if (saving) return;
    const problem = aboutProblem(form);
    if (problem) {
      haptic.warn();
      return toast.info(...problem);
    }
    // Taken before the request, so that the reply can be matched with the session that sent it.
    const stillMine = sameSession();
    setSaving(true);
    try {
      const { pending } = await Api.updateMe(aboutPatch(me, form));
      if (!stillMine()) return;
      const { iso, ok } = birthdayStatus(form.birth);
      if (ok) syncAgeGates(iso);
      if (form.gender) endPrompt();
      await refreshMe();
      haptic.success();
      toastSaved(pending, 'Details saved');
    } catch (error) {
      if (stillMine()) toast.err(failureText(error, 'Could not save'));
    }
    setSaving(false);
  }

  return {
    form,
    change: (edit: Partial<AboutForm>) => setForm({ ...form, ...edit }),
    differs: aboutDiffers(me, form),
    saving,
    save,
    prompt: prompted && !me?.gender && !form.gender,
    endPrompt,
  };
}
