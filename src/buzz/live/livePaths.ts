/*
 * Builds in-app paths; newEventPath encodes both values, so a page named 'R&D' travels as 'R%26D'.
 */
import { route } from '@/core/rest/route';

/** Screens that a live leads to. */
export const liveRoomPath = route`/buzz/live/${'sessionId'}`;
export const eventPath = route`/event/${'id'}`;
export const newEventPath = (slug: string, name: string): string => `/event/create?buzz=${encodeURIComponent(slug)}&buzzName=${encodeURIComponent(name)}`;
