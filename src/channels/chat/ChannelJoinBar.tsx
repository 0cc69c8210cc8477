/*
 * Shows a non-member one line about getting into the group and, where there is something to do,
 * one button. The label that joinLabel gives the group picks both through offerOf, and the
 * button's word in turn decides whether a press cancels a request or joins. Either path waits for
 * the server and then reports the difference through onChange. The bar keeps no copy of the
 * membership, so its words change when the parent passes an updated group. BuzzPage separately
 * looks up a page for the group and adds a link to it below the words.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BuzzApi } from '@/buzz/BuzzApi';
import { hasBuzzPages } from '@/buzz/buzzLinks';
import { Api } from '@/core/rest/Api';
import { failureText } from '@/core/failureText';
import { openBuzz } from '@/feed/richLinks';
import { celebrate } from '@/motion/Confetti';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { toast } from '@/ui/layers/toastStore';
import { useAlone } from '@/ui/useAlone';
import { type ChannelInfo, joinLabel, type JoinLabel } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';

interface ChannelJoinBarProps {
  ch: ChannelInfo;
  /** What has changed about the group. */
  onChange: (change: Partial<ChannelInfo>) => void;
}

/**
 * Without a button the bar only explains: INVITE ONLY and FULL leave nothing to press. Any label
 * that isn't listed falls through to a plain JOIN.
 */
function offerOf(state: JoinLabel, name: string): { text: string; button?: 'CANCEL' | 'REQUEST' | 'JOIN' } {
  switch (state) {
    case 'REQUESTED':
      return { text: 'Request sent · an admin will review it', button: 'CANCEL' };
    case 'INVITE ONLY':
      return { text: 'Invite-only group. Ask an admin for a link.' };
    case 'FULL':
      return { text: `#${name} is full` };
    case 'REQUEST':
      return { text: `Ask to join #${name}`, button: 'REQUEST' };
    default:
      return { text: `Join #${name} to chat`, button: 'JOIN' };
  }
}

/** Stands in the composer's place for whoever isn't a member. */
export function ChannelJoinBar({ ch, onChange }: ChannelJoinBarProps) {
  const styles = useStyles();
  const { onPrimary, text: ink } = useColors();
  const { bottom } = useSafeAreaInsets();
  const { busy, alone } = useAlone();
  const { text, button } = offerOf(joinLabel(ch), ch.name);
  // Both the quiet look and the choice in press hang on this, so the word CANCEL has to stay the
  // same here and in offerOf.
  const muted = button === 'CANCEL';

  const cancel = async () => {
    await ChannelsApi.cancelRequest(ch.id);
    // Reported after the await, so a failed call leaves the request shown as pending.
    onChange({ pending: false });
    toast.info('Request cancelled');
  };
  const join = async () => {
    const { status } = await Api.joinChannel(ch.id);
    // Joining may end in a request instead of a membership. Just this status is taken that way;
    // any other counts as joined and gets the party.
    if (status === 'requested') {
      haptic.success();
      onChange({ pending: true });
      toast.ok('Request sent. You will get a notice when an admin approves it.', '📨');
      return;
    }
    haptic.party();
    celebrate({ emojis: ['🎉', '✨'], count: 18 });
    // The count is worked out here and not read from the answer: 41 members become 42.
    onChange({ joined: true, pending: false, my_role: 'member', member_count: ch.member_count + 1 });
  };
  const press = async () => {
    try {
      await (muted ? cancel() : join());
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not join'));
    }
  };

  // The bottom padding follows the safe area but never drops below 12: an inset of 34 gives 34,
  // one of 0 gives 12. The key on BuzzPage makes a fresh instance for each group, so the page of
  // the previous one can't linger.
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, 12) }]}>
      <View style={styles.words}>
        <Text style={styles.text}>{text}</Text>
        {hasBuzzPages() && <BuzzPage key={ch.id} channelId={ch.id} />}
      </View>
      {button && (
        <PressScale
          aria-label={`${button.toLowerCase()} ${ch.name}`}
          aria-busy={busy}
          disabled={busy}
          onPress={() => void alone(press)}
          style={[styles.button, muted && styles.muted]}
        >
          {busy ? <ActivityIndicator color={muted ? ink : onPrimary} /> : <Text style={[styles.label, muted && styles.mutedLabel]}>{button}</Text>}
        </PressScale>
      )}
    </View>
  );
}

/** The page that the group talks about, if there is one. */
function BuzzPage({ channelId }: { channelId: string }) {
  const styles = useStyles();
  const [page, setPage] = useState<{ slug: string | null; name: string | null } | null>(null);
  useEffect(() => {
    // The cleanup turns this off, so an answer that comes after unmounting, or for an earlier
    // channelId, is dropped.
    let there = true;
    // The bar does without it.
    BuzzApi.fromChannel(channelId).then((found) => there && setPage(found), () => {});
    return () => void (there = false);
  }, [channelId]);
  // Covers the wait, a failed lookup and a group without a page alike.
  if (!page?.slug) return null;
  const { slug, name } = page;
  return (
    <Pressable role="link" aria-label={`See the Buzz${name ? ` for ${name}` : ''}`} hitSlop={8} onPress={() => openBuzz(slug)}>
      <Text style={styles.buzz}>
        🔥 See the Buzz{name ? ` · ${name}` : ''}
        {'  →'}
      </Text>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: c.divider,
    backgroundColor: c.surface,
  },
  words: { flex: 1, minWidth: 0, gap: 4 },
  text: { fontFamily: F.bold, fontSize: 15, lineHeight: 20, color: c.text },
  buzz: { ...typo.captionStrong, color: c.link },
  button: {
    minWidth: 96,
    minHeight: minTouch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 18,
    borderRadius: radius.md,
    borderBottomWidth: 3,
    borderColor: c.primaryDark,
    backgroundColor: c.primary,
  },
  label: { fontFamily: F.black, fontSize: 15, color: c.onPrimary },
  muted: { borderColor: c.border, backgroundColor: c.surface2 },
  mutedLabel: { color: c.textMuted },
}));
