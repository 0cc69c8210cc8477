import { route } from '@/core/rest/route';

export const collegeCheckPath = route`/v1/buzz/colleges/check`; // GET ?name&city&short_code → {exact, similar}
export const collegeRequestsPath = route`/v1/buzz/colleges/requests`; // POST {name, city, state, kind, …, confirm}
export const ownCollegeRequestsPath = route`/v1/buzz/colleges/requests/mine`; // GET → {items}
