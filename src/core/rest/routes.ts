import { route } from './route';

/**
 * Every path that `Api` calls, with its methods, query, body and answer.
 * Records in the answers are written as their readers in `core/records` read them.
 * `user` is a username or a user id: the server takes either. Bodies leave out what has no value.
 */

// Posts
export const feedPath = route`/v1/feed`; // GET ?filter&topic&before or ?hashtag&before → {posts}
export const mediaFeedPath = route`/v1/feed/media`; // GET ?type&cursor&seed → {posts, next}
export const postsPath = route`/v1/posts`; // POST → {post}
export const postPath = route`/v1/posts/${'postId'}`; // GET → {post}; PATCH → {post, edited}; DELETE
export const postReactPath = route`/v1/posts/${'postId'}/react`; // POST {type, on} → {reactions, mine}
export const postReactionsPath = route`/v1/posts/${'postId'}/reactions`; // GET ?type&before → {users, counts, next}
export const postEditsPath = route`/v1/posts/${'postId'}/edits`; // GET → {versions, dropped}
export const postReroastPath = route`/v1/posts/${'postId'}/reroast`; // POST, DELETE → {reroasted, reroast_count}
export const postVotePath = route`/v1/posts/${'postId'}/vote`; // POST {option} → {poll}
export const postReportPath = route`/v1/posts/${'postId'}/report`; // POST {reason}
export const postCommentsPath = route`/v1/posts/${'postId'}/comments`; // GET ?cursor → {comments, next}; POST {content, parentId, entities, media} → {comment}
export const commentPath = route`/v1/comments/${'commentId'}`; // DELETE
export const commentLikePath = route`/v1/comments/${'commentId'}/like`; // POST, DELETE → {like_count}
export const commentReportPath = route`/v1/comments/${'commentId'}/report`; // POST {reason}
export const savedPath = route`/v1/me/saved`; // GET ?cursor → {posts, next}
export const tagsPath = route`/v1/tags`; // GET ?q → {tags: [{tag, count}]}
export const tagProfilesPath = route`/v1/tags/${'tag'}/profiles`; // GET → {profiles: [{id, username, avatar_url, verified, bio}]}
export const communitiesPath = route`/v1/communities`; // GET → {communities: [{id, name, joined}]}

// The own account
export const bootstrapPath = route`/v1/bootstrap`; // GET → {serverTime, me, channels, unread: {dms: {total, peers}}, streak, quests, league}
export const mePath = route`/v1/me`; // GET → {me}; PATCH {displayName, username, …} → {pending}
export const myAvatarPath = route`/v1/me/avatar`; // DELETE → {url}
export const myCoverPath = route`/v1/me/cover`; // DELETE
export const myCollegePath = route`/v1/me/college`; // POST → {college: {name}}
export const myDeletionPath = route`/v1/me/deletion`; // POST → {scheduledFor}; DELETE
export const myBlockedPath = route`/v1/me/blocked`; // GET → {blocked: [{id, username, avatar_url}]}
export const myPrivacyPath = route`/v1/me/privacy`; // GET, PATCH → {personalisedRecs, personalisedAds}
export const myRoastMatchPath = route`/v1/me/roast-match`; // GET, PATCH → {visible}
export const myShopPrivacyPath = route`/v1/me/shop-privacy`; // GET, PATCH → {available, sharePurchases}
export const myDmSettingsPath = route`/v1/me/dm-settings`; // GET, PATCH → {showLastSeen}
export const myReferralPath = route`/v1/me/referral`; // GET → {code, link, deepLink, pending, qualified, in_review, claimed, howItWorks}
export const claimReferralPath = route`/v1/referrals/claim`; // POST {code, deviceId}

