/*
 * Joins the settings that are on into one phrase; those that are off leave false in the list and
 * are filtered out, so null or nothing switched on gives an empty string.
 */
import type { ChatPrivacy } from '@/core/chat/chatPrivacy';
import { DISAPPEAR_LABEL } from '@/core/chat/disappearing';

/** What is on, for a screen reader. */
export function privacyWords(privacy: ChatPrivacy | null): string {
  if (!privacy) return '';
  const { disappear, screenshotProtect } = privacy;
  const on = [
    disappear !== 'off' && `Disappearing messages ${DISAPPEAR_LABEL[disappear]}`,
    screenshotProtect && 'screenshot protection on',
  ];
  return on.filter(Boolean).join(', ');
}
