import { route } from '@/core/rest/route';

export const myRoastCardPath = route`/v1/me/roast-card`; // GET → {card, options, nudge, available}; PUT {answers, buzz, meme, chips}
export const myRoastCardNudgePath = route`/v1/me/roast-card/nudge`; // POST
export const suggestionReactPath = route`/v1/friends/suggestions/${'matchId'}/react`; // POST {target_kind, target_ref, kind, comment} → {left, thread, stripped}
export const friendsVibePath = route`/v1/match/friends`; // GET → {friends}
export const roastInboxPath = route`/v1/match/inbox`; // GET → {items, quota}
export const roastInboxSeenPath = route`/v1/match/inbox/seen`; // POST
export const roastReplyPath = route`/v1/match/reactions/${'reactionId'}/reply`; // POST {text} → {thread}
export const roastActionPath = route`/v1/match/reactions/${'reactionId'}/${'action'}`; // POST {reason}
export const roastThreadsPath = route`/v1/match/threads`; // GET → {threads}
export const roastThreadPath = route`/v1/match/threads/${'threadId'}`; // GET
export const roastThreadSendPath = route`/v1/match/threads/${'threadId'}/messages`; // POST {text} → {id, revealed, newly_revealed, stripped}
export const roastThreadGamePath = route`/v1/match/threads/${'threadId'}/game`; // POST {game, code}
export const roastThreadHiPath = route`/v1/match/threads/${'threadId'}/say-hi`; // POST → {other, status}
export const roastThreadVibePath = route`/v1/match/threads/${'threadId'}/vibe`; // POST {value}
export const roastThreadActionPath = route`/v1/match/threads/${'threadId'}/${'action'}`; // POST {reason}
export const memeOfDayPath = route`/v1/meme-of-day`; // GET
export const memeSwipePath = route`/v1/meme-of-day/swipe`; // POST {meme, value} → {top, done, size}
export const roastSquadPath = route`/v1/roast-squad`; // GET
export const roastSquadOptInPath = route`/v1/roast-squad/optin`; // POST {on}
export const roastSquadKeepPath = route`/v1/roast-squad/${'squadId'}/keep`; // POST {keep}
export const roastSquadGamePath = route`/v1/roast-squad/${'squadId'}/game`; // POST {game, code}
export const roastSquadActionPath = route`/v1/roast-squad/${'squadId'}/${'action'}`; // POST {user, reason}
