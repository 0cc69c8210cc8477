/*
 * Defines the one REST path for the list of cricket matches.
 */
import { route } from '@/core/rest/route';

export const cricketMatchesPath = route`/v1/cricket/matches`;
