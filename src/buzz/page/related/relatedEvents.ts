import type { Plan } from '@/events/plan';
import { Plans } from '@/events/Plans';
import type { BuzzCardData } from '../../buzzRecords';

const SHOWN = 6;

export type Topic = Pick<BuzzCardData, 'type' | 'slug' | 'name' | 'region'>;

/** Where people meet whom a page brings together. */
export function cityOf({ type, region }: Pick<Topic, 'type' | 'region'>): string | null {
  if (type !== 'college' && type !== 'school_alumni') return null;
  return region?.split(',')[0]?.trim() || null;
}

const found = (asked: Parameters<typeof Plans.list>[0]): Promise<Plan[]> =>
  Plans.list(asked).then(
    ({ events }) => events,
    () => [], // Events are an extra: without them the page is whole.
  );

/** Events that name the page, then those of its city, each once. */
export async function loadRelatedEvents(topic: Topic): Promise<Plan[]> {
  const city = cityOf(topic);
  const [named, near] = await Promise.all([found({ q: topic.name, when: 'all' }), city === null ? [] : found({ city })]);
  const all = [...named, ...near];
  return all.filter(({ id }, i) => all.findIndex((other) => other.id === id) === i).slice(0, SHOWN);
}

const day = new Intl.DateTimeFormat('en-IN', { weekday: 'short', day: 'numeric', month: 'short', timeZone: 'Asia/Kolkata' });
const time = new Intl.DateTimeFormat('en-IN', { hour: 'numeric', minute: '2-digit', timeZone: 'Asia/Kolkata' });

/** "Sat, 14 Jun · 7:30 pm"; nothing for a text that is no time. */
export function startText(iso: string): string {
  const at = new Date(iso);
  return Number.isNaN(at.getTime()) ? '' : `${day.format(at)} · ${time.format(at)}`;
}
