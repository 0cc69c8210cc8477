/*
 * Draws the summary of a group that somebody sees before joining: icon, name, visibility, type,
 * description, member count and a note on how joining works. It reads everything from the preview
 * it is given and holds no state, so a new preview from the invite screen is enough to update it.
 * The wording of the note comes from `inviteNote`, which keeps it in step with the button label
 * made in the same module.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F, postType, radius, typo } from '@/ui/tokens';
import { ChannelIcon } from '../ChannelIcon';
import { CHANNEL_TYPE } from '../channelLook';
import type { InvitePreview } from '../channelRecords';
import { inviteNote } from './inviteWords';

/** The group that an invite leads to. */
export function InviteCard({ invite }: { invite: InvitePreview }) {
  const styles = useStyles();
  const { onBlueSoft } = useColors();
  const { channel } = invite;
  // The type must have an entry in the table, since taking fields from a missing one would throw.
  const { emoji, label } = CHANNEL_TYPE[channel.type];
  // Null for members and for pending requests, and then the note is left out below.
  const note = inviteNote(invite);
  return (
    <View style={styles.card}>
      <ChannelIcon c={channel} size={104} />
      <Text role="heading" numberOfLines={2} style={styles.name}>
        #{channel.name}
      </Text>
      <View style={styles.tags}>
        <View style={styles.tag}>
          {channel.visibility === 'private' && <Icon name="lock" size={14} color={onBlueSoft} />}
          <Text {...dense} style={styles.tagText}>
            {channel.visibility === 'private' ? 'Private' : '🌍 Public'}
          </Text>
        </View>
        <View style={styles.tag}>
          <Text {...dense} style={styles.tagText}>
            {emoji} {label}
          </Text>
        </View>
      </View>
      {channel.description && <Text style={styles.about}>{channel.description}</Text>}
      <Text style={styles.members}>
        {channel.member_count}/{channel.member_cap} members
        {channel.owner_username && ` · admin @${channel.owner_username}`}
      </Text>
      {note && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { alignItems: 'center', gap: 10, padding: 24, borderRadius: radius.xl, backgroundColor: c.surface },
  name: { marginTop: 6, fontFamily: F.display, fontSize: 26, lineHeight: 32, textAlign: 'center', color: c.text },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 10, paddingVertical: 5, borderRadius: radius.pill, backgroundColor: c.blueSoft },
  tagText: { ...typo.captionStrong, color: c.onBlueSoft },
  about: { ...postType.body, textAlign: 'center', color: c.textBody },
  members: { ...typo.caption, textAlign: 'center', color: c.textMuted },
  note: { ...typo.captionStrong, textAlign: 'center', color: c.text },
}));
