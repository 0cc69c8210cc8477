/*
 * Runs the hosting form: it keeps the answers, the current step, the shown errors, the cover's
 * progress and the final message, and hands the screen its actions. next checks the current step
 * before moving on, while submit checks them all again before sending. A cover is prepared beside
 * the form and lands in it through edit; until then next and submit do nothing. Once `done` holds
 * a text, the plan has been sent and the back button calls onDoneBack instead of stepping back.
 */
import { useState } from 'react';
import { BuzzLiveApi } from '@/buzz/live/BuzzLiveApi';
import { invalidate } from '@/core/cache/responseCache';
import { failureText } from '@/core/failureText';
import { celebrate } from '@/motion/Confetti';
import { goBack } from '@/ui/goBack';
import { sheet } from '@/ui/layers/sheetQueue';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { useBackKey } from '@/ui/useBackKey';
import { type CoverStage, pickCoverImage, uploadCover } from '../planCover';
import { Plans } from '../Plans';
import { catOf } from '../planTables';
import { filledIn, newPlanForm, type PlanErrors, type PlanForm, STEPS, submissionOf, validateStep, withDay } from './planForm';

export interface CoverState {
  stage: 'idle' | CoverStage;
  /** The picture that is being prepared. */
  localUri: string | null;
  error: string | null;
}
const NO_COVER: CoverState = { stage: 'idle', localUri: null, error: null };
const LAST = STEPS.length - 1;
const REVIEWED = 'We usually check within a few hours.';

const leave = () => goBack('/events');

interface PlanFormOptions {
  /** The Buzz page that gets the event. */
  buzz?: string;
  city?: string | null;
  scrollUp: () => void;
  /** The system's back button on the last screen. */
  onDoneBack: () => void;
}

/** Hosting a plan: four steps, a cover on its way meanwhile, and one submission. */
export function usePlanForm({ buzz, city, scrollUp, onDoneBack }: PlanFormOptions) {
  const onBuzzPage = Boolean(buzz);
  // The initializer runs once, so a later change of `city` doesn't reset what has been filled in.
  const [form, setForm] = useState(() => newPlanForm(city));
  const [step, setStep] = useState(0);
  const [errors, setErrors] = useState<PlanErrors>({});
  const { busy: submitting, alone } = useAlone();
  const { alone: coverAlone } = useAlone();
  const [cover, setCover] = useState(NO_COVER);
  const [done, setDone] = useState<string | null>(null);
  const coverBusy = cover.stage !== 'idle';

  // Any edit also clears the submit error, as the form is no longer the one that failed. When
  // there is nothing to drop, the same object is returned, which lets React skip the update.
  const forget = (...fields: (keyof PlanErrors)[]) =>
    setErrors((shown) => {
      const gone = [...fields, 'submit'];
      return gone.some((field) => field in shown) ? Object.fromEntries(Object.entries(shown).filter(([field]) => !gone.includes(field))) : shown;
    });
  const edit = (change: Partial<PlanForm>) => {
    // Merges into the latest form, not the one from this render: an upload that finishes late adds
    // its cover without undoing what was typed meanwhile.
    setForm((known) => ({ ...known, ...change }));
    forget(...(Object.keys(change) as (keyof PlanForm)[]));
  };
  const chooseDay = (day: number) => {
    setForm((known) => withDay(known, day));
    // The new day may have made the time valid or cleared it, so the old complaint no longer fits.
    forget('time');
  };

  // Moves without checking anything; next and submit do their checks themselves.
  const goTo = (next: number) => {
    setErrors({});
    setStep(next);
    scrollUp();
  };
  const complain = (problems: PlanErrors) => {
    setErrors(problems);
    haptic.warn();
    sfx.play('buzz');
  };

  const next = () => {
    if (coverBusy) return;
    const problems = validateStep(step, form, onBuzzPage);
    if (Object.keys(problems).length > 0) return complain(problems);
    sfx.play('whoosh');
    haptic.tap();
    goTo(Math.min(LAST, step + 1));
  };

  // Asks only when there is something to lose; an untouched form closes at once.
  const close = async () => {
    const question = { title: 'Discard this plan?', message: "What you've filled in won't be saved.", confirmLabel: 'Discard', cancelLabel: 'Keep editing', destructive: true };
    if (!filledIn(form) || (await sheet.confirm(question))) leave();
  };

  const back = () => {
    if (submitting) return;
    if (step > 0) goTo(step - 1);
    else void close();
  };
  useBackKey(true, () => (done === null ? back() : onDoneBack()));

  const pickCover = async () => {
    try {
      const picked = await pickCoverImage();
      // No picture chosen: the cover state and any earlier cover stay as they were.
      if (!picked) return;
      setCover({ stage: 'compressing', localUri: picked.uri, error: null });
      const uploaded = await uploadCover(picked, (stage) => setCover((now) => ({ ...now, stage })));
      edit({ cover: uploaded });
      sfx.play('pop');
      setCover(NO_COVER);
    } catch (error) {
      haptic.error();
      // A failed upload never reaches edit, so a cover that was added before remains in the form.
      // Going back to idle lets next and submit work again.
      setCover({ ...NO_COVER, error: failureText(error, 'Could not add that photo.') });
    }
  };

  // Has its own useAlone, apart from the one whose busy flag is `submitting`.
  const chooseCover = () => coverAlone(pickCover);

  const send = async () => {
    const body = submissionOf(form, onBuzzPage);
    try {
      const { message } = buzz ? await BuzzLiveApi.createEvent(buzz, { ...body, mode: form.mode }) : await Plans.host(body);
      haptic.party();
      sfx.play('levelUp');
      celebrate({ emojis: [catOf(body.category).emoji, '✨', '🎉'] });
      invalidate('plans');
      // An empty message falls back too, so the last screen has something to say.
      setDone(message || REVIEWED);
    } catch (error) {
      haptic.error();
      sfx.play('wrong');
      setErrors({ submit: failureText(error, 'Could not submit. Try again.') });
    }
  };

  const submit = () => {
    if (coverBusy) return;
    // Steps 0 to 2 are checked again because time passes: a start that was 40 minutes away when
    // chosen may be too close by now. The first step with a problem wins.
    for (let each = 0; each < LAST; each += 1) {
      const problems = validateStep(each, form, onBuzzPage);
      if (Object.keys(problems).length === 0) continue;
      // Has to come before complain, since goTo empties the errors that complain then sets.
      goTo(each);
      return complain(problems);
    }
    void alone(send);
  };

  return { form, step, errors, submitting, cover, coverBusy, done, onBuzzPage, edit, chooseDay, goTo, next, back, close, chooseCover, submit };
}

export type HostedPlan = ReturnType<typeof usePlanForm>;
