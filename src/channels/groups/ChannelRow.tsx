/*
 * Draws one group as a pressable row whose press either opens the group or asks to join it. The
 * channel record is combined with the unread store, the chat privacy settings and the outbox into
 * a few derived values, and these feed both the visible parts and the single spoken label of the
 * row. A group the user isn't in ends in a mark with the label that the press handler also checks,
 * so what the row says and what it does stay in step.
 */
import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useChatPrivacy } from '@/core/chat/chatPrivacy';
import { DISAPPEAR_SHORT } from '@/core/chat/disappearing';
import type { Channel } from '@/core/records/channel';
import { prepareChannel } from '@/nav/prepare';
import { dense } from '@/ui/fitText';
import { badgeText } from '@/ui/format';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, postType, radius, typo } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import { ChannelIcon } from '../ChannelIcon';
import { CHANNEL_TYPE } from '../channelLook';
import { type JoinLabel, joinLabel } from '../channelRecords';
import { isChannelStaff, isVoiceChannel } from '../channelRules';
import { channelOutbox } from '../chat/channelOutbox';
import { useChannelUnread } from '../channelUnread';
import { channelPreview, memberWords, spokenChannel } from '../channelWords';

/**
 * `unread` has an effect just where `c.unread_count` is null; with a known count the row ignores
 * it.
 */
interface ChannelRowProps {
  c: Channel;
  /** New messages, for a group whose count the server doesn't know. */
  unread: boolean;
  /** Something happens there right now. */
  live?: boolean;
  /** The own username. */
  me: string | null;
  onOpen: (c: Channel) => void;
  /**
   * May return a promise: the row stays disabled and its mark shows "…" until that settles.
   */
  onJoin: (c: Channel) => unknown;
}

const ICON = 60;

/** The row's own count until the store knows better. */
function useUnreadCount({ id, unread_count }: Channel): number {
  // Null means the store has not been filled yet. Once it has, an id missing from `byId` counts as
  // 0, not as unknown.
  const known = useChannelUnread(({ at, byId }) => (at ? (byId[id] ?? 0) : null));
  // A null in the record wins over the store, so the row shows no number the server didn't give.
  // With a record of 4, an unfilled store gives 4, and a filled one holding 2 for this id gives 2.
  return unread_count === null ? 0 : (known ?? unread_count);
}

/** A group in a list: opens when the user is in it, else joins it. */
export const ChannelRow = memo(function ChannelRow({ c, unread, live = false, me, onOpen, onJoin }: ChannelRowProps) {
  const styles = useStyles();
  const [joining, setJoining] = useState(false);
  // Hooks can't be skipped, so a group without a last message passes an empty string, and the age
  // is left out when the result is empty.
  const age = useTimeAgo(c.last_at ?? '');
  const count = useUnreadCount(c);
  // The stored settings replace the record's as a pair; the two sources are never mixed field by
  // field.
  const privacy = useChatPrivacy('channel', c.id) ?? { disappear: c.disappear, screenshotProtect: c.screenshot_protect };
  // Hot drives the highlight. If `unread_count` is null and `unread` is true, count is 0 but hot
  // is true, so the row shows a plain dot where a number would otherwise stand.
  const hot = count > 0 || (c.unread_count === null && unread);
  // A null count can't prove that nothing is unread, so such a group never gets the NEW tag.
  // Unread messages also suppress it, since the badge already calls for attention.
  const isNew = c.joined && c.unread_count !== null && !c.opened && count === 0;
  const voice = isVoiceChannel(c);
  const label = joinLabel(c);
  const stuck = channelOutbox.useStuck(c.id);
  // An unsent message of the user's own takes the place of the last message, without a sender
  // before it.
  const preview = stuck
    ? { sender: null, text: 'Not sent yet' }
    : channelPreview(c, me, `${CHANNEL_TYPE[c.type].label} · ${c.community_name}`);

  // Members open the group whatever the label says. For others REQUESTED, FULL and INVITE ONLY
  // make the press do nothing, while JOIN and REQUEST start the join.
  const press = () => {
    if (c.joined) return onOpen(c);
    if (label !== 'JOIN' && label !== 'REQUEST') return;
    setJoining(true);
    // `onJoin` may return a plain value, hence the wrapping. `finally` frees the row after a
    // failure too; otherwise it would stay disabled and could not be tried again.
    void Promise.resolve(onJoin(c)).finally(() => setJoining(false));
  };

  // Open requests concern those who can answer them, so others get 0 and thereby no tag.
  const requests = isChannelStaff(c.my_role) ? c.request_count : 0;
  // Each entry must end up as a string or exactly `false`, because the filter drops nothing else;
  // that is why `archived` is compared with true. The texts also serve as React keys below, so two
  // tags of one row must not read the same. One request gives "🙋 1 request", three give "🙋 3
  // requests".
  const tags = [
    c.archived === true && '🗄️ Archived',
    isNew && 'NEW',
    requests > 0 && `🙋 ${requests} request${requests === 1 ? '' : 's'}`,
    voice && (c.type === 'audio' ? 'Voice' : 'Video'),
    c.visibility === 'private' && '🔒 Private',
    privacy.disappear !== 'off' && `⏱ ${DISAPPEAR_SHORT[privacy.disappear]}`,
    privacy.screenshotProtect && '🛡 Protected',
  ].filter((tag) => tag !== false);

  // Preparing starts when the finger goes down, so it has a head start on the press itself. The
  // badge needs a count above 0, and the dot stands in when the row is hot without one. Members
  // see the member count in words; others see it against the cap with the community, such as
  // "5/200 · Pune".
  return (
    <PressScale
      role="button"
      aria-label={spokenChannel(c, { count, hot, isNew, live, privacy, preview })}
      accessibilityHint={c.joined ? 'Opens the chat' : undefined}
      disabled={joining}
      scaleTo={0.98}
      onPressIn={() => prepareChannel(c.id, !c.joined || voice)}
      onPress={press}
      style={[styles.row, hot && styles.hot]}
    >
      <View {...HIDDEN_ART}>
        <ChannelIcon c={c} size={ICON} />
        {voice && <Text style={styles.voice}>{c.type === 'audio' ? '🎙️' : '📹'}</Text>}
        {live && <View style={styles.live} />}
      </View>

      <View {...HIDDEN_ART} style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={2} style={[styles.name, hot && styles.nameHot]}>
            #{c.name}
          </Text>
          {age !== '' && (
            <Text {...dense} style={[styles.age, hot && styles.ageHot]}>
              {age}
            </Text>
          )}
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.preview, hot && styles.previewHot]}>
            {preview.sender && <Text style={styles.sender}>{preview.sender}: </Text>}
            {preview.text}
          </Text>
          {count > 0 ? (
            <View style={styles.badge}>
              <Text {...dense} style={styles.count}>
                {badgeText(count)}
              </Text>
            </View>
          ) : (
            hot && <View style={styles.dot} />
          )}
        </View>
        <View style={styles.tags}>
          {tags.map((tag) => (
            <Text key={tag} {...dense} style={[styles.tag, tag === 'NEW' && styles.tagNew]}>
              {tag}
            </Text>
          ))}
          <Text {...dense} numberOfLines={1} style={styles.members}>
            {c.joined ? memberWords(c.member_count) : `${c.member_count}/${c.member_cap} · ${c.community_name}`}
          </Text>
        </View>
      </View>

      {!c.joined && <JoinMark label={label} joining={joining} />}
    </PressScale>
  );
});

