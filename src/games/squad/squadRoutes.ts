/*
 * Builds the request paths of squads; all but the first take a squad's `code`, and the last leads
 * to the live line.
 */
import { route } from '@/core/rest/route';

export const squadsPath = route`/v1/squads`;
export const squadPath = route`/v1/squads/${'code'}`;
export const squadJoinPath = route`/v1/squads/${'code'}/join`;
export const squadLeavePath = route`/v1/squads/${'code'}/leave`;
export const squadGamePath = route`/v1/squads/${'code'}/game`;
export const squadLivePath = route`/live/squad/${'code'}`;
