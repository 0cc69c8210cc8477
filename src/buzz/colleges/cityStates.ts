import { cityKey } from './collegeWords';
import { COLLEGE_STATE_NAMES } from './requestRules';

const FIRST = ['Telangana', 'Andhra Pradesh'];

/** Where most requests come from, then the others from A to Z. */
export const STATES: readonly string[] = [...FIRST, ...COLLEGE_STATE_NAMES.filter((name) => !FIRST.includes(name)).sort()];

const CITY_STATES: Readonly<Record<string, string>> = {
  Hyderabad: 'Telangana',
  Warangal: 'Telangana',
  Visakhapatnam: 'Andhra Pradesh',
  Vijayawada: 'Andhra Pradesh',
  Guntur: 'Andhra Pradesh',
  Tirupati: 'Andhra Pradesh',
  Delhi: 'Delhi',
  Mumbai: 'Maharashtra',
  Bengaluru: 'Karnataka',
  Chennai: 'Tamil Nadu',
  Pune: 'Maharashtra',
};

/** The state of a city that everybody knows, under its old name too. */
export const stateOfCity = (city: string): string | null =>
  Object.entries(CITY_STATES).find(([known]) => cityKey(known) === cityKey(city))?.[1] ?? null;
