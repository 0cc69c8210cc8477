import { route } from '@/core/rest/route';

export const callsPath = route`/v1/calls`; // POST {peerId, isVideo, isGroup} or {groupIds, isVideo, isGroup} → {code, skipped}
export const meetingTokenPath = route`/v1/calls/sfu-token`; // GET ?code= → {provider, authToken}: into the meeting of a group call
export const callViewPath = route`/v1/calls/${'code'}`; // GET → {name, members: [{id, name, avatarUrl}]}; only a group's call has a name
export const callDeclinePath = route`/v1/calls/${'code'}/decline`; // POST
export const callStatsPath = route`/v1/calls/${'code'}/stats`; // POST a report of its media
export const turnPath = route`/v1/turn/credentials`; // GET → {iceServers, ttl}
export const callLivePath = route`/live/calls/${'code'}`; // Its socket
