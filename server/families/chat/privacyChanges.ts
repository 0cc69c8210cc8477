import {
  type DisappearMode,
  disappearSystemText,
  protectSystemText,
  SCREENSHOT_NOTICE_EVERY_S,
  screenshotSystemText,
} from '@/core/chat/disappearing';
import { type Database, sql } from '../../database';
import type { Input } from '../../input';
import { badInput } from '../../refusal';
import { personById } from '../people/people';
import { privacyOf } from './messages';

/** Writes a line in the chat about what somebody did to it. */
type Note = (event: string, content: string) => unknown;

/** Changes what the input names, in a chat of two or of a group. */
export function changePrivacy(db: Database, chat: string, me: string, input: Input, modes: readonly DisappearMode[], note: Note) {
  if (!input.has('disappear') && !input.has('screenshotProtect')) throw badInput('Nothing to change.');
  const old = privacyOf(db, chat);
  const disappear = input.has('disappear') ? input.oneOf('disappear', modes) : old.disappear;
  const screenshotProtect = input.has('screenshotProtect') ? input.flag('screenshotProtect') : old.screenshotProtect;
  db.run(sql`insert or replace into chat_privacy values (${chat}, ${disappear}, ${screenshotProtect})`);
  const { username } = personById(db, me)!;
  if (disappear !== old.disappear) note('disappearing', disappearSystemText(username, disappear));
  if (screenshotProtect !== old.screenshotProtect) note('screenshot_protect', protectSystemText(username, screenshotProtect));
  return { disappear, screenshotProtect };
}

/** Whether the chat was told: only a protected one is, and not of each of many. */
export function tellScreenshot(db: Database, chat: string, me: string, note: Note): boolean {
  const lately = new Date(Date.now() - SCREENSHOT_NOTICE_EVERY_S * 1000).toISOString();
  const told = db.get(sql`select 1 from messages where chat = ${chat} and sender = ${me} and created_at > ${lately}
    and json_extract(media_meta, '$.system.event') = 'screenshot'`);
  if (told || !privacyOf(db, chat).screenshotProtect) return false;
  note('screenshot', screenshotSystemText(personById(db, me)!.username));
  return true;
}
