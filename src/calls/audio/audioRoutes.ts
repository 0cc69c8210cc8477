/** Where a call's sound comes out. */
const ROUTES = ['bluetooth', 'headset', 'earpiece', 'speaker'] as const;
/**
 * Derived from the list, so a new route there makes the compiler ask for its icon and label below.
 */
export type AudioRoute = (typeof ROUTES)[number];

export const BUILT_IN: readonly AudioRoute[] = ['earpiece', 'speaker'];
export const ROUTE_ICON: Readonly<Record<AudioRoute, AudioRoute>> = { bluetooth: 'bluetooth', headset: 'headset', earpiece: 'earpiece', speaker: 'speaker' };
export const ROUTE_LABEL: Readonly<Record<AudioRoute, string>> = { bluetooth: 'Bluetooth', headset: 'Headset', earpiece: 'Phone', speaker: 'Speaker' };

/**
 * Bluetooth is looked for first because one text can match both: 'Bluetooth Headset' has to become
 * 'bluetooth'. What matches neither gives null.
 */
const external = (description: string): AudioRoute | null => {
  const words = description.toLowerCase();
  if (words.includes('bluetooth')) return 'bluetooth';
  return /headset|wired|headphone/.test(words) ? 'headset' : null;
};

/** What is there, in one order; the phone's own outputs always are. */
export function normalizeOutputs(descriptions: readonly string[]): AudioRoute[] {
  // Filtering the fixed list drops nulls and duplicates and sets the order: two wired headsets and
  // an unknown device give headset, earpiece, speaker.
  const found = [...BUILT_IN, ...descriptions.map(external)];
  return ROUTES.filter((route) => found.includes(route));
}

/**
 * Anything external wins over preferSpeaker, and Bluetooth over a headset, as it comes first in
 * normalized outputs.
 */
export const defaultRoute = (outputs: readonly AudioRoute[], preferSpeaker: boolean): AudioRoute =>
  outputs.find((route) => !BUILT_IN.includes(route)) ?? (preferSpeaker ? 'speaker' : 'earpiece');

/** What has just been plugged in takes over; what has gone leaves the next best. */
export function routeAfterChange(before: readonly AudioRoute[], now: readonly AudioRoute[], current: AudioRoute, preferSpeaker: boolean): AudioRoute {
  // If Bluetooth appears while the speaker is on, Bluetooth takes over; if the headset in use
  // goes, the default of what is left follows.
  const arrived = (['bluetooth', 'headset'] as const).find((route) => now.includes(route) && !before.includes(route));
  return arrived ?? (now.includes(current) ? current : defaultRoute(now, preferSpeaker));
}

/**
 * Comparing the joined text works because both lists come in the same order.
 */
export const sameOutputs = (a: readonly AudioRoute[], b: readonly AudioRoute[]): boolean => a.join() === b.join();
export const routeButtonMode = (outputs: readonly AudioRoute[]): 'picker' | 'toggle' =>
  outputs.some((route) => !BUILT_IN.includes(route)) ? 'picker' : 'toggle';
export const toggleBuiltIn = (route: AudioRoute): AudioRoute => (route === 'speaker' ? 'earpiece' : 'speaker');
