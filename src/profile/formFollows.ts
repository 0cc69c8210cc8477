import { deepEqualJson } from '@/core/cache/equality';

/** A form once what it was filled from has changed, say on another phone: what the user hasn't touched follows. */
export function formFollows<Form extends object>(form: Form, was: Form, is: Form): Form {
  const touched = Object.entries(form).filter(([field, value]) => !deepEqualJson(value, was[field as keyof Form]));
  return { ...is, ...Object.fromEntries(touched) };
}
