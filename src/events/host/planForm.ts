/*
 * Holds the rules of a plan form as plain functions over one PlanForm object: starting values,
 * shown texts, checks and the body for the server. Day and time stay apart, as an India day number
 * and minutes after midnight, until startOf joins them into one timestamp; the lead-time check,
 * the texts and the submission all build on that. validateStep hands a step to its checker and
 * returns messages keyed by field. Checks against the clock take `now` as an argument, so one pass
 * judges by a single instant. The form passed in is never changed: withDay returns a copy.
 */
import type { BuzzEventMode } from '@/buzz/live/pageEvents';
import { INDIA_AHEAD_MS } from '@/core/indiaClock';
import { serverNow } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';
import type { UploadedCover } from '../planCover';
import { fmtTimeRange, indiaDay, relDay } from '../planDates';
import { CITIES, knownCity, type PlanCategoryId } from '../planTables';

/** What somebody fills in to host a plan. */
export interface PlanForm {
  title: string;
  description: string;
  category: PlanCategoryId | null;
  /** An `indiaDay`: the date stays when midnight passes over the open form. */
  day: number;
  /** Minutes after midnight there. */
  time: number | null;
  /** In minutes; 0 is open-ended. */
  duration: number;
  isOnline: boolean;
  city: string;
  venueName: string;
  address: string;
  link: string;
  capacity: number;
  ageMin: number;
  /** As typed. */
  tags: string;
  cover: UploadedCover | null;
  /** For an event of a Buzz page. */
  mode: BuzzEventMode;
}

/**
 * STEPS, STEP_HINTS and the numbers in validateStep go by the same index, from 0 for Basics to 3
 * for Review. Adding or moving a step means changing all three together.
 */
export const STEPS = ['Basics', 'When & where', 'Cover & details', 'Review'] as const;
export const STEP_HINTS = ['What is it?', 'Pick a time and place', 'Make it look good', 'Check everything, then submit'] as const;
export const DAYS = 45;
/** Every half hour from 7:00 AM to 11:30 PM. */
export const TIME_SLOTS = Array.from({ length: 34 }, (_, i) => 420 + 30 * i);
export const DURATIONS = [
  { minutes: 60, label: '1 hr' },
  { minutes: 120, label: '2 hrs' },
  { minutes: 180, label: '3 hrs' },
  { minutes: 240, label: '4 hrs' },
  { minutes: 0, label: 'Open-ended' },
] as const;
export const AGES = [0, 16, 18, 21] as const;
export const ageText = (age: number): string => (age ? `${age}+` : 'All ages');
/**
 * Both ends are allowed. The message in details spells the range out, so it has to change along
 * with these numbers.
 */
export const CAPACITY = { least: 2, most: 200 };
const TAGS_MAX = 6;

const MINUTE_MS = 60_000;
const LEAD_MS = 30 * MINUTE_MS;
const EVENING = 1140;

/**
 * The day begins at midnight in India, so the offset is taken off to get UTC: 7:00 AM there (420
 * minutes) is 1:30 AM UTC the same day. A null time counts as midnight, which is why whenText and
 * whenAndWhere test for null first.
 */
export const startOf = ({ day, time }: Pick<PlanForm, 'day' | 'time'>): number =>
  day * DAY_MS - INDIA_AHEAD_MS + (time ?? 0) * MINUTE_MS;
/**
 * Added to the start as milliseconds, so it may cross midnight: 11:30 PM plus 240 minutes ends at
 * 3:30 AM the next day. An open-ended plan gives null.
 */
const endOf = (form: PlanForm): number | null => (form.duration ? startOf(form) + form.duration * MINUTE_MS : null);

const isoOf = (ms: number | null): string | null => (ms === null ? null : new Date(ms).toISOString());

function dayAndTimes(form: PlanForm): [day: string, times: string] {
  const start = isoOf(startOf(form))!;
  return [relDay(start), fmtTimeRange(start, isoOf(endOf(form)))];
}

export const whenText = (form: PlanForm): string => (form.time === null ? 'Pick a start time' : `${dayAndTimes(form).join(' · ')} IST`);
/** What its host reads once it has left. */
export const submittedText = (form: PlanForm): string =>
  `“${form.title.trim()}” · ${dayAndTimes(form).join(', ')}. Track it under My plans → Hosting.`;

/**
 * A start exactly 30 minutes away still passes; one millisecond less is too soon.
 */
const tooSoon = (form: Pick<PlanForm, 'day' | 'time'>, now: number): boolean => startOf(form) < now + LEAD_MS;

/**
 * The suggested start is 7:00 PM (1140). Opened at 6:30 PM India time the form still offers today,
 * and any later it offers tomorrow, so a new form doesn't begin with a time that fails its own
 * check.
 */
export function newPlanForm(city: string | null | undefined, now = serverNow()): PlanForm {
  const today = indiaDay(now);
  return {
    title: '',
    description: '',
    category: null,
    day: tooSoon({ day: today, time: EVENING }, now) ? today + 1 : today,
    time: EVENING,
    duration: 120,
    isOnline: false,
    city: knownCity(city) ?? '',
    venueName: '',
    address: '',
    link: '',
    capacity: 30,
    ageMin: 0,
    tags: '',
    cover: null,
    mode: 'offline',
  };
}

/** Today goes once its last slot is too near. */
export const dayOpen = (day: number, now = serverNow()): boolean => !tooSoon({ day, time: TIME_SLOTS.at(-1)! }, now);

