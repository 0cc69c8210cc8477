/*
 * Builds the route to a page's linked channel, on the voice or the channel screen.
 */
import { isVoiceChannel } from '@/channels/channelRules';
import type { BuzzEntityPage } from '../buzzEntityPage';

type LinkedChannel = NonNullable<BuzzEntityPage['entity']['linked_channel']>;

/**
 * Encoding keeps the id within one path segment: a/b becomes a%2Fb.
 */
export const channelPath = (channel: LinkedChannel): string => `/${isVoiceChannel(channel) ? 'voice' : 'channel'}/${encodeURIComponent(channel.id)}`;
