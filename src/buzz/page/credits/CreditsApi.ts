import { get, post } from '@/core/rest/calls';
import { buzzCreditsPath, buzzReportPath } from '../../buzzRoutes';
import { type CreditsData, toCredits } from './credits';
import type { REPORT_REASONS } from './reportReasons';

/** The requests about who made a page's subject. Each rejects with an `ApiError`. */
export const CreditsApi = {
  of: async (slug: string): Promise<CreditsData> => toCredits(await get(buzzCreditsPath(slug))),
  report: (slug: string, reason: (typeof REPORT_REASONS)[number]): Promise<unknown> => post(buzzReportPath(slug), { reason }),
};
