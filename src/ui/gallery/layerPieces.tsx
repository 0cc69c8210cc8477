/*
 * Opens whatever lies above a page: toasts, sheets, stacked overlays and a portal kept within a
 * card. Toasts and sheets are plain calls from a button, and a sheet's answer comes back through a
 * promise or an option's onPress. Overlays and the portal are rendered elements instead, so their
 * demos hold the open state and clear it when the layer asks to be closed.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Button3D } from '../Button3D';
import { InlinePortal, InlinePortalScope, OverlayModal } from '../layers/overlay';
import { sheet } from '../layers/sheet';
import { makeStyles } from '../theme';
import { toast } from '../layers/toast';
import { typo } from '../tokens';
import { Note, Row, Tries } from './Row';
import type { Piece } from './piece';

/**
 * The keys become the button labels of the toast piece. `err` is used a second time by Overlays,
 * to raise a toast while a native window is open.
 */
const toasts = {
  ok: () => toast.ok('Reported. Our moderators will review it.'),
  err: () => toast.err('Could not report'),
  info: () => toast.info('Press back again to exit', '👋'),
  icon: () => toast.info('5-day streak · best 12', '🔥'),
  plain: () => toast.info('No mark at all', ''),
  win: () => toast.win('Saved. For the group chat, obviously'),
  long: () => toast.err('This message is long enough to need a second line, and then a little more of it to be sure.'),
};

function Sheets() {
  const [answer, setAnswer] = useState('');
  // String() makes any result printable. Even undefined becomes the text "undefined", which is
  // truthy, so the note doesn't take it for no answer yet.
  const tell = (told: unknown) => setAnswer(String(told));
  // Has two ways in: its own button, and the last option of the actions sheet, where one sheet
  // leads to the next.
  const block = async () =>
    tell(await sheet.confirm({ title: 'Block Meher?', message: 'You won’t see each other any more.', confirmLabel: 'Block', destructive: true }));
  const post = () =>
    sheet.actions({
      title: 'Meher’s roast',
      message: 'Only you see what you pick here',
      options: [
        { label: 'Copy link', icon: 'link', onPress: () => tell('copied') },
        { label: 'Less like this', icon: 'eye-off', onPress: () => tell('less') },
        { label: 'Block Meher', icon: 'block', destructive: true, onPress: block },
      ],
    });
  // Fourteen options make a list long enough to test a tall sheet. The index starts at 0, so the
  // first is labelled Reason 1 and tells 1.
  const reasons = () =>
    sheet.actions({
      title: 'Why report this?',
      options: Array.from({ length: 14 }, (_, i) => ({ label: `Reason ${i + 1}`, onPress: () => tell(i + 1) })),
    });
  // The ids are what the code gets to see, while the labels can change freely. The three buttons
  // show one tone each.
  const leave = async () =>
    tell(
      await sheet.choose({
        title: 'Leave the game?',
        message: 'Your friends are still playing.',
        buttons: [
          { id: 'stay', label: 'Keep playing', tone: 'primary', icon: 'game' },
          { id: 'watch', label: 'Only watch', tone: 'ghost', icon: 'eye' },
          { id: 'leave', label: 'Leave', tone: 'danger', icon: 'log-out' },
        ],
      }),
    );
  // The text is repeated nine times to make the body long. "read" is told only once the alert's
  // promise has resolved, not when the sheet opens.
  const rules = async () => {
    await sheet.alert('How to play', 'Write a roast. Pass the phone. Whoever laughs first makes the chai.\n\n'.repeat(9));
    tell('read');
  };
  const plain = async () => tell(await sheet.confirm({ title: 'Publish your plan?', confirmLabel: 'Publish' }));
  return (
    <>
      <Tries of={{ Actions: post, 'Long list': reasons, Confirm: plain, Destructive: block, Choice: leave, Alert: rules }} />
      <Note>Last answer: {answer || 'none'}</Note>
    </>
  );
}

/** Each layer opens the next one, so that back can be tried on a stack. */
function Layer({ level, onClose }: { level: number; onClose: () => void }) {
  // Odd levels are transparent and even ones are not, so both kinds meet in one stack. Each panel
  // sits 60 higher than the one before: level 1 at 60, level 2 at 120, which keeps the lower ones
  // in view.
  const styles = useStyles();
  // Each layer owns the state of the one above it and renders it as its child. Closing a layer
  // therefore takes everything above it away too, and `next` starts as false, which ends the
  // recursion.
  const [next, setNext] = useState(false);
  return (
    <OverlayModal transparent={level % 2 === 1} onRequestClose={onClose}>
      <Pressable accessibilityLabel="Close" onPress={onClose} style={styles.scrim} />
      <View style={[styles.panel, { bottom: 60 * level }]}>
        <Text style={styles.words}>Layer {level}</Text>
        <Row>
          <Button3D label="Another" size="sm" onPress={() => setNext(true)} />
          <Button3D label="Close" size="sm" tone="white" onPress={onClose} />
        </Row>
      </View>
      {next && <Layer level={level + 1} onClose={() => setNext(false)} />}
    </OverlayModal>
  );
}

function Overlays() {
  const styles = useStyles();
  // One value for both kinds, so at most one of them is open. The portal layer is mounted on
  // opening and starts afresh, while the native modal stays mounted and only changes `visible`.
  const [open, setOpen] = useState<'portal' | 'native' | null>(null);
  const close = () => setOpen(null);
  return (
    <>
      <Tries of={{ Portal: () => setOpen('portal'), 'Native window': () => setOpen('native') }} />
      {open === 'portal' && <Layer level={1} onClose={close} />}
      <OverlayModal native transparent animationType="fade" visible={open === 'native'} onRequestClose={close}>
        <Pressable accessibilityLabel="Close" onPress={close} style={styles.scrim}>
          <Button3D label="Toast from here" size="sm" onPress={toasts.err} />
        </Pressable>
      </OverlayModal>
    </>
  );
}

/**
 * The card has a fixed height and clips what overflows. Button and portal sit in the same scope; a
 * press on the cover and the back action both close it.
 */
function Inline() {
  const styles = useStyles();
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.scope}>
      <InlinePortalScope>
        <Button3D label="Cover this card" size="sm" tone="white" onPress={() => setOpen(true)} />
        <InlinePortal visible={open} onBack={() => setOpen(false)}>
          <Pressable onPress={() => setOpen(false)} style={styles.scrim}>
            <Text style={styles.inverse}>Only here</Text>
          </Pressable>
        </InlinePortal>
      </InlinePortalScope>
    </View>
  );
}

export const layerPieces: readonly Piece[] = [
  { name: 'toast', Demo: () => <Tries of={toasts} /> },
  { name: 'sheet', Demo: Sheets },
  { name: 'OverlayModal', Demo: Overlays },
  { name: 'InlinePortal', Demo: Inline },
];

const useStyles = makeStyles((c) => ({
  scrim: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.overlay,
  },
  panel: { position: 'absolute', right: 16, left: 16, gap: 12, padding: 20, borderRadius: 26, backgroundColor: c.elevated },
  words: { ...typo.title3, color: c.text },
  inverse: { ...typo.headline, color: '#fff' },
  scope: { height: 120, padding: 16, overflow: 'hidden', borderRadius: 20, backgroundColor: c.surface },
}));
