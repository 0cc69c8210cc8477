/*
 * Offers the invite as a link and as a card for the user's feed or another group. The destinations
 * come from the cached groups and communities, and each button starts one of the shared actions.
 * The name of the running action tells which button shows that it is busy, while the rest are
 * merely disabled. The note goes along with the cards but not with the link.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import { useChannels } from '@/core/chat/useChannels';
import { defaultCommunityId } from '@/core/posts/defaultCommunity';
import { Api } from '@/core/rest/Api';
import { Leading } from '@/settings/Leading';
import { PillAction } from '@/settings/PillAction';
import { Button3D } from '@/ui/Button3D';
import { KeyboardScreen } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, postType, radius, typo } from '@/ui/tokens';
import { ChannelIcon } from '../ChannelIcon';
import { isVoiceChannel } from '../channelRules';
import { Field } from '../Field';
import { NoteInput } from './NoteInput';
import type { PeopleActions } from './usePeopleActions';

interface ShareGroupProps {
  channelId: string;
  /**
   * Only chooses the sentence on the card. The share itself uses the value that the server returns
   * with the link.
   */
  approvalRequired: boolean;
  actions: PeopleActions;
}

/** The invite as a link for anywhere, and as a card in the user's groups and on the feed. */
export function ShareGroup({ channelId, approvalRequired, actions }: ShareGroupProps) {
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  const { data: groups } = useChannels();
  const { data: communities } = useLoad('communities', Api.communities);
  const { running, note, setNote, shareLink, toChannel, toFeed } = actions;

  // Groups the user has joined, without the one being shared and without voice channels. Until the
  // groups are loaded there are simply no rows.
  const targets = groups?.channels.filter((c) => c.joined && c.id !== channelId && !isVoiceChannel(c)) ?? [];
  // Without a community to post to, the row for the feed is left out.
  const feed = defaultCommunityId(communities?.communities);
  // Locks every button here while anything runs, whichever tab started it.
  const busy = running !== null;

  // The busy marks compare against names such as "ch:<id>" and "feed:<id>", which are put together
  // again in usePeopleActions. If one side changes its format, the action still works but its
  // button no longer shows progress. Sharing and copying use the same name "link", so copying
  // makes the big share button show the progress.
  return (
    <KeyboardScreen style={styles.fill} contentContainerStyle={[styles.body, { paddingBottom: bottom + 24 }]}>
      <View style={styles.card}>
        <Text style={styles.title}>Invite link</Text>
        <Text style={styles.text}>
          {approvalRequired ? 'For any chat, any app. An admin approves who comes in with it.' : 'For any chat, any app. Whoever opens it can join.'}
        </Text>
        <Button3D label="SHARE LINK" loading={running === 'link'} disabled={busy} onPress={() => void shareLink()} />
        <Pressable role="button" disabled={busy} onPress={() => void shareLink(true)} style={styles.copy}>
          <Text style={styles.copyText}>Copy link</Text>
        </Pressable>
      </View>
      <Field label="SHARE IT ON QUIPZY">
        <NoteInput value={note} onChange={setNote} />
        {feed && (
          <Destination face={<Leading icon="edit" />} name="Your feed">
            <PillAction label="Post" a11y="Post the invite to your feed" busy={running === `feed:${feed}`} disabled={busy} onPress={() => void toFeed(feed)} />
          </Destination>
        )}
        {targets.map((c) => (
          <Destination key={c.id} face={<ChannelIcon c={c} size={42} />} name={`#${c.name}`}>
            <PillAction
              label="Share"
              a11y={`Share the invite in #${c.name}`}
              busy={running === `ch:${c.id}`}
              disabled={busy}
              onPress={() => void toChannel(c.id, c.name)}
            />
          </Destination>
        ))}
      </Field>
    </KeyboardScreen>
  );
}

/**
 * One place to share to, with its button passed in as the child. The fixed width of the face lines
 * up the names whether an icon or a group's picture stands before them.
 */
function Destination({ face, name, children }: { face: ReactNode; name: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={styles.face}>{face}</View>
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  fill: { flex: 1 },
  body: { gap: 20, paddingHorizontal: 16, paddingTop: 8 },
  card: { gap: 8, padding: 16, borderRadius: radius.lg, backgroundColor: c.surface },
  title: { ...typo.title3, color: c.text },
  text: { ...postType.body, fontSize: 15, lineHeight: 21, marginBottom: 6, color: c.textMuted },
  copy: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center' },
  copyText: { fontFamily: F.bold, fontSize: 15, color: c.link },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12 },
  face: { width: 42, alignItems: 'center' },
  name: { ...postType.name, flex: 1, minWidth: 0, color: c.text },
}));
