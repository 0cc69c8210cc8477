/*
 * Builds the path from which the solo top-ten lists are requested.
 */
import { route } from '@/core/rest/route';

export const soloListPath = route`/v1/top10/solo`;
