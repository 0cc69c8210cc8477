/*
 * Turns an invite code from the route into a preview of the group and one button whose effect
 * depends on where the user stands. The code is checked, then the preview is fetched through
 * `useAnswer`, whose answer is the single source for the card, the button and the cancel link.
 * Joining either enters the group or moves the preview to pending, and cancelling moves it back to
 * can_request. News of the group loads the preview again, so a waiting user sees a decision
 * without leaving.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { failureText } from '@/core/failureText';
import { celebrate } from '@/motion/Confetti';
import { sameScreen } from '@/nav/sameScreen';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { Empty } from '@/ui/Empty';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { toast } from '@/ui/layers/toastStore';
import { F, minTouch } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { type InvitePreview, isInviteCode } from '../channelRecords';
import { enterChat, leaveToGroups } from '../channelScreens';
import { ChannelsApi } from '../ChannelsApi';
import { useNewsOf } from '../channelUnread';
import { useAnswer } from '../useAnswer';
import { InviteCard } from './InviteCard';
import { inviteAction } from './inviteWords';

/** Where an invite to a group leads. */
export function ChannelInvite() {
  // Codes are compared in capitals, so abcd2345 in a link becomes ABCD2345. A missing code becomes
  // an empty string.
  const code = (useLocalSearchParams<{ code?: string }>().code ?? '').toUpperCase();
  // The key remounts `Invite` when the code changes, so no preview or busy state of one invite
  // carries over to another.
  return <Invite key={code} code={code} />;
}

/**
 * Throws for a malformed code before any request is made. `useAnswer` gets that error the same way
 * as a failed request.
 */
async function openInvite(code: string): Promise<InvitePreview> {
  if (!isInviteCode(code)) throw new Error('This invite link looks broken.');
  return ChannelsApi.invitePreview(code);
}

function Invite({ code }: { code: string }) {
  const styles = useStyles();
  const { primary } = useColors();
  const paddingTop = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const { answer: preview, setAnswer, error, load } = useAnswer(() => openInvite(code), 'Could not open this invite');
  const [busy, setBusy] = useState(false);
  const { alone } = useAlone();
  useNavContent('channel-invite', preview !== null);
  // An admin may decide while somebody waits here.
  useNewsOf(preview?.channel.id, load);

  // Changes the state alone and keeps the rest of the preview. It works on the latest answer, and
  // leaves null as it is when no preview has loaded.
  const stand = (state: InvitePreview['state']) => setAnswer((shown) => shown && { ...shown, state });

  const join = async ({ channel }: InvitePreview) => {
    // Has to be taken before the request: it remembers the screen on which the user pressed the
    // button, for the check after the wait.
    const stillHere = sameScreen();
    const { status, channelId } = await ChannelsApi.joinByCode(code);
    // A request is not a membership yet, so this path stays on the invite and shows it as pending.
    // Any other status counts as joined.
    if (status === 'requested') {
      haptic.success();
      toast.ok('Request sent. You will get a notice when an admin approves it.', '📨');
      return stand('pending');
    }
    haptic.party();
    celebrate({ emojis: ['🎉', '✨'], count: 20 });
    toast.ok(`Joined #${channel.name}`, '🎉');
    // Whoever went elsewhere during the request gets the toast but is not pulled into the chat.
    // The id in the answer comes first, the one in the preview is the fallback.
    if (stillHere()) enterChat(channelId ?? channel.id);
  };

  const act = async () => {
    if (!preview || busy) return;
    // A member needs no request and goes straight to the chat, even when the group is full.
    if (preview.state === 'member') return enterChat(preview.channel.id);
    setBusy(true);
    // The failure is caught here, so the line that clears `busy` runs after a failed join too and
    // the button can be pressed again.
    await join(preview).catch((failure: unknown) => {
      haptic.error();
      toast.err(failureText(failure, 'Could not join'));
    });
    setBusy(false);
  };

  // The preview changes only after the server has agreed. If the call fails it stays pending, and
  // the cancel link remains for another try.
  const cancel = async (channelId: string) => {
    try {
      await ChannelsApi.cancelRequest(channelId);
      stand('can_request');
      toast.info('Request cancelled');
    } catch (failure) {
      toast.err(failureText(failure, 'Could not cancel'));
    }
  };

  // An error wins over a preview, and the spinner shows while there is neither. The button is
  // disabled for a pending request and for a full group, except that a member of a full group can
  // still open it.
  return (
    <FocusScreen style={styles.screen}>
      <GlassHeader title="Group invite" subtitle={preview?.channel.community_name ?? undefined} fav={false} />
      {error !== null ? (
        <View style={styles.middle}>
          <Empty emoji="🔗" title="Can't open this invite" body={error} action={{ label: 'Back to groups', onPress: leaveToGroups }} />
        </View>
      ) : !preview ? (
        <ActivityIndicator color={primary} style={styles.middle} />
      ) : (
        <ScrollView contentContainerStyle={[styles.body, { paddingTop, paddingBottom: bottom + 16 }]}>
          <InviteCard invite={preview} />
          <View style={styles.actions}>
            <Button3D
              size="lg"
              label={inviteAction(preview)}
              accessibilityLabel={inviteAction(preview).toLowerCase()}
              loading={busy}
              disabled={preview.state === 'pending' || (preview.full && preview.state !== 'member')}
              onPress={() => void act()}
            />
            {preview.state === 'pending' && (
              <Pressable role="button" onPress={() => void alone(() => cancel(preview.channel.id))} style={styles.cancel}>
                <Text style={styles.cancelText}>Cancel request</Text>
              </Pressable>
            )}
          </View>
        </ScrollView>
      )}
    </FocusScreen>
  );
}

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  middle: { flex: 1, justifyContent: 'center' },
  body: { flexGrow: 1, justifyContent: 'space-between', gap: 20, paddingHorizontal: 16 },
  actions: { gap: 4 },
  cancel: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center' },
  cancelText: { fontFamily: F.bold, fontSize: 15, color: c.textMuted },
}));
