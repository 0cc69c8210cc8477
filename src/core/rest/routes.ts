import { route } from './route';

/**
 * Every path that `Api` calls. `user` is a username or a user id: the server takes either.
 */

// Posts
export const feedPath = route`/v1/feed`; // GET ?filter&topic&before or ?hashtag&before
export const mediaFeedPath = route`/v1/feed/media`; // GET ?type&cursor&seed
export const postsPath = route`/v1/posts`; // POST
export const postPath = route`/v1/posts/${'postId'}`; // GET, PATCH, DELETE
export const postReactPath = route`/v1/posts/${'postId'}/react`; // POST {type, on}
export const postReactionsPath = route`/v1/posts/${'postId'}/reactions`; // GET ?type&before
export const postEditsPath = route`/v1/posts/${'postId'}/edits`; // GET
export const postReroastPath = route`/v1/posts/${'postId'}/reroast`; // POST, DELETE
export const postVotePath = route`/v1/posts/${'postId'}/vote`; // POST {option}
export const postReportPath = route`/v1/posts/${'postId'}/report`; // POST {reason}
export const postCommentsPath = route`/v1/posts/${'postId'}/comments`; // GET ?cursor, POST {content, parentId, entities, media}
export const commentPath = route`/v1/comments/${'commentId'}`; // DELETE
export const commentLikePath = route`/v1/comments/${'commentId'}/like`; // POST, DELETE
export const commentReportPath = route`/v1/comments/${'commentId'}/report`; // POST {reason}
export const savedPath = route`/v1/me/saved`; // GET ?cursor
export const tagsPath = route`/v1/tags`; // GET ?q
export const tagProfilesPath = route`/v1/tags/${'tag'}/profiles`; // GET
export const communitiesPath = route`/v1/communities`; // GET

// The own account
export const bootstrapPath = route`/v1/bootstrap`; // GET
export const mePath = route`/v1/me`; // GET, PATCH
export const myAvatarPath = route`/v1/me/avatar`; // DELETE
export const myCoverPath = route`/v1/me/cover`; // DELETE
export const myCollegePath = route`/v1/me/college`; // POST
export const myDeletionPath = route`/v1/me/deletion`; // POST, DELETE
export const myBlockedPath = route`/v1/me/blocked`; // GET
export const myPrivacyPath = route`/v1/me/privacy`; // GET, PATCH {personalisedRecs, personalisedAds}
export const myRoastMatchPath = route`/v1/me/roast-match`; // GET, PATCH {visible}
export const myShopPrivacyPath = route`/v1/me/shop-privacy`; // GET, PATCH {sharePurchases}
export const myDmSettingsPath = route`/v1/me/dm-settings`; // GET, PATCH {showLastSeen}
export const myReferralPath = route`/v1/me/referral`; // GET
export const claimReferralPath = route`/v1/referrals/claim`; // POST {code, deviceId}

// People
export const userPath = route`/v1/users/${'user'}`; // GET
export const userPostsPath = route`/v1/users/${'user'}/posts`; // GET ?before
export const userReroastsPath = route`/v1/users/${'user'}/reroasts`; // GET ?cursor
export const userMediaPath = route`/v1/users/${'user'}/media`; // GET ?kind&cursor
export const userFriendsPath = route`/v1/users/${'user'}/friends`; // GET ?before
export const userBlockPath = route`/v1/users/${'user'}/block`; // POST, DELETE
export const userReportPath = route`/v1/users/${'user'}/report`; // POST {reason}
export const peoplePath = route`/v1/people`; // GET ?q
export const discoverPath = route`/v1/people/discover`; // GET ?topic
export const friendsPath = route`/v1/friends`; // GET
export const friendPath = route`/v1/friends/${'userId'}`; // POST says hi, DELETE unfriends or declines
export const friendAcceptPath = route`/v1/friends/${'userId'}/accept`; // POST
export const friendRequestPath = route`/v1/friends/${'userId'}/request`; // DELETE
export const suggestionsPath = route`/v1/friends/suggestions`; // GET
export const suggestionHiPath = route`/v1/friends/suggestions/${'matchId'}/hi`; // POST
export const suggestionSnoozePath = route`/v1/friends/suggestions/${'matchId'}/snooze`; // POST
export const suggestionBlockPath = route`/v1/friends/suggestions/${'matchId'}/block`; // POST
export const suggestionReportPath = route`/v1/friends/suggestions/${'matchId'}/report`; // POST {reason}

// Direct messages and calls
export const dmInboxPath = route`/v1/dm`; // GET
export const dmPath = route`/v1/dm/${'peerId'}`; // GET ?before&after&around, POST a message
export const dmSearchPath = route`/v1/dm/${'peerId'}/search`; // GET ?q
export const dmDeliveredPath = route`/v1/dm/${'peerId'}/delivered`; // POST {upTo}
export const dmUnreadPath = route`/v1/me/dm-unread`; // GET
export const myCallsPath = route`/v1/me/calls`; // GET
export const chatMediaPath = route`/v1/media/chat`; // POST {kind, data, contentType, width, height, durationMs}
export const gifSearchPath = route`/v1/gifs/search`; // GET ?type&q
export const gifTrendingPath = route`/v1/gifs/trending`; // GET ?type
export const messageReportPath = route`/v1/messages/${'messageId'}/report`; // POST

// Channels
export const channelsPath = route`/v1/channels`; // GET
export const channelJoinPath = route`/v1/channels/${'channelId'}/join`; // POST
export const channelReadPath = route`/v1/channels/${'channelId'}/read`; // POST
export const channelVoicePath = route`/v1/channels/${'channelId'}/voice`; // GET
export const channelMessagesPath = route`/v1/channels/${'channelId'}/messages`; // GET ?before&after&around, POST a message

// Games and events
export const gameCompletePath = route`/v1/games/complete`; // POST {gameId, rounds, …}
export const bingoRoomsPath = route`/v1/bingo/rooms`; // POST {deckId, size, fullHouse, custom}
export const bingoRoomPath = route`/v1/bingo/rooms/${'code'}`; // GET
export const bingoJoinPath = route`/v1/bingo/rooms/${'code'}/join`; // POST
export const eventsPath = route`/v1/events`; // GET

// Shop
export const shopPath = route`/v1/shop`; // GET
export const productPath = route`/v1/shop/products/${'productId'}`; // GET
export const relatedProductsPath = route`/v1/shop/products/${'productId'}/related`; // GET ?limit
export const friendPurchasesPath = route`/v1/shop/friends`; // GET
export const ordersPath = route`/v1/shop/orders`; // POST {productId, quantity, size, color, shipping}
export const orderPath = route`/v1/shop/orders/${'orderId'}`; // GET
export const dropsPath = route`/v1/drops`; // GET
export const dropEnterPath = route`/v1/drops/${'dropId'}/enter`; // POST
