import { type Href, router } from 'expo-router';
import { route } from '@/core/rest/route';
import { pushOnce } from '@/nav/pushOnce';

const chat = route`/channel/${'id'}`;
const people = route`/channel-people/${'id'}`;
const manage = route`/channel-manage/${'id'}`;

/** Takes the place of the screen that led there. */
export const enterChat = (id: string): void => router.replace(chat(id) as Href);
export const openPeople = (id: string): void => pushOnce(people(id) as Href);
export const openManage = (id: string, tab: 'info' | 'members' | 'requests' | 'links'): void =>
  pushOnce(`${manage(id)}?tab=${tab}` as Href);
export const leaveToGroups = (): void => router.replace('/groups');
/** Once somebody has left a group, nothing of it waits behind the other groups. */
export function leaveForGood(id: string): void {
  router.dismissTo(chat(id) as Href);
  router.dismissTo('/groups');
}
