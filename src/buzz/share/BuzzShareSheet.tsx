/*
 * Shows the card as a preview with a row of share targets below it. Pressing a target runs one
 * action at a time: most need a picture, which the capture hook takes from a second, full-size
 * card drawn off the screen, while copying the link needs none. If the picture can't be made, the
 * caption is offered as text. Errors from the sharing itself end in a toast, and the sheet stays
 * open.
 */
import { useState } from 'react';
import { PixelRatio, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { IconName } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import { type CardFormat, type CardShot, captureWidth } from '@/media/cardShots/cardShot';
import { saveToGallery, shareMore, shareToInstagram, shareToWhatsApp } from '@/media/cardShots/shareShot';
import { copyText } from '@/platform/clipboard';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { offerText } from '@/ui/layers/offerText';
import { toast } from '@/ui/layers/toast';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import type { BuzzShareCard } from './buzzCard';
import { BuzzShareCardView } from './BuzzShareCardView';
import { SHEET } from './cardColors';
import { FormatSwitch } from './FormatSwitch';
import { ShareTarget } from './ShareTarget';
import { useCardCapture } from './useCardCapture';

export interface BuzzShareSheetProps {
  card: BuzzShareCard;
  /** Once the sheet has slid away. */
  onClose: () => void;
  /** With the way by which the card went out. */
  onShared?: (target: TargetKey) => void;
}

/**
 * Also the keys by which SHEET gives each button its colour, so a new target needs a colour there.
 */
type TargetKey = 'wa' | 'ig' | 'save' | 'link' | 'more';

interface Target {
  key: TargetKey;
  label: string;
  icon: IconName;
  /** Missing where the picture isn't needed. */
  share?: (shot: CardShot, caption: string) => Promise<void>;
  /** Instead of the chosen one. */
  format?: CardFormat;
  /**
   * The toast after success; without it the sheet says nothing.
   */
  done?: string;
}

/**
 * In the order of the buttons. A target without `share` is handled as the link.
 */
const TARGETS: readonly Target[] = [
  { key: 'wa', label: 'WhatsApp', icon: 'send', share: shareToWhatsApp },
  { key: 'ig', label: 'Story', icon: 'camera', share: shareToInstagram, format: 'story' },
  { key: 'save', label: 'Save image', icon: 'download', share: saveToGallery, done: 'Saved to your gallery' },
  { key: 'link', label: 'Copy link', icon: 'link' },
  { key: 'more', label: 'More', icon: 'more', share: shareMore },
];

/** Shows a card as the picture that it becomes, and the ways out of the app. */
export function BuzzShareSheet({ card, onClose, onShared }: BuzzShareSheetProps) {
  const { width, height } = useWindowDimensions();
  const frame = useDraggedSheet(onClose);
  const [format, setFormat] = useState<CardFormat>('card');
  const [busy, setBusy] = useState<TargetKey | null>(null);
  // The hook can't draw by itself: it relies on the off-screen card below, which gets its ref and
  // callbacks.
  const { getShot, offScreen } = useCardCapture(card);

  // The target's own format wins over the switch: "Story" captures a story even while the preview
  // shows the plain card.
  const sharePicture = async ({ key, share, done, format: own = format }: Target): Promise<void> => {
    let shot: CardShot | null;
    try {
      // Has a try of its own, so that a failed drawing leads to the text, while a failed share is
      // left to the catch in `run`.
      shot = await getShot(own);
    } catch {
      toast.info("Couldn't draw the card, sharing the link", '🔗');
      await offerText(card.caption);
      return;
    }
    // No shot and no error: the request was dropped, for instance because the sheet went away, so
    // nothing may open now.
    if (!shot) return;
    // A rejection here skips both `onShared` and the toast, so a share that failed is not reported
    // as done.
    await share?.(shot, card.caption);
    onShared?.(key);
    if (done) toast.ok(done);
  };
  const shareLink = async (): Promise<void> => {
    // Thrown so that `run` shows it like any other failure.
    if (!(await copyText(card.url))) throw new Error('Could not copy the link');
    onShared?.('link');
    toast.ok('Link copied', '🔗');
  };

  const run = async (target: Target): Promise<void> => {
    // While one target is busy, presses on all of them are ignored, so two captures don't compete
    // for the one off-screen card.
    if (busy) return;
    haptic.tap();
    setBusy(target.key);
    try {
      await (target.share ? sharePicture(target) : shareLink());
    } catch (error) {
      toast.err(failureText(error, 'Something went wrong'));
    } finally {
      // Runs after failures as well; otherwise one error would leave every button dead.
      setBusy(null);
    }
  };

  const head = (
    <View style={styles.head}>
      <Text role="heading" maxFontSizeMultiplier={1.3} numberOfLines={1} style={styles.title}>
        Share card
      </Text>
      <FormatSwitch value={format} onChange={setFormat} />
    </View>
  );
  // What the window leaves for the preview: 390 × 844 gives 326 × 514, and captureWidth fits the
  // card into that.
  const room = { width: width - 64, height: height - 330 };
  // The off-screen card gets unlimited room, so its size does not depend on the window, and the
  // pixel ratio is passed along for its width. Its `key` changes with each attempt, which mounts
  // it anew and starts its count of loaded pictures from zero. For screen readers the preview is
  // one image, labelled with the caption's first line.
  return (
    <BottomSheet sheet={frame} closeLabel="Close" head={head} style={styles.sheet} grabber={SHEET.more}>
      <View accessible role="img" aria-label={card.caption.split('\n', 1)[0]} style={styles.preview}>
        <BuzzShareCardView card={card} format={format} width={captureWidth(format, room.width, room.height, 1)} />
      </View>
      <Text maxFontSizeMultiplier={1.3} style={styles.hint}>
        Friends who open it land right on this page
      </Text>
      <View style={styles.targets}>
        {TARGETS.map((target) => {
          const { key, label, icon } = target;
          return <ShareTarget key={key} label={label} icon={icon} color={SHEET[key]} busy={busy === key} onPress={() => void run(target)} />;
        })}
      </View>
      {offScreen.asked && (
        <View aria-hidden style={styles.away}>
          <BuzzShareCardView
            key={offScreen.asked.attempt}
            card={card}
            format={offScreen.asked.format}
            width={captureWidth(offScreen.asked.format, Infinity, Infinity, PixelRatio.get())}
            ref={offScreen.view}
            onLayout={offScreen.onLayout}
            onReady={offScreen.onReady}
          />
        </View>
      )}
    </BottomSheet>
  );
}

/**
 * `away` moves the second card far to the left rather than hiding it, so that it is still laid out
 * and drawn at full size for the capture.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: SHEET.surface, borderTopWidth: 1, borderColor: SHEET.line },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  title: { flex: 1, fontFamily: F.display, fontSize: 20, color: SHEET.ink },
  preview: { alignSelf: 'center', borderRadius: 18, borderWidth: 1, borderColor: SHEET.line, overflow: 'hidden' },
  hint: { paddingHorizontal: 16, paddingVertical: 12, textAlign: 'center', fontFamily: F.medium, fontSize: 13, color: SHEET.dim },
  targets: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 12 },
  away: { position: 'absolute', top: 0, left: -10_000 },
});
