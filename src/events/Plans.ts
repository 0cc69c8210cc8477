import { list, str, strOrNull, texts } from '@/core/records/readers';
import { getWith } from '@/core/rest/calls';
import { eventsPath } from '@/core/rest/routes';

/** A meet-up, online or somewhere in town. */
export interface Plan {
  id: string;
  title: string;
  /** ISO time. */
  starts_at: string;
  is_online: boolean;
  venue_name: string | null;
  city: string | null;
}

interface PlanFilters {
  /** "All" is no filter. */
  city?: string;
  category?: string;
  when?: string;
  free?: boolean;
  q?: string;
}

/** The requests of meet-ups. Each rejects with an `ApiError`. */
export const Plans = {
  async list({ city, category, when, free, q }: PlanFilters = {}): Promise<{ events: Plan[]; cities: string[] }> {
    const filters = { city: city === 'All' ? null : city, category, when, free: free ? '1' : null, q: q?.trim() };
    const answer = await getWith(eventsPath(), filters);
    const events = list(answer.events, (raw) => ({
      id: str(raw.id),
      title: str(raw.title),
      starts_at: str(raw.starts_at),
      is_online: raw.is_online === true,
      venue_name: strOrNull(raw.venue_name),
      city: strOrNull(raw.city),
    }));
    return { events: events.filter(({ id }) => id), cities: texts(answer.cities) };
  },
};
