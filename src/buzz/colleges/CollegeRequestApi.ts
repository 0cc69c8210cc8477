import { get, post } from '@/core/rest/calls';
import type { CollegeMatch } from './collegeMatches';
import type { CollegeRequestStatus } from './requestRules';
import { collegeCheckPath, collegeRequestsPath, ownCollegeRequestsPath } from './collegeRoutes';

/** The colleges that a proposal may mean. */
export interface CollegeCheck {
  exact: CollegeMatch | null;
  similar: CollegeMatch[];
}

export interface NewCollegeRequest {
  name: string;
  city: string;
  state: string;
  kind: string;
  short_code?: string;
  website?: string;
  note?: string;
  /** Whoever asks has seen the similar ones, and it is none of them. */
  confirm: boolean;
}

export interface CollegeRequestRecord {
  id: string;
  name: string;
  city: string;
  state: string;
  status: CollegeRequestStatus;
  reject_reason: string | null;
  /** The college's page, once there is one. */
  entity_slug: string | null;
  entity_name: string | null;
}

/** Asking for a college that has no page. Each rejects with an `ApiError`. */
export const CollegeRequestApi = {
  async check(name: string, city: string, short_code = ''): Promise<CollegeCheck> {
    const { exact, similar } = await get(`${collegeCheckPath()}?${new URLSearchParams({ name, city, short_code })}`);
    return { exact: (exact ?? null) as CollegeMatch | null, similar: Array.isArray(similar) ? (similar as CollegeMatch[]) : [] };
  },

  submit: (request: NewCollegeRequest): Promise<unknown> => post(collegeRequestsPath(), request),

  mine: async (): Promise<{ items: CollegeRequestRecord[] }> => (await get(ownCollegeRequestsPath())) as { items: CollegeRequestRecord[] },
};

const LABELS: Readonly<Record<string, string>> = { pending: 'Pending', approved: 'Approved', merged: 'Already on Buzz' };

export const requestStatusLabel = ({ status }: Pick<CollegeRequestRecord, 'status'>): string => LABELS[status] ?? 'Rejected';