// People
export const userPath = route`/v1/users/${'user'}`; // GET → {profile}
export const userPostsPath = route`/v1/users/${'user'}/posts`; // GET ?before → {posts}
export const userReroastsPath = route`/v1/users/${'user'}/reroasts`; // GET ?cursor → {posts, next}
export const userMediaPath = route`/v1/users/${'user'}/media`; // GET ?kind&cursor → {items, next}
export const userFriendsPath = route`/v1/users/${'user'}/friends`; // GET ?before → {friends, next}
export const userBlockPath = route`/v1/users/${'user'}/block`; // POST, DELETE
export const userReportPath = route`/v1/users/${'user'}/report`; // POST {reason}
export const peoplePath = route`/v1/people`; // GET ?q → {people: [{id, username, avatar_url, verified, friend}]}
export const discoverPath = route`/v1/people/discover`; // GET ?topic → {people: [{id, username, avatar_url, shared, college, city, roast_tags, incoming}]}
export const friendsPath = route`/v1/friends`; // GET → {friends: [{id, username, avatar_url, status, outgoing}]}
export const friendPath = route`/v1/friends/${'userId'}`; // POST says hi → {status}; DELETE unfriends, declines a request or takes one back
export const friendAcceptPath = route`/v1/friends/${'userId'}/accept`; // POST
export const friendRequestPath = route`/v1/friends/${'userId'}/request`; // DELETE withdraws the own request
export const suggestionsPath = route`/v1/friends/suggestions`; // GET → {suggestions, resets_at, total, handled, reveal_at, consent, visible, roasts}
export const suggestionHiPath = route`/v1/friends/suggestions/${'matchId'}/hi`; // POST → {status}
export const suggestionSnoozePath = route`/v1/friends/suggestions/${'matchId'}/snooze`; // POST
export const suggestionBlockPath = route`/v1/friends/suggestions/${'matchId'}/block`; // POST
export const suggestionReportPath = route`/v1/friends/suggestions/${'matchId'}/report`; // POST {reason}

// Direct messages and calls. A message body: {content, mediaUrl, mediaType, meta, linkPreview}
export const dmInboxPath = route`/v1/dm`; // GET → {conversations}
export const dmPath = route`/v1/dm/${'peerId'}`; // GET ?before&after&around → {messages, hasMore, hasNewer, lastReadAt, peerLastReadAt, canMessage, peer, presence, privacy}; POST a message → {message}
export const dmSearchPath = route`/v1/dm/${'peerId'}/search`; // GET ?q → {total, results}
export const dmDeliveredPath = route`/v1/dm/${'peerId'}/delivered`; // POST {upTo}
export const dmUnreadPath = route`/v1/me/dm-unread`; // GET → {total, peers}
export const myCallsPath = route`/v1/me/calls`; // GET → {calls}
export const chatMediaPath = route`/v1/media/chat`; // POST {kind, data, contentType, width, height, durationMs} → {url, meta}
export const gifSearchPath = route`/v1/gifs/search`; // GET ?type&q → {configured, items}
export const gifTrendingPath = route`/v1/gifs/trending`; // GET ?type → {configured, items}
export const messageReportPath = route`/v1/messages/${'messageId'}/report`; // POST

// Channels
export const channelsPath = route`/v1/channels`; // GET → {channels, voiceProvider, unreadTotal, unreadChannels, noticeUnread}
export const channelJoinPath = route`/v1/channels/${'channelId'}/join`; // POST → {status, channelId}
export const channelReadPath = route`/v1/channels/${'channelId'}/read`; // POST
export const channelVoicePath = route`/v1/channels/${'channelId'}/voice`; // GET → {provider, url, token, authToken}
export const channelMessagesPath = route`/v1/channels/${'channelId'}/messages`; // GET ?before&after&around → {messages, hasMore, hasNewer, lastReadAt}; POST a message → {message}

// Games and events
export const gameCompletePath = route`/v1/games/complete`; // POST {gameId, rounds, …} → {award, xp, streak, questXp, prevBest}
export const bingoRoomsPath = route`/v1/bingo/rooms`; // POST {deckId, size, fullHouse, custom} → {code}
export const bingoRoomPath = route`/v1/bingo/rooms/${'code'}`; // GET → {room}
export const bingoJoinPath = route`/v1/bingo/rooms/${'code'}/join`; // POST
export const eventsPath = route`/v1/events`; // GET → {events: [{id, title, date, city, capacity, booked}]}

// Shop
export const shopPath = route`/v1/shop`; // GET → {products, draw, myTickets}
export const productPath = route`/v1/shop/products/${'productId'}`; // GET → {product, variants, liveDrop, drop, shareUrl}
export const relatedProductsPath = route`/v1/shop/products/${'productId'}/related`; // GET ?limit → {products}
export const friendPurchasesPath = route`/v1/shop/friends`; // GET → {byProduct, recent}
export const ordersPath = route`/v1/shop/orders`; // POST {productId, quantity, size, color, shipping} → {orderId}
export const orderPath = route`/v1/shop/orders/${'orderId'}`; // GET → {status, tickets}
export const dropsPath = route`/v1/drops`; // GET → {rules, drops}
export const dropEnterPath = route`/v1/drops/${'dropId'}/enter`; // POST
