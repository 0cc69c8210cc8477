/*
 * Gallery demos for whatever answers to a press: buttons, scaling tiles, tilting cards and the
 * haptic cues. Most of it is fixed markup that sets variants side by side for comparison; only the
 * scaling tiles hold state, a count of presses. The list at the end pairs each demo with the name
 * it is shown under.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Button3D, type ButtonTone } from '../Button3D';
import { PressScale } from '../touch/PressScale';
import { TiltPress } from '../touch/TiltPress';
import { haptic } from '../touch/haptic';
import { makeStyles } from '../theme';
import { C, F, typo } from '../tokens';
import { Note, Row, Tries } from './Row';
import type { Piece } from './piece';

/**
 * The type rejects a tone that Button3D does not know, but does not notice one left out, so a new
 * tone has to be added here by hand. Ghost is not in the row because it gets a dark ground of its
 * own below.
 */
const TONES: readonly ButtonTone[] = ['green', 'orange', 'red', 'blue', 'purple', 'dark', 'white'];

function Buttons() {
  const styles = useStyles();
  return (
    <>
      <Row>
        <Button3D label="Roast" size="lg" />
        <Button3D label="Play" />
        <Button3D label="Later" size="sm" tone="white" />
      </Row>
      <Row>
        {TONES.map((tone) => (
          <Button3D key={tone} label={tone} tone={tone} size="sm" />
        ))}
      </Row>
      <Row>
        <Button3D label="With an icon" icon={<Icon name="fire" size={20} color={C.ink} />} />
        <Button3D label="Saving" loading />
        <Button3D label="Not yet" disabled />
      </Row>
      <View style={styles.night}>
        <Button3D label="Ghost, on dark" tone="ghost" />
      </View>
      <Button3D label="A label that is far too long for one button" />
    </>
  );
}

/**
 * All three tiles share one counter. The disabled one is handed the same handler as the others, so
 * the count would show it if a press got through.
 */
function Scales() {
  const styles = useStyles();
  const [presses, setPresses] = useState(0);
  const press = () => setPresses((old) => old + 1);
  return (
    <>
      <Row>
        <PressScale onPress={press} style={styles.tile}>
          <Text style={styles.tileText}>Default</Text>
        </PressScale>
        <PressScale onPress={press} scaleTo={0.99} feedback="none" style={styles.tile}>
          <Text style={styles.tileText}>Barely, unfelt</Text>
        </PressScale>
        <PressScale onPress={press} disabled style={[styles.tile, styles.off]}>
          <Text style={styles.tileText}>Disabled</Text>
        </PressScale>
      </Row>
      <Note>Pressed {presses} times</Note>
    </>
  );
}

/**
 * The cards have no onPress: what they show is the movement under the finger. The second one
 * differs from the first in its limit of 8 and the missing gloss, the third in being disabled.
 */
function Tilts() {
  const styles = useStyles();
  return (
    <View style={styles.cards}>
      <TiltPress accessibilityLabel="Snake" style={[styles.game, { backgroundColor: C.green }]}>
        <Text style={styles.gameName}>Snake showdown</Text>
      </TiltPress>
      <TiltPress gloss={false} max={8} style={[styles.game, { backgroundColor: C.purple }]}>
        <Text style={styles.gameName}>Steep, without gloss</Text>
      </TiltPress>
      <TiltPress disabled style={[styles.game, { backgroundColor: C.hare }]}>
        <Text style={styles.gameName}>Disabled</Text>
      </TiltPress>
    </View>
  );
}

/**
 * The haptic object goes to Tries whole, its keys as labels and its functions as handlers, so a
 * cue added there turns up here without a change.
 */
export const pressPieces: readonly Piece[] = [
  { name: 'Button3D', Demo: Buttons },
  { name: 'PressScale', Demo: Scales },
  { name: 'TiltPress', Demo: Tilts },
  { name: 'Haptic cues', Demo: () => <Tries of={haptic} /> },
];

/**
 * Values from the parameter c come through makeStyles, while those from C are constants. The game
 * cards take their colour from C at the place of use, so their text uses the constant ink as well.
 */
const useStyles = makeStyles((c) => ({
  night: { padding: 16, borderRadius: 20, backgroundColor: C.night },
  tile: { minHeight: 56, paddingHorizontal: 16, justifyContent: 'center', borderRadius: 16, backgroundColor: c.surface },
  tileText: { ...typo.captionStrong, color: c.text },
  off: { opacity: 0.5 },
  cards: { gap: 12 },
  game: { height: 96, padding: 16, justifyContent: 'flex-end' },
  gameName: { fontFamily: F.display, fontSize: 20, color: C.ink },
}));
