/*
 * Gallery demos for typing: a themed input alone, the same input in three keyboard layouts, and a
 * bar docked on the keyboard. The layouts open as overlays, chosen by a single piece of state, and
 * share one way of closing. The input keeps no text in React state here; each demo only places it.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Button3D } from '../Button3D';
import { TypingInput } from '../TypingInput';
import { KeyboardAvoid, KeyboardDock, KeyboardScreen, KeyboardSheet, dismissKeyboard } from '../keyboard';
import { OverlayModal } from '../layers/overlay';
import { makeStyles, useColors, useKeyboardAppearance } from '../theme';
import { F, typo } from '../tokens';
import { Tries } from './Row';
import type { Piece } from './piece';

/**
 * Passes no value and no change handler, so the text lives in the input itself and is gone once
 * the field unmounts.
 */
function Field({ placeholder }: { placeholder: string }) {
  const styles = useStyles();
  return (
    <TypingInput
      placeholder={placeholder}
      placeholderTextColor={useColors().placeholder}
      keyboardAppearance={useKeyboardAppearance()}
      style={styles.field}
    />
  );
}

type Layout = 'sheet' | 'screen' | 'avoid';

function Layouts() {
  const styles = useStyles();
  // One value instead of three flags, so two overlays can't be open together; null means that none
  // is.
  const [open, setOpen] = useState<Layout | null>(null);
  // Done, the scrim and the overlay's own close request all end up here, so no way out leaves the
  // keyboard standing over the gallery.
  const close = () => {
    dismissKeyboard();
    setOpen(null);
  };
  // One element placed in all three overlays. That works because an element is only a description,
  // and each place mounts a button of its own.
  const done = <Button3D label="Done" onPress={close} />;
  return (
    <>
      <Tries of={{ KeyboardSheet: () => setOpen('sheet'), KeyboardScreen: () => setOpen('screen'), KeyboardAvoid: () => setOpen('avoid') }} />
      <OverlayModal transparent visible={open === 'sheet'} onRequestClose={close}>
        <KeyboardSheet style={styles.bottom}>
          <Pressable accessibilityLabel="Close" onPress={close} style={styles.scrim} />
          <View style={styles.panel}>
            <Field placeholder="Reply to Meher" />
            {done}
          </View>
        </KeyboardSheet>
      </OverlayModal>
      <OverlayModal visible={open === 'screen'} onRequestClose={close}>
        <View style={styles.page}>
          <KeyboardScreen contentContainerStyle={styles.form} footer={<View style={styles.panel}>{done}</View>}>
            {['Name', 'Street', 'City', 'State', 'PIN', 'Phone', 'Landmark', 'Anything else'].map((name) => (
              <Field key={name} placeholder={name} />
            ))}
          </KeyboardScreen>
        </View>
      </OverlayModal>
      <OverlayModal visible={open === 'avoid'} onRequestClose={close}>
        <KeyboardAvoid style={[styles.page, styles.bottom]}>
          <View style={styles.panel}>
            <Text style={styles.words}>Stays above the keyboard</Text>
            <Field placeholder="Say something" />
            {done}
          </View>
        </KeyboardAvoid>
      </OverlayModal>
    </>
  );
}

/**
 * The bar is taken to rest 48 above the bottom edge of the screen, and KeyboardDock subtracts that
 * from the way up. With a keyboard 300 high it rises by 252 and so ends right on top of it;
 * without the inset it would float 48 too high.
 */
function Dock() {
  const styles = useStyles();
  return (
    <KeyboardDock restInset={48}>
      <View style={styles.panel}>
        <Field placeholder="This bar rides on the keyboard" />
      </View>
    </KeyboardDock>
  );
}

/**
 * The inline Demo is created once, when the module loads. Created anew during a render, it would
 * be a new component type each time, and React would remount the field and drop its text.
 */
export const typingPieces: readonly Piece[] = [
  { name: 'TypingInput', Demo: () => <Field placeholder="Type, and feel it" /> },
  { name: 'Keyboard layouts', Demo: Layouts },
  { name: 'KeyboardDock', Demo: Dock },
];

/**
 * The bottom style pushes content down only in a container that fills the height: KeyboardSheet
 * brings its own flex, and the avoid layout gets it from page. The scrim covers the whole sheet
 * and comes before the panel in the markup, so the panel lies above it and takes its own touches.
 */
const useStyles = makeStyles((c) => ({
  field: {
    minHeight: 50,
    paddingHorizontal: 16,
    fontFamily: F.medium,
    fontSize: 16,
    color: c.text,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
  },
  words: { ...typo.headline, color: c.text },
  bottom: { justifyContent: 'flex-end' },
  scrim: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: c.overlay },
  panel: { gap: 12, padding: 16, borderRadius: 20, backgroundColor: c.elevated },
  page: { flex: 1, backgroundColor: c.bg },
  form: { gap: 12, padding: 16, paddingTop: 64 },
}));
