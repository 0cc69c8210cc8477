import type { Services } from '../services';

/** A family owns the paths and the tables of one subject. */
export type Family = (services: Services) => void;

export const families: Family[] = [];
