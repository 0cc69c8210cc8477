import { route } from '@/core/rest/route';

export const buzzHomePath = route`/v1/buzz/home`; // GET ?tab&cursor → {tab, sections, next, pending}
export const buzzEntityPath = route`/v1/buzz/e/${'slug'}`; // GET → the whole page
export const buzzPostsPath = route`/v1/buzz/e/${'slug'}/posts`; // GET ?sort&before|offset → {posts, next, pending}
export const buzzRoastsPath = route`/v1/buzz/roasts`; // GET ?mode&before → {posts: [{…post, buzz}], next, pending}
export const buzzPeoplePath = route`/v1/buzz/e/${'slug'}/people`; // GET → {roasters, friends, pending}
export const buzzInterestsPath = route`/v1/buzz/interest-suggest`; // GET ?topics&college → {groups: [{label, items}]}
export const buzzFollowPath = route`/v1/buzz/e/${'slug'}/follow`; // POST, DELETE → {following, followers}
export const buzzReactionPath = route`/v1/buzz/e/${'slug'}/reaction`; // PUT {reaction} → {reaction, opinions}
export const buzzAutocompletePath = route`/v1/buzz/autocomplete`; // GET ?q → {people, buzz, pending}
export const buzzSearchPath = route`/v1/buzz/search`; // GET ?q&submit → {q, people, buzz, hashtags, posts, pending}
export const buzzFollowingPath = route`/v1/buzz/following`; // GET ?cursor → {items, next, pending}
export const buzzFromChannelPath = route`/v1/buzz/from-channel/${'channelId'}`; // GET → {slug, name}
export const buzzDetectPath = route`/v1/buzz/detect`; // POST {text, exclude} → {candidates, ai, pending}
export const buzzEventsPath = route`/v1/buzz/events`; // POST {name, slug, props}
export const buzzImagePath = route`/v1/buzz/e/${'slug'}/images/${'kind'}`; // POST {data, thumb, contentType, crop} → {status, url, thumb_url}; DELETE
export const buzzEligibilityPath = route`/v1/buzz/create-eligibility`; // GET → who may open a page
export const buzzEntitiesPath = route`/v1/buzz/entities`; // POST {name, type, emoji, description, region} → {status, entity}
export const buzzMinePath = route`/v1/buzz/mine`; // GET → {items, pending}
export const buzzCollegesPath = route`/v1/buzz/colleges`; // GET ?q&city&offset → {items, next}
export const anonymousTakePath = route`/v1/buzz/e/${'slug'}/tea`; // POST {text, type, media}: a hot take without a name
export const buzzReviewsPath = route`/v1/buzz/e/${'slug'}/reviews`; // GET ?sort&cursor → {summary, mine, items, next, pending}
export const buzzReviewPath = route`/v1/buzz/e/${'slug'}/review`; // PUT {rating, text, tags, spoiler} → {review, held}; DELETE
export const buzzReviewVotePath = route`/v1/buzz/reviews/${'reviewId'}/vote`; // PUT {kind, on} → {helpful, funny}
export const buzzCreditsPath = route`/v1/buzz/e/${'slug'}/credits`; // GET → {details, credits, known_for, attribution}
export const buzzReportPath = route`/v1/buzz/e/${'slug'}/report`; // POST {reason}
