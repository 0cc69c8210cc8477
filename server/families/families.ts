import type { Services } from '../services';
import { appearance } from './appearance';
import { buzz } from './buzz';
import { channelChat } from './channelChat';
import { channelInvites } from './channelInvites';
import { channelPeople } from './channelPeople';
import { channels } from './channels';
import { chatMessages } from './chatMessages';
import { chatPrivacy } from './chatPrivacy';
import { chats } from './chats';
import { comments } from './comments';
import { events } from './events';
import { feedControls } from './feedControls';
import { feeds } from './feeds';
import { friends } from './friends';
import { gifs } from './gifs';
import { groupTables } from './groups';
import { leaderboard } from './leaderboard';
import { links } from './links';
import { me } from './me';
import { messageTables } from './messages';
import { peopleTables } from './people';
import { play } from './play';
import { posts } from './posts';
import { postShares } from './postShares';
import { profiles } from './profiles';
import { settings } from './settings';
import { sitePages } from './sitePages';
import { suggestions } from './suggestions';
import { telemetry } from './telemetry';
import { uploads } from './uploads';

/** A family owns the paths and the tables of one subject. */
export type Family = (services: Services) => void;

/** In this order: tables after those that they refer to, fixed paths before those with a name in their place. */
export const families: Family[] = [
  ({ db }) => peopleTables(db),
  ({ db }) => messageTables(db),
  ({ db }) => groupTables(db),
  settings,
  sitePages,
  play,
  links,
  chats,
  chatMessages,
  chatPrivacy,
  postShares,
  posts,
  comments,
  feeds,
  feedControls,
  friends,
  leaderboard,
  profiles,
  suggestions,
  me,
  channelInvites,
  channels,
  channelPeople,
  channelChat,
  appearance,
  events,
  buzz,
  uploads,
  gifs,
  telemetry,
];
