/*
 * Checks the button label and the note together, since both are read side by side on the invite
 * screen. Raw records pass through `toInvitePreview`, so its defaults for absent fields are part
 * of the test.
 */
import { type InvitePreview, toInvitePreview } from '../channelRecords';
import { inviteAction, inviteNote } from './inviteWords';

/**
 * Makes approval matter: the same skipApproval gives a different note without it.
 */
const ASKS = { channel: { approval_required: true } };

test.each<[invite: object, action: string, note: string | null]>([
  [{ state: 'member', full: true }, 'OPEN CHANNEL', null],
  [{ state: 'pending', full: true }, 'REQUEST SENT', null],
  [{ state: 'can_join', full: true }, 'CHANNEL IS FULL', 'Anyone with this link can join.'],
  [{ state: 'can_request', ...ASKS }, 'REQUEST TO JOIN', 'An admin approves new members. You will get a notice when they decide.'],
  [{ state: 'can_join', skipApproval: true, ...ASKS }, 'JOIN CHANNEL', 'This link lets you skip approval.'],
  [{ state: 'can_join', skipApproval: true }, 'JOIN CHANNEL', 'Anyone with this link can join.'],
])('%j offers "%s"', (raw, action, note) => {
  const invite: InvitePreview = toInvitePreview(raw);
  expect([inviteAction(invite), inviteNote(invite)]).toEqual([action, note]);
});
