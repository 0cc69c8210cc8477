import { route } from '@/core/rest/route';

export const buzzFollowPath = route`/v1/buzz/e/${'slug'}/follow`; // POST, DELETE → {following, followers}
export const buzzInterestsPath = route`/v1/buzz/interest-suggest`; // GET ?topics&college → {groups: [{label, items}]}
export const buzzCollegesPath = route`/v1/buzz/colleges`; // GET ?q&city&offset → {items, next}
