import { Api } from '@/core/rest/Api';
import { createOutbox } from '../messages/createOutbox';

/** Direct messages on their way, by peer. */
export const dmOutbox = createOutbox('qz.unsent.dm', Api.sendDm);
