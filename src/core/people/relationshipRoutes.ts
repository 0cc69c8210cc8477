import { route } from '../rest/route';

export const relationshipsPath = route`/v1/relationships`; // GET ?ids, up to 100 joined with "," → {states: {[id]: RelationshipState}}
