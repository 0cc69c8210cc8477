/*
 * Builds the group's menu from the user's role and the group's state, and carries out what is
 * picked. Some entries lead to other screens; the rest call the server through attempt, which
 * turns a failure into a toast and a boolean, so that each caller goes on only after success.
 * Privacy is read through privacyOf each time it is needed, because the group passed in may be
 * older than the store. Leaving and archiving also check that the user is still on the same screen
 * before going back.
 */
import { PrivacyApi, type PrivacyChange } from '@/chat/PrivacyApi';
import { type ChatPrivacy, privacyKey, PROTECT_COPY_CHANNEL, toChatPrivacy, useChatPrivacyStore } from '@/core/chat/chatPrivacy';
import { CHANNEL_DISAPPEAR_MODES, DISAPPEAR_LABEL } from '@/core/chat/disappearing';
import { failureText } from '@/core/failureText';
import { sameScreen } from '@/nav/sameScreen';
import { goBack } from '@/ui/goBack';
import { haptic } from '@/ui/touch/haptic';
import { sheet, type SheetOption } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { can, type ChannelInfo, staff } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { isVoiceChannel } from '../channelRules';
import { openManage, openPeople } from '../channelScreens';
import { openGroup } from '../groups/openGroup';
import { shareInvite } from '../invite/shareInvite';

/** As it is now: somebody else may have changed it since the group was loaded. */
const privacyOf = (channel: ChannelInfo): ChatPrivacy =>
  useChatPrivacyStore.getState().byKey[privacyKey('channel', channel.id)] ?? toChatPrivacy(channel);

/** What the user can do with the group. */
export function openChannelMenu(channel: ChannelInfo): void {
  const { id, name, joined, my_role: role, visibility, archived, request_count: requests } = channel;
  // An archived group loses inviting and editing, whatever the role.
  const invites = joined && !archived && can('invite', role, null, channel);
  const edits = !archived && can('edit', role);
  const { disappear, screenshotProtect } = privacyOf(channel);
  const disappearing = `Disappearing messages · ${DISAPPEAR_LABEL[disappear]}`;

  // Entries that don't apply become false and are filtered out before the sheet opens, so the
  // order here is the order on screen. The two entries for disappearing messages exclude each
  // other: with edits the mode can be picked, while other members are led to the info page. The
  // owner of an archived group gets the second kind.
  const options: (SheetOption | false)[] = [
    joined && isVoiceChannel(channel) && { label: 'Join the voice room', icon: 'mic', onPress: () => openGroup(channel) },
    invites && { label: 'Invite people', icon: 'add', onPress: () => openPeople(id) },
    invites && { label: 'Share invite link', icon: 'share', onPress: () => shareLink(channel) },
    { label: staff(role) ? 'Edit group' : 'Group info', icon: staff(role) ? 'settings' : 'eye', onPress: () => openManage(id, 'info') },
    edits && { label: disappearing, icon: 'clock', onPress: () => chooseDisappearing(channel) },
    edits && {
      label: `Screenshot protection · ${screenshotProtect ? 'On' : 'Off'}`,
      icon: 'shield',
      onPress: () => toggleProtection(channel),
    },
    joined && !edits && { label: disappearing, icon: 'clock', onPress: () => openManage(id, 'info') },
    joined && { label: 'Members', icon: 'user', onPress: () => openManage(id, 'members') },
    staff(role) && {
      label: requests > 0 ? `Join requests (${requests})` : 'Join requests',
      icon: 'bell',
      onPress: () => openManage(id, 'requests'),
    },
    staff(role) && { label: 'Invite links', icon: 'link', onPress: () => openManage(id, 'links') },
    joined && { label: 'Leave group', icon: 'log-out', destructive: true, onPress: () => leave(channel) },
    !archived && can('archive', role) && { label: 'Archive group', icon: 'trash', destructive: true, onPress: () => archive(channel) },
  ];
  sheet.actions({
    title: `#${name}`,
    message: visibility === 'private' ? 'Private group' : undefined,
    options: options.filter((option) => option !== false),
  });
}

