import type { LinkPressHandlers } from './linkTap';

/** The handlers of a piece of text that can be pressed. */
export const inlinePress = (handlers: LinkPressHandlers): object => handlers;
