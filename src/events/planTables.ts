/** The kinds of meet-ups, each with its two colours. */
export const CATEGORIES = [
  { id: 'games_night', label: 'Games night', emoji: '🎲', c: ['#58CC02', '#1CB0F6'] },
  { id: 'open_mic', label: 'Open mic', emoji: '🎤', c: ['#FF4B4B', '#FF9600'] },
  { id: 'meetup', label: 'Meetup', emoji: '☕', c: ['#1CB0F6', '#CE82FF'] },
  { id: 'workshop', label: 'Workshop', emoji: '🛠️', c: ['#CE82FF', '#FF6FB5'] },
  { id: 'fest', label: 'Fest', emoji: '🎪', c: ['#FFC800', '#FF4B4B'] },
  { id: 'sports_screening', label: 'Screening', emoji: '🏏', c: ['#16A34A', '#0E7490'] },
  { id: 'food_walk', label: 'Food walk', emoji: '🍛', c: ['#FF9600', '#FFC800'] },
] as const;

export type PlanCategory = (typeof CATEGORIES)[number];
export type PlanCategoryId = PlanCategory['id'];

const MEETUP = CATEGORIES[2];
export const catOf = (id: unknown): PlanCategory => CATEGORIES.find((category) => category.id === id) ?? MEETUP;

/** "All" is no filter. */
export const CITIES = ['All', 'Hyderabad', 'Bengaluru', 'Chennai', 'Mumbai', 'Delhi', 'Pune', 'Kolkata'] as const;
export type PlanCity = (typeof CITIES)[number];

/** The city of the list that somebody lives in, if it is on it. */
export function knownCity(city: string | null | undefined): PlanCity | null {
  const wanted = city?.trim().toLowerCase();
  return CITIES.find((name) => name !== 'All' && name.toLowerCase() === wanted) ?? null;
}
