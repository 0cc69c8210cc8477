import { route } from '@/core/rest/route';

export const liveStatePath = route`/v1/buzz/e/${'slug'}/live/state`; // GET → {session, events, can_go_live, can_create_event, can_end, my_upcoming, is_live}
export const pageRolesPath = route`/v1/buzz/e/${'slug'}/roles`; // GET → {items: [{username, role}]}
export const liveSessionsPath = route`/v1/buzz/e/${'slug'}/live/sessions`; // POST {kind, title} → {id}
export const endLivePath = route`/v1/buzz/live/sessions/${'sessionId'}/end`; // POST
export const joinLivePath = route`/v1/buzz/live/sessions/${'sessionId'}/join`; // POST → {title, can_speak, can_let_speak, provider, url, token}
export const liveSpeakersPath = route`/v1/buzz/live/sessions/${'sessionId'}/speakers`; // POST {person}: lets a listener speak
export const pageEventsPath = route`/v1/buzz/e/${'slug'}/events`; // POST {…plan, mode} → {message}
