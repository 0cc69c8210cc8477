/*
 * Translates between the app and the two sites' own message formats. A caller picks the side with
 * siteTalk, sends hello until an answer comes, and passes incoming data to read, which reduces it
 * to a PlayerMessage, a time, both or neither. The end of a video becomes a pause at 0 on both
 * sides.
 */
import { isObject } from '@/core/records/readers';
import type { EmbedVideo } from './embedLinks';
import { type PlayerMessage, messageFields } from './playerMessages';

/** How a browser talks to the player itself, where no script of ours runs in its page. */
interface SiteTalk {
  /** Said until the player answers. */
  hello: readonly object[];
  pause: object;
  read: (data: unknown) => { message?: PlayerMessage; time?: number };
}

const YOUTUBE: SiteTalk = {
  hello: [{ event: 'listening' }],
  pause: { event: 'command', func: 'pauseVideo', args: [] },
  read(data) {
    const { event, info } = messageFields(data);
    if (event === 'onReady' || event === 'initialDelivery') return { message: { e: 'ready' } };
    if (event === 'onError') return { message: { e: 'error', code: info } };
    // Other events yield an empty answer, not an error.
    if (event !== 'infoDelivery' || !isObject(info)) return {};
    const time = typeof info.currentTime === 'number' ? info.currentTime : undefined;
    // A delivery without a state, or with one such as 3, finds no entry, so it passes on its time
    // alone.
    const message = ({ 0: { e: 'pause', t: 0 }, 1: { e: 'play' }, 2: { e: 'pause', t: time } } as const)[Number(info.playerState)];
    return { message, time };
  },
};

/**
 * Vimeo's player reports an event only to those who have subscribed to it by name.
 */
const listenTo = (value: string) => ({ method: 'addEventListener', value });

const VIMEO: SiteTalk = {
  hello: ['play', 'pause', 'ended', 'timeupdate'].map(listenTo),
  pause: { method: 'pause' },
  read(input) {
    const { event, data } = messageFields(input);
    const time = isObject(data) && typeof data.seconds === 'number' ? data.seconds : undefined;
    if (event === 'play') return { message: { e: 'play' }, time };
    if (event === 'pause') return { message: { e: 'pause', t: time }, time };
    if (event === 'ended') return { message: { e: 'pause', t: 0 }, time: 0 };
    // A timeupdate ends here, giving a time without a message.
    return { message: event === 'ready' ? { e: 'ready' } : undefined, time };
  },
};

export const siteTalk = ({ kind }: EmbedVideo): SiteTalk => (kind === 'youtube' ? YOUTUBE : VIMEO);
