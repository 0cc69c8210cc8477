import { route } from '@/core/rest/route';

export const addaPath = route`/v1/buzz/e/${'slug'}/adda`; // GET → {is_live, tribes, mine, streak}; in the evening it counts as a visit
export const tribePath = route`/v1/buzz/e/${'slug'}/tribe`; // PUT {department, batch_year}; DELETE
export const forYouPath = route`/v1/buzz/e/${'slug'}/for-you`; // GET ?shape&offset → {posts: [{…post, vote}], next}
export const takeVotePath = route`/v1/buzz/posts/${'postId'}/vote`; // PUT {value: 1 | 0 | -1}
export const addaPollsPath = route`/v1/buzz/e/${'slug'}/polls`; // GET → {items: [{…poll, counts, my_vote}]}; POST {question, options, kind, closes_at}
export const addaPollVotePath = route`/v1/buzz/polls/${'pollId'}/vote`; // POST {option}
export const memesPath = route`/v1/buzz/e/${'slug'}/memes`; // GET ?offset → {posts, next}
export const liveChatPath = route`/v1/buzz/e/${'slug'}/live`; // GET → {is_live, messages}
export const liveMessagesPath = route`/v1/buzz/e/${'slug'}/live/messages`; // POST {text} → {message}
export const fansPath = route`/v1/buzz/e/${'slug'}/fans`; // GET ?filter → {items, me, streak, battle}
