/*
 * Shows a result card with the places it can be sent to, and turns that card into a picture when
 * one is chosen. Whatever needs a picture goes through `run`, which holds a lock, gets the shot
 * from `useResultShots`, hands it to the action and reports the outcome as a toast. If no picture
 * can be made, the caption is offered as text instead. The friends and group panes replace the
 * main one inside the same sheet and send through the same `run`. A second card is drawn off
 * screen while a shot is being taken.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { PixelRatio, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { defaultCommunityId } from '@/core/posts/defaultCommunity';
import { Api } from '@/core/rest/Api';
import { useSession } from '@/core/session/SessionProvider';
import { serverNow } from '@/core/serverClock';
import { type CardFormat, type CardShot, captureWidth } from '@/media/cardShots/cardShot';
import { postToChannel, postToFeed, sendToFriends, uploadForChat } from '@/media/cardShots/sendShot';
import { saveToGallery, shareMore, shareToInstagram, shareToWhatsApp } from '@/media/cardShots/shareShot';
import { copyText } from '@/platform/clipboard';
import { fitOne } from '@/ui/fitText';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { offerText } from '@/ui/layers/offerText';
import { toast } from '@/ui/layers/toast';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { brandFor, lighter } from '../brandFor';
import { captionText } from '../captionText';
import { ResultCard } from '../card/ResultCard';
import { cardContent } from '../cardContent';
import type { ResultShare } from '../resultRecord';
import { resultTitle } from '../resultTitle';
import { FormatSeg } from './FormatSeg';
import { FriendsPane } from './FriendsPane';
import { GroupPicker } from './GroupPicker';
import { InAppRow } from './InAppRow';
import { type OutsideTarget, TargetTile } from './TargetTile';
import { useResultShots } from './useResultShots';

export type SharePane = 'main' | 'friends';

interface ShareResultSheetProps {
  visible: boolean;
  onClose: () => void;
  result: ResultShare;
  link: string;
  initialPane?: SharePane;
}

/** A finished game as a picture, and everywhere it can go. */
export const ShareResultSheet = ({ visible, ...open }: ShareResultSheetProps) => visible && <OpenSheet {...open} />;

/**
 * A way out without `share` is handled as the link: it is copied as text and no picture is made.
 */
interface Outside {
  kind: OutsideTarget;
  label: string;
  /**
   * Read aloud in place of a label that is too short to be clear; the tile falls back to `label`.
   */
  a11y?: string;
  share?: (shot: CardShot, caption: string) => Promise<void>;
  /** Instead of the chosen one. */
  format?: CardFormat;
  /**
   * Toast shown after success. Without it `run` ends silently.
   */
  done?: string;
}

/**
 * The tiles stand in this order, and `kind` is their React key, so it must not repeat.
 */
const OUTSIDE: readonly Outside[] = [
  { kind: 'wa', label: 'WhatsApp', share: shareToWhatsApp },
  { kind: 'ig', label: 'Stories', a11y: 'Instagram Stories', share: shareToInstagram, format: 'story' },
  { kind: 'save', label: 'Save', share: saveToGallery, done: 'Saved to your gallery' },
  { kind: 'link', label: 'Copy link' },
  { kind: 'more', label: 'More', share: shareMore },
];

/**
 * Feed, friends and groups all count as 'post', so the tiles outside are disabled during any of
 * them.
 */
type Busy = OutsideTarget | 'post';

/**
 * Mounted only while the sheet is visible, so pane, format, seed and kept shots start afresh at
 * each opening.
 */
