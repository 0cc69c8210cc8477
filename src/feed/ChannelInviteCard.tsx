/*
 * Shows an invitation to a group as a card that opens the invite screen when pressed. The card's
 * data decides the icon, the member line and the wording of the action, while mine and wide only
 * change its look. Joining doesn't happen here: the press just hands the code to that screen.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import type { InviteCard } from '@/core/chat/inviteCard';
import { route } from '@/core/rest/route';
import { pushOnce } from '@/nav/pushOnce';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';

/**
 * Fills the code into the path of a screen in the app, using the same helper that builds the paths
 * of server calls.
 */
const inviteScreen = route`/channel-invite/${'code'}`;
/**
 * Used when a group has no icon of its own. A type that isn't listed, or an empty icon with an
 * unknown type, ends at the speech bubble.
 */
const TYPE_EMOJI = new Map([
  ['chat', '💬'],
  ['audio', '🎙️'],
  ['video', '📹'],
  ['meme', '🖼️'],
  ['game', '🎮'],
]);

interface ChannelInviteCardProps {
  card: InviteCard;
  /** The user's own message. */
  mine?: boolean;
  /** As wide as what it lies in. */
  wide?: boolean;
}

/** An invitation to a group, in a post or a chat. */
export const ChannelInviteCard = memo(function ChannelInviteCard({ card, mine = false, wide = false }: ChannelInviteCardProps) {
  // Either reason is enough for asking first: a private group says 'View & request' even when
  // approvalRequired is unset. The member line mentions approval only for approvalRequired, and a
  // private group shows a lock instead.
  const styles = useStyles();
  const { textMuted } = useColors();
  const { code, name, icon, type, visibility, approvalRequired, members } = card;
  const isPrivate = visibility === 'private';
  // The same words go into the button and the accessibility label, so what is read aloud matches
  // what is seen.
  const action = isPrivate || approvalRequired ? 'View & request' : 'View & join';
  // The whole card is the press target. The pill at the bottom is a plain view without a handler
  // of its own, so a tap on it counts as a tap on the card.
  return (
    <PressScale
      scaleTo={0.98}
      accessibilityLabel={`Group invite: ${name}. ${members} members. ${action}.`}
      onPress={() => pushOnce(inviteScreen(code) as Href)}
      style={[styles.card, wide ? styles.wide : styles.narrow, mine && styles.mine]}
    >
      <View style={styles.row}>
        <View style={styles.tile}>
          <Emoji e={icon || TYPE_EMOJI.get(type) || '💬'} size={24} />
        </View>
        <View style={styles.words}>
          <Text style={styles.kicker}>CHANNEL INVITE</Text>
          <Text numberOfLines={1} style={styles.title}>
            #{name}
          </Text>
          <View style={styles.meta}>
            {isPrivate && <Icon name="lock" size={12} color={textMuted} />}
            <Text style={styles.metaText}>
              {members} member{members === 1 ? '' : 's'}
              {approvalRequired && ' · approval needed'}
            </Text>
          </View>
        </View>
      </View>
      <View style={styles.pill}>
        <Text style={styles.action}>{action}</Text>
      </View>
    </PressScale>
  );
});

/**
 * The style for the user's own message comes last in the card's list and so overrides border and
 * background. Its border turns transparent rather than going away, which keeps the 1.5 points and
 * thus the card's size.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 12, padding: 12, borderRadius: radius.lg, borderWidth: 1.5, borderColor: c.border, backgroundColor: c.surface },
  wide: { alignSelf: 'stretch' },
  narrow: { width: 250 },
  mine: { borderColor: 'transparent', backgroundColor: c.blueSoft },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: {
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.yellowSoft,
  },
  words: { flex: 1, gap: 1 },
  kicker: { ...typo.overline, color: c.textMuted },
  title: { ...typo.headline, color: c.text },
  meta: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  metaText: { ...typo.caption, flexShrink: 1, color: c.textMuted },
  pill: { minHeight: 40, alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill, backgroundColor: c.primarySoft },
  action: { fontFamily: F.heavy, fontSize: 14, color: c.onPrimarySoft },
}));
