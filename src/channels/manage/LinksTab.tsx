/*
 * Shows a group's invite links below a form that makes new ones. useTabList holds the list; create
 * and revoke go to the server first and then patch that list with add or drop, so a call that
 * fails leaves it as it was. A fresh link goes on to the share sheet at once, and the buttons in a
 * row copy, share or revoke its link. Trouble with creating or revoking ends in a toast, trouble
 * with copying or sharing is swallowed.
 */
import { Text, View } from 'react-native';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheetQueue';
import { makeStyles } from '@/ui/theme';
import { toast } from '@/ui/layers/toastStore';
import { F, typo } from '@/ui/tokens';
import type { ChannelInfo, InviteLink } from '../channelRecords';
import { ChannelsApi, type InviteLinkOptions } from '../ChannelsApi';
import { copyInvite, shareInvite } from '../invite/shareInvite';
import { aboutLink } from './aboutLink';
import { ManageList } from './ManageList';
import { NewLinkForm } from './NewLinkForm';
import { RoundAction } from './RoundAction';
import { useTabList } from './useTabList';

/**
 * Ends the copy and share promises. Nobody awaits them, so without it a rejection would go
 * unhandled.
 */
const ignore = () => {};

/** The links that let people into the group. */
export function LinksTab({ ch }: { ch: ChannelInfo }) {
  const styles = useStyles();
  const { items: links, add, drop } = useTabList(() => ChannelsApi.links(ch.id), 'Could not load links');
  // Whoever closes the share sheet has decided; the link stays in the list.
  const share = ({ url }: InviteLink) => void shareInvite(ch.name, url).catch(ignore);

  // Catches its own failures, so the form that awaits it sees it settle normally either way.
  const create = async (options: InviteLinkOptions) => {
    try {
      const link = await ChannelsApi.createLink(ch.id, options);
      haptic.success();
      add(link);
      // Not awaited: create can finish while the share sheet is still open, and a failed share
      // cannot land in the catch below and be reported as a failed creation.
      share(link);
    } catch (error) {
      toast.err(failureText(error, 'Could not create a link'));
    }
  };

  const revoke = async ({ id }: InviteLink) => {
    const sure = await sheet.confirm({
      title: 'Revoke this link?',
      message: 'Anyone who has it can no longer use it.',
      confirmLabel: 'Revoke',
      destructive: true,
    });
    if (!sure) return;
    try {
      await ChannelsApi.revokeLink(ch.id, id);
      // Dropped only once the server has agreed. If the call throws, the row stays and revoking
      // can be tried again.
      drop(id);
      toast.info('Link revoked');
    } catch (error) {
      toast.err(failureText(error, 'Could not revoke'));
    }
  };

  return (
    <ManageList
      data={links}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <View style={styles.words}>
            <Text style={styles.code}>{item.code}</Text>
            <Text numberOfLines={2} style={styles.about}>
              {aboutLink(item)}
            </Text>
          </View>
          <RoundAction icon="copy" a11y="Copy link" onPress={() => void copyInvite(item.url).catch(ignore)} />
          <RoundAction icon="share" a11y="Share link" onPress={() => share(item)} />
          <RoundAction icon="trash" tone="red" a11y="Revoke link" onPress={() => void revoke(item)} />
        </View>
      )}
      ListHeaderComponent={<NewLinkForm onCreate={create} />}
      ListEmptyComponent={<Text style={styles.none}>No live links yet.</Text>}
    />
  );
}

const useStyles = makeStyles((c) => ({
  row: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 6 },
  words: { flex: 1, minWidth: 0 },
  code: { fontFamily: F.display, fontSize: 18, lineHeight: 24, letterSpacing: 0.8, color: c.text },
  about: { ...typo.caption, color: c.textMuted },
  none: { ...typo.caption, fontSize: 15, padding: 24, textAlign: 'center', color: c.textMuted },
}));