/** Says what a press on the row does. */
function JoinMark({ label, joining }: { label: JoinLabel; joining: boolean }) {
  // JOIN and REQUEST get a look of their own, and any other label is muted. The look is also used
  // to build a style name, so "join" needs both `join` and `joinLabel` in the styles.
  const styles = useStyles();
  const look = label === 'JOIN' ? 'join' : label === 'REQUEST' ? 'request' : 'muted';
  return (
    <View {...HIDDEN_ART} style={[styles.button, styles[look]]}>
      <Text {...dense} numberOfLines={2} style={[styles.buttonLabel, styles[`${look}Label`]]}>
        {joining ? '…' : label}
      </Text>
    </View>
  );
}

/**
 * The row has a transparent border from the start, so turning hot changes colours without moving
 * the content. `join`, `request` and `muted` are looked up by name in JoinMark and have to keep
 * their `Label` partners. The badge is a circle of 22 for a short count and widens into a pill for
 * a longer one.
 */
const useStyles = makeStyles((c) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 12,
    marginVertical: 3,
    padding: 12,
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: radius.lg,
  },
  hot: { borderColor: c.border, backgroundColor: c.surface },
  voice: { position: 'absolute', right: -4, bottom: -4, fontSize: 18 },
  live: {
    position: 'absolute',
    top: 1,
    right: 1,
    width: 15,
    height: 15,
    borderRadius: 8,
    borderWidth: 2.5,
    borderColor: c.bg,
    backgroundColor: c.primary,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...postType.name, flex: 1, minWidth: 0, color: c.text },
  nameHot: { fontFamily: F.black },
  age: { ...postType.meta, alignSelf: 'flex-start', color: c.textMuted },
  ageHot: { fontFamily: F.heavy, color: c.success },
  preview: { flex: 1, fontFamily: F.medium, fontSize: 14.5, lineHeight: 20, color: c.textMuted },
  previewHot: { fontFamily: F.semi, color: c.text },
  sender: { fontFamily: F.bold },
  badge: {
    minWidth: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 11,
    backgroundColor: c.green,
  },
  count: { fontFamily: F.black, fontSize: 12, lineHeight: 16, color: c.white },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: c.green },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  tag: {
    fontFamily: F.bold,
    fontSize: 12,
    lineHeight: 16,
    paddingHorizontal: 7,
    paddingVertical: 1,
    borderRadius: radius.xs,
    overflow: 'hidden',
    color: c.onBlueSoft,
    backgroundColor: c.blueSoft,
  },
  tagNew: { color: c.onYellowSoft, backgroundColor: c.yellowSoft },
  members: { ...typo.caption, flexShrink: 1, fontSize: 12.5, lineHeight: 18, color: c.textMuted },
  button: { minHeight: 36, maxWidth: 106, justifyContent: 'center', paddingHorizontal: 10, borderRadius: radius.sm },
  buttonLabel: { fontFamily: F.heavy, fontSize: 13, textAlign: 'center' },
  join: { backgroundColor: c.primarySoft },
  joinLabel: { color: c.onPrimarySoft },
  request: { backgroundColor: c.text },
  requestLabel: { color: c.textInverse },
  muted: { backgroundColor: c.surface2 },
  mutedLabel: { color: c.textMuted },
}));
