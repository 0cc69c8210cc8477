import type { BuzzEntityPage } from '../buzzEntityPage';

type LinkedChannel = NonNullable<BuzzEntityPage['entity']['linked_channel']>;

export const isVoice = ({ type }: LinkedChannel): boolean => type === 'audio' || type === 'video';

export const channelPath = (channel: LinkedChannel): string => `/${isVoice(channel) ? 'voice' : 'channel'}/${encodeURIComponent(channel.id)}`;