function OpenSheet({ onClose, result, link, initialPane = 'main' }: Omit<ShareResultSheetProps, 'visible'>) {
  const { width, height } = useWindowDimensions();
  const frame = useDraggedSheet(onClose);
  const { me: profile } = useSession();
  const me = profile && { username: profile.username, avatar: profile.avatar_url ?? null, mascot: null };
  const [pane, setPane] = useState<SharePane | 'groups'>(initialPane);
  const [format, setFormat] = useState<CardFormat>('card');
  const [busy, setBusy] = useState<Busy | null>(null);
  // A ref beside `busy`, because state changes only with the next render: two taps before it would
  // both still read `busy` as null.
  const running = useRef(false);
  // Made once and given to both cards. A seed that changed with each render could make the picture
  // differ from the preview.
  const [seed] = useState(() => String(serverNow()));
  const preview = useRef<ComponentRef<typeof View>>(null);
  // The preview is handed over as a fallback, usable only when the format asked for is the one on
  // show.
  const { getShot, isMounted, offScreen } = useResultShots(preview, format);
  const caption = captionText(result, link);
  const accent = lighter(brandFor(result).accent);

  /** Whether the action went through. Only one runs at a time. */
  const run = async (kind: Busy, action: (shot: CardShot) => Promise<void>, { f = format, done = '' } = {}): Promise<boolean> => {
    if (running.current) return false;
    running.current = true;
    haptic.tap();
    setBusy(kind);
    try {
      // The inner `try` keeps two failures apart: a card that can't be drawn falls back to text,
      // while an action that fails shows its error.
      let shot: CardShot;
      try {
        shot = await getShot(f);
      } catch {
        // The sheet was closed during drawing, so no text is offered either.
        if (!isMounted()) return false;
        toast.info("Couldn't draw the card — sharing as text", '📝');
        // Not awaited, so the lock is released without waiting for the player to deal with the
        // text.
        void offerText(caption);
        return false;
      }
      // Whoever put the card away has changed their mind.
      if (!isMounted()) return false;
      // From here on closing the sheet stops nothing: the action runs to its end and its toast
      // still appears.
      await action(shot);
      if (done) toast.ok(done);
      return true;
    } catch (error) {
      // The message is shown as it stands, so an error thrown inside an action needs wording meant
      // for the player.
      toast.err(error instanceof Error ? error.message : 'Something went wrong');
      return false;
    } finally {
      // Runs after the early returns too; otherwise one failed drawing would leave the sheet
      // locked.
      running.current = false;
      setBusy(null);
    }
  };

  const shareOutside = async ({ kind, share, format: own, done }: Outside): Promise<void> => {
    if (share) {
      // Stories asks for 'story' even while 'card' is on show. The preview then has the wrong
      // format and can't stand in if drawing fails.
      await run(kind, (shot) => share(shot, caption), { f: own, done });
      return;
    }
    // Copying stays outside `run`, so it needs its own haptic and its own toasts.
    haptic.tap();
    if (await copyText(link)) toast.ok('Link copied', '🔗');
    else toast.err('Could not copy the link');
  };

  const postFeed = () =>
    run(
      'post',
      async (shot) => {
        const community = defaultCommunityId((await Api.communities()).communities);
        // Throwing is how an action reports failure: `run` shows the message and skips the 'Posted
        // to feed' toast.
        if (!community) throw new Error('Could not reach the feed. Try again in a second.');
        await postToFeed(shot, community, caption);
      },
      { done: 'Posted to feed' },
    );
  // Uploads the picture, so call it inside a `run` action, where a failed upload ends as a toast.
  const message = (shot: CardShot) => uploadForChat(shot, caption, resultTitle(cardContent(result, link)));
  const sendFriends = async (ids: readonly string[]): Promise<number> => {
    // Kept outside the action because `run` returns only a boolean. With two friends picked and
    // one reached, the result is 1; with none reached, the action throws and the result is 0.
    let reached = 0;
    const sent = await run('post', async (shot) => {
      reached = await sendToFriends(ids, await message(shot));
      if (reached === 0) throw new Error("Couldn't reach your friends — try again");
    });
    return sent ? reached : 0;
  };
  const postGroup = async (channelId: string): Promise<void> => {
    const posted = await run('post', async (shot) => postToChannel(channelId, await message(shot)), { done: 'Posted to the group' });
    // After a failure the picker stays open for another try.
    if (posted) setPane('main');
  };

  // Space for the preview. A 390 × 800 window gives 310 × 420; at a height of 500 the remainder
  // would be 120, so the floor of 190 applies.
  const room = { width: width - 80, height: Math.max(190, height - 380) };
  // Spread into both cards, so the preview and the picture are built from the same content.
  const card = { result, link, me, seed };
  const back = () => setPane('main');
  // The preview is fitted to `room`, while the off-screen card has no such bounds and is sized by
  // the screen's pixel ratio. Its key is the attempt number, so a second try mounts a new card
  // instead of reusing the one that came out blank.
  return (
    <BottomSheet
      sheet={frame}
      closeLabel="Close"
      grabber="rgba(255,255,255,0.3)"
      style={styles.sheet}
      head={
        pane === 'main' && (
          <View style={styles.head}>
            <Text role="heading" {...fitOne()} style={styles.title}>
              Show it off
            </Text>
            <FormatSeg value={format} accent={accent} onChange={setFormat} />
          </View>
        )
      }
    >
      {pane === 'friends' && <FriendsPane busy={busy !== null} onSend={sendFriends} onBack={back} onDone={frame.close} />}
      {pane === 'groups' && <GroupPicker busy={busy !== null} onPost={(id) => void postGroup(id)} onBack={back} />}
      {pane === 'main' && (
        <View style={styles.main}>
          <View accessible accessibilityRole="image" accessibilityLabel={`Your card: ${cardContent(result, link).headline}`} style={styles.preview}>
            <ResultCard {...card} ref={preview} format={format} width={captureWidth(format, room.width, room.height, 1)} />
          </View>
          <View style={styles.targets}>
            {OUTSIDE.map((target) => (
              <TargetTile
                key={target.kind}
                kind={target.kind}
                label={target.label}
                a11y={target.a11y}
                busy={busy === target.kind}
                disabled={busy !== null && busy !== target.kind}
                onPress={() => void shareOutside(target)}
              />
            ))}
          </View>
          <View>
            <InAppRow icon="send" tint="#8EE35A" label="Send to friends" line="Straight into their DMs" disabled={busy !== null} onPress={() => setPane('friends')} />
            <InAppRow icon="people" tint="#83B4F4" label="Share in a group" line="Let the group chat decide" disabled={busy !== null} onPress={() => setPane('groups')} />
            <InAppRow
              icon="home"
              tint="#FFC21A"
              label="Post to the feed"
              line="Everybody should know"
              busy={busy === 'post'}
              disabled={busy !== null}
              onPress={() => void postFeed()}
            />
          </View>
        </View>
      )}
      {offScreen.asked && (
        <View aria-hidden style={styles.away}>
          <ResultCard
            {...card}
            key={offScreen.asked.attempt}
            ref={offScreen.view}
            format={offScreen.asked.format}
            width={captureWidth(offScreen.asked.format, Infinity, Infinity, PixelRatio.get())}
            onLayout={offScreen.onLayout}
            onReady={offScreen.onReady}
          />
        </View>
      )}
    </BottomSheet>
  );
}

/**
 * The off-screen card must be laid out to be captured, so `away` moves it far to the left instead
 * of hiding it.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 18, borderTopWidth: 1, borderColor: 'rgba(255,255,255,0.12)', backgroundColor: '#10191D' },
  head: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 12, paddingBottom: 10 },
  title: { flex: 1, fontFamily: F.display, fontSize: 21, color: C.white },
  main: { gap: 12 },
  preview: { alignSelf: 'center', overflow: 'hidden', borderRadius: 14 },
  targets: { flexDirection: 'row', gap: 6 },
  away: { position: 'absolute', top: 0, left: -10_000 },
});
