import { createOutbox } from '@/chat/messages/createOutbox';
import { Api } from '@/core/rest/Api';

/** Messages to groups on their way, by group. */
export const channelOutbox = createOutbox('qz.unsent.groups', Api.send);
