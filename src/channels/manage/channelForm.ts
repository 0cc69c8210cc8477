/*
 * Translates between a channel record and the fields of its edit form. toForm fills the fields;
 * formChanges compares them with the channel again and returns only what differs, so an untouched
 * form gives an empty object.
 */
import type { ChannelSettings } from '../channelInput';
import type { ChannelInfo } from '../channelRecords';

/** What an admin can change about a group, as it stands in the fields. */
export interface ChannelForm {
  name: string;
  description: string;
  icon: string;
  isPrivate: boolean;
  approvalRequired: boolean;
  /**
   * Text, as typed; formChanges turns it into a number.
   */
  memberCap: string;
}

const PLAIN_ICON = '💬';

export const toForm = (channel: ChannelInfo): ChannelForm => ({
  name: channel.name,
  description: channel.description ?? '',
  icon: channel.icon ?? PLAIN_ICON,
  isPrivate: channel.visibility === 'private',
  approvalRequired: channel.approval_required,
  memberCap: String(channel.member_cap),
});

/** Only what differs from the group as the server knows it. */
export function formChanges(form: ChannelForm, channel: ChannelInfo): Partial<ChannelSettings> {
  const { name, icon, isPrivate, approvalRequired } = form;
  const changes: Partial<ChannelSettings> = {};
  // Blank text becomes null, the same as having no description. Clearing one thus sends null,
  // while spaces typed where there was none send nothing.
  const description = form.description.trim() || null;
  const visibility = isPrivate ? 'private' : 'public';
  // "050" is 50 and so no change to a cap of 50. An empty field counts as 0 and is sent as such.
  const memberCap = Number(form.memberCap);
  // Trimmed for the comparison only: " Chai Club " is no change to "Chai Club", but "Chai Adda "
  // is sent with its space.
  if (name.trim() !== channel.name) changes.name = name;
  if (description !== channel.description) changes.description = description;
  // Uses the same fallback as toForm, or a channel without an icon would seem changed from the
  // start.
  if (icon !== (channel.icon ?? PLAIN_ICON)) changes.icon = icon;
  if (visibility !== channel.visibility) changes.visibility = visibility;
  if (approvalRequired !== channel.approval_required) changes.approvalRequired = approvalRequired;
  if (memberCap !== channel.member_cap) changes.memberCap = memberCap;
  return changes;
}
