import type { Services } from '../services';
import { appearance } from './appearance';
import { buzz } from './buzz/buzz';
import { channelChat } from './channels/channelChat';
import { channelInvites } from './channels/channelInvites';
import { channelPeople } from './channels/channelPeople';
import { channels } from './channels/channels';
import { chatMessages } from './chat/chatMessages';
import { calls } from './chat/calls';
import { chatPrivacy } from './chat/chatPrivacy';
import { chats } from './chat/chats';
import { comments } from './posts/comments';
import { decks } from './decks/decks';
import { events } from './events/events';
import { feedControls } from './posts/feedControls';
import { feeds } from './posts/feeds';
import { friends } from './people/friends';
import { gifs } from './posts/gifs';
import { groupTables } from './channels/groups';
import { leaderboard } from './people/leaderboard';
import { links } from './posts/links';
import { me } from './me';
import { messageTables } from './chat/messages';
import { drops } from './shop/drops';
import { giveaways } from './shop/giveaways';
import { orders } from './shop/orders';
import { payPage } from './shop/payPage';
import { products } from './shop/products';
import { productOrders } from './shop/productOrders';
import { productShares } from './shop/productShares';
import { referrals } from './shop/referrals';
import { peopleTables } from './people/people';
import { play } from './play/play';
import { posts } from './posts/posts';
import { postShares } from './posts/postShares';
import { profiles } from './people/profiles';
import { settings } from './settings';
import { sitePages } from './sitePages';
import { speech } from './speech';
import { memes } from './match/memes';
import { roastCards } from './match/roastCards';
import { roasts } from './match/roasts';
import { suggestions } from './match/suggestions';
import { telemetry } from './telemetry';
import { uploads } from './uploads';
import { rooms } from '../rooms/rooms';
import { townLife } from '../town/townPlays';

/** A family owns the paths and the tables of one subject. */
export type Family = (services: Services) => void;

/** In this order: tables after those that they refer to, fixed paths before those with a name in their place. */
export const families: Family[] = [
  ({ db }) => peopleTables(db),
  ({ db }) => messageTables(db),
  ({ db }) => groupTables(db),
  townLife,
  settings,
  sitePages,
  play,
  decks,
  speech,
  links,
  chats,
  chatMessages,
  chatPrivacy,
  calls,
  postShares,
  posts,
  comments,
  feeds,
  feedControls,
  friends,
  leaderboard,
  profiles,
  roastCards,
  memes,
  suggestions,
  roasts,
  me,
  channelInvites,
  channels,
  channelPeople,
  channelChat,
  appearance,
  orders,
  payPage,
  giveaways,
  products,
  productOrders,
  productShares,
  referrals,
  drops,
  events,
  buzz,
  uploads,
  gifs,
  telemetry,
  rooms,
];
