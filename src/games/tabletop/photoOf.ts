import { mascotDpFor } from '@/art/avatars/avatarSeeds';
import { avatarFor } from '@/core/rest/Api';
import type { TabletopPlayer } from '@/games/rooms/tabletopView';

/** People without a picture keep the one that the app draws for their name; bots have their mascot. */
export const photoOf = ({ avatar, bot, name }: Pick<TabletopPlayer, 'avatar' | 'bot' | 'name'>): string | null =>
  bot ? null : (avatar ?? avatarFor(mascotDpFor(name).seed));
