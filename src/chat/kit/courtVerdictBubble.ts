/*
 * Keeps a slot for one component that is plugged in from elsewhere, so the chat need not import
 * it; until then the getter gives null, and `messageParts` keeps the text of such a message.
 */
import type { ComponentType } from 'react';
import type { MessageMeta } from '@/core/records/message';

export interface CourtVerdictBubbleProps {
  meta: NonNullable<MessageMeta['court']>;
}

let bubble: ComponentType<CourtVerdictBubbleProps> | null = null;

/** Roast Court brings the card of its verdicts. */
export const plugCourtVerdictBubble = (plugged: ComponentType<CourtVerdictBubbleProps>): void => void (bubble = plugged);
export const courtVerdictBubble = (): typeof bubble => bubble;
