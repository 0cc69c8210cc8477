/*
 * Draws one group update as a row: an emoji or the group's icon, the sentence and its age. The
 * notice alone decides how the row looks and whether it leads anywhere. Without a target it is
 * disabled and isn't announced as a link. An unread notice gets a background, bold text and a dot.
 */
import type { Href } from 'expo-router';
import { Pressable, Text, View } from 'react-native';
import { pushOnce } from '@/nav/pushOnce';
import { timeAgo } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F, postType, radius } from '@/ui/tokens';
import { type ChannelNotice, type ChannelNoticeKind, noticeTarget, noticeText } from '../channelNotices';

/**
 * Keyed by the full set of kinds, so a new kind doesn't compile until it has an emoji here.
 */
const EMOJI: Record<ChannelNoticeKind, string> = {
  approved: '🎉',
  declined: '🙅',
  added: '➕',
  invited: '📨',
  removed: '👋',
  blocked: '🚫',
  promoted: '🛡️',
  demoted: '🛡️',
  owner: '👑',
  request: '🙋',
};

/**
 * The group's own icon is used just for invitations and additions, and the kind's emoji stands in
 * when there is none. A removal shows the wave even if the notice carries an icon.
 */
const iconOf = ({ kind, channel_icon }: ChannelNotice) =>
  (kind === 'invited' || kind === 'added' ? channel_icon : null) ?? EMOJI[kind];

export function NoticeRow({ notice }: { notice: ChannelNotice }) {
  const styles = useStyles();
  const target = noticeTarget(notice);
  const isNew = !notice.read;
  return (
    <Pressable
      role={target ? 'link' : undefined}
      accessible
      aria-label={noticeText(notice)}
      disabled={!target}
      onPress={() => {
        haptic.tap();
        // The cast holds because a row without a target is disabled and its press handler doesn't
        // run.
        pushOnce(target as Href);
      }}
      style={({ pressed }) => [styles.row, isNew && styles.new, pressed && styles.pressed]}
    >
      <Text allowFontScaling={false} style={styles.icon}>
        {iconOf(notice)}
      </Text>
      <View style={styles.words}>
        <Text style={[styles.text, isNew && styles.strong]}>{noticeText(notice)}</Text>
        <Text style={styles.age}>{timeAgo(notice.created_at)}</Text>
      </View>
      {isNew && <View style={styles.dot} />}
    </Pressable>
  );
}

/**
 * The pressed style comes after the one for new rows in the style array, so its background wins
 * while a finger is down.
 */
const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: radius.md,
  },
  new: { backgroundColor: c.surface },
  pressed: { backgroundColor: c.pressed },
  icon: { width: 32, fontSize: 24, textAlign: 'center' },
  words: { flex: 1, minWidth: 0, gap: 2 },
  text: { ...postType.body, fontSize: 15, lineHeight: 20, color: c.text },
  strong: { fontFamily: F.bold },
  age: { ...postType.meta, color: c.textMuted },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: c.accent },
}));