/** Says what went wrong. Whether it went well. */
async function attempt(action: () => Promise<unknown>, fallback: string): Promise<boolean> {
  // Nothing is thrown onwards, so callers must look at the result to know whether to continue.
  try {
    await action();
    return true;
  } catch (error) {
    toast.err(failureText(error, fallback));
    return false;
  }
}

const shareLink = ({ id, name }: ChannelInfo) =>
  attempt(async () => shareInvite(name, (await ChannelsApi.shareLink(id)).url), 'Could not get a link');

async function savePrivacy({ id }: ChannelInfo, change: PrivacyChange, done: string, emoji: string): Promise<void> {
  if (await attempt(() => PrivacyApi.setChannel(id, change), 'Could not save')) {
    haptic.success();
    toast.ok(done, emoji);
  } else haptic.error();
}

function chooseDisappearing(channel: ChannelInfo): void {
  // Read afresh, since the mode may have changed while the menu was open.
  const current = privacyOf(channel).disappear;
  sheet.actions({
    title: 'Disappearing messages',
    message: `New messages in #${channel.name} disappear for everyone after the time you pick. Only affects new messages.`,
    options: CHANNEL_DISAPPEAR_MODES.map((mode) => {
      const label = DISAPPEAR_LABEL[mode];
      const done = mode === 'off' ? 'Disappearing messages off' : `Messages now disappear after ${label.toLowerCase()}`;
      return {
        label: mode === current ? `✓  ${label}` : label,
        icon: mode === 'off' ? 'close' : 'clock',
        // Picking the mode that is already on saves nothing and shows no toast.
        onPress: () => mode !== current && savePrivacy(channel, { disappear: mode }, done, '⏱'),
      };
    }),
  });
}

async function toggleProtection(channel: ChannelInfo): Promise<void> {
  // The new value is the opposite of the current one, read at the time of the press.
  const on = !privacyOf(channel).screenshotProtect;
  const question = { title: 'Turn on screenshot protection?', message: PROTECT_COPY_CHANNEL, confirmLabel: 'Turn on' };
  // Turning protection on asks first; turning it off saves straight away.
  if (on && !(await sheet.confirm(question))) return;
  await savePrivacy(channel, { screenshotProtect: on }, `Screenshot protection ${on ? 'on' : 'off'}`, '🛡️');
}

async function leave({ id, name, my_role }: ChannelInfo): Promise<void> {
  // Taken before the question and the request, both of which leave time to go elsewhere. Taken
  // later, it would compare the wrong screen.
  const stillHere = sameScreen();
  const message =
    my_role === 'owner' ? 'You are the admin. The longest-standing co-admin (or oldest member) takes over.' : undefined;
  if (!(await sheet.confirm({ title: `Leave #${name}?`, message, confirmLabel: 'Leave', destructive: true }))) return;
  // On failure the toast has been shown already, and the user stays in the chat.
  if (!(await attempt(() => ChannelsApi.leave(id), 'Could not leave'))) return;
  haptic.tap();
  // Whoever has moved on in the meantime isn't pulled back from the new screen.
  if (stillHere()) goBack('/groups');
}

async function archive({ id, name }: ChannelInfo): Promise<void> {
  // As in leave, noted before anything is awaited.
  const stillHere = sameScreen();
  const message = 'It disappears from the list and nobody can join. Restore it from Group info.';
  if (!(await sheet.confirm({ title: `Archive #${name}?`, message, confirmLabel: 'Archive', destructive: true }))) return;
  if (!(await attempt(() => ChannelsApi.archive(id), 'Could not archive'))) return;
  toast.ok('Group archived', '🗄️');
  // The toast above appears wherever the user is by now; going back depends on the chat still
  // being in front.
  if (stillHere()) goBack('/groups');
}