/** Another day; a time that has passed there is asked for again. */
export const withDay = (form: PlanForm, day: number, now = serverNow()): PlanForm => ({
  ...form,
  day,
  time: form.time !== null && tooSoon({ day, time: form.time }, now) ? null : form.time,
});

/**
 * Splits on commas and white space in any mix; the filter drops the empty strings that leading or
 * trailing separators leave.
 */
const pieces = (tags: string): string[] => tags.split(/[\s,]+/).filter(Boolean);
/**
 * One leading # goes and capitals become small before the pattern is tested, so "#Chai, a" gives
 * only "chai": "a" is too short. The Set keeps the first of equal tags.
 */
export const tagsOf = (tags: string): string[] => [
  ...new Set(pieces(tags).map((tag) => tag.replace(/^#/, '').toLowerCase()).filter((tag) => /^[a-z0-9-]{2,20}$/.test(tag))),
];

/** Whether somebody would lose something by leaving. */
export const filledIn = ({ title, description, venueName, address, link, tags, category, cover }: PlanForm): boolean =>
  [title, description, venueName, address, link, tags].some((text) => text.trim()) || category !== null || cover !== null;

/**
 * 'submit' stands for a failure of the whole submission, which belongs to no field; the step
 * checks don't set it.
 */
export type PlanErrors = Partial<Record<keyof PlanForm | 'submit', string>>;

const DESCRIPTION_LEAST = 20;
const LINK = /^https:\/\/\S{3,}$/;

function basics({ title, category, description }: PlanForm): PlanErrors {
  // Counted without outer spaces: 12 characters leave 8 to go, and 20 or more leave zero or less,
  // which raises no error.
  const missing = DESCRIPTION_LEAST - description.trim().length;
  return {
    ...(title.trim().length < 4 && { title: 'Give it a title (at least 4 characters).' }),
    ...(!category && { category: 'Pick a category.' }),
    ...(missing > 0 && { description: `Describe the plan (at least 20 characters — ${missing} to go).` }),
  };
}

function whenAndWhere(form: PlanForm, onBuzzPage: boolean, now: number): PlanErrors {
  const { time, isOnline, city, venueName } = form;
  const link = form.link.trim();
  const errors: PlanErrors = {};
  if (time === null) errors.time = 'Pick a start time.';
  else if (tooSoon(form, now)) errors.time = 'Start time must be at least 30 minutes from now.';
  // A link that was typed must be well formed even where none is required. The requirement further
  // down looks only at an empty link, so the two messages never compete.
  if (link && !LINK.test(link)) errors.link = 'Links start with https://';
  if (isOnline) {
    // Going online ends the check here, since city and venue don't apply. On a Buzz page the link
    // may stay empty.
    if (!onBuzzPage && !link) errors.link = 'Add a join link that starts with https://';
    return errors;
  }
  // The first entry of CITIES doesn't count as a choice.
  if (!city || city === CITIES[0]) errors.city = 'Pick a city.';
  if (venueName.trim().length < 3) errors.venueName = 'Add the venue name (at least 3 characters).';
  return errors;
}

/**
 * Compares how many pieces were typed with how many tagsOf keeps, so a tag that would be dropped
 * from the submission is reported instead of disappearing unnoticed.
 */
function details({ capacity, tags }: PlanForm): PlanErrors {
  const typed = pieces(tags).length;
  return {
    ...((capacity < CAPACITY.least || capacity > CAPACITY.most) && { capacity: 'Capacity must be 2–200.' }),
    ...(typed > TAGS_MAX
      ? { tags: 'At most 6 tags.' }
      : typed > tagsOf(tags).length && { tags: 'Tags can use letters, numbers and dashes (2–20 characters).' }),
  };
}

/** What is wrong with a step, by field; empty when it may be left. */
export function validateStep(step: number, form: PlanForm, onBuzzPage = false, now = serverNow()): PlanErrors {
  if (step === 0) return basics(form);
  if (step === 1) return whenAndWhere(form, onBuzzPage, now);
  return step === 2 ? details(form) : {};
}

/** Only whoever can't come in person needs one. */
export const sendsLink = ({ isOnline, mode }: PlanForm, onBuzzPage: boolean): boolean => isOnline || (onBuzzPage && mode === 'hybrid');

/** The plan as its cover shows it. `picked`: a picture that is on its way. */
export const previewOf = ({ category, cover }: PlanForm, picked: string | null = null) => ({
  category: category ?? ('meetup' as const),
  cover_url: picked ?? cover?.uri ?? null,
});

/** What the server gets. Plans from the app are free. */
export function submissionOf(form: PlanForm, onBuzzPage: boolean) {
  const { isOnline, mode, cover, capacity, ageMin } = form;
  // The venue and address may still be in the form after a switch to online; they are blanked
  // here, not in the form, so switching back keeps them.
  const inPlace = (text: string) => (isOnline ? '' : text.trim());
  return {
    title: form.title.trim(),
    description: form.description.trim(),
    category: form.category ?? 'meetup',
    city: isOnline ? 'Online' : form.city,
    venueName: inPlace(form.venueName),
    address: inPlace(form.address),
    startsAt: isoOf(startOf(form))!,
    endsAt: isoOf(endOf(form)),
    capacity,
    price: 0,
    ageMin,
    tags: tagsOf(form.tags),
    isOnline,
    link: (sendsLink(form, onBuzzPage) && form.link.trim()) || null,
    coverImageId: cover?.id ?? null,
    ...(onBuzzPage && { mode }),
  };
}
