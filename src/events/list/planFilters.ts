import { catOf, type PlanCategoryId } from '../planTables';

export const DAY_RANGES = [
  { id: 'all', label: 'Any day' },
  { id: 'today', label: 'Today' },
  { id: 'weekend', label: 'This weekend' },
  { id: 'week', label: 'Next 7 days' },
] as const;

export interface Filters {
  when: (typeof DAY_RANGES)[number]['id'];
  category: PlanCategoryId | null;
  free: boolean;
}
export const NO_FILTERS: Filters = { when: 'all', category: null, free: false };

/** Where a choice of plans is cached. */
export const plansKey = (city: string, { when, category, free }: Filters, q: string): string =>
  ['plans', city, when, category ?? '', free ? 1 : 0, q].join(':');

/** What is filtered by, in words; empty without a filter. The city is none. */
export function summaryOf({ when, category, free }: Filters, q: string): string {
  const range = when === 'all' ? null : DAY_RANGES.find(({ id }) => id === when)!.label.toLowerCase();
  return [range, category && catOf(category).label.toLowerCase(), free && 'free', q && `“${q}”`].filter(Boolean).join(', ');
}
