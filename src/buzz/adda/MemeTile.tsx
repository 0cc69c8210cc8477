/*
 * Shows a meme as a picture, or as text when it has no picture, and tells three gestures apart. A
 * first tap can't be acted on at once, because a second may follow, so it starts a timer: if that
 * runs out the meme opens, and if another tap comes first the double tap is reported instead. A
 * held finger goes straight to its own action. What the gestures do is up to the parent.
 */
import { useEffect, useRef, useState } from 'react';
import { Text } from 'react-native';
import { Image } from '@/platform/image';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { pressTapGuard, TAP_MAX_MS } from '@/ui/touch/tapGuard';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { buzzWarm } from '../buzzWarm';
import type { Meme } from './addaRecords';

/**
 * Also the delay before a single tap opens the meme, so a longer wait for the second tap makes
 * opening slower.
 */
const SECOND_TAP_MS = 280;

export interface MemeActions {
  onOpen: (m: Meme) => void;
  onDoubleTap: (m: Meme) => void;
  onLongPress: (m: Meme) => void;
}

/** A meme that is opened with a tap, liked with two, and sent on with a held finger. */
export function MemeTile({ m, tall, onOpen, onDoubleTap, onLongPress }: MemeActions & { m: Meme; tall: boolean }) {
  const styles = useStyles();
  // Built in a state initialiser, so the same guard lasts through all renders and `onPressIn` and
  // `guard` stay a pair.
  const [{ onPressIn, guard }] = useState(() => pressTapGuard());
  // The waiting single tap, or undefined when none waits. It is a ref because changing it needn't
  // draw anything.
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Drops a waiting tap on unmount, so a tile that has gone doesn't open its meme.
  useEffect(() => () => clearTimeout(opening.current), []);

  // A second tap after 200 ms cancels the timer and counts as a double tap. After 300 ms the first
  // has already opened the meme, and the tap starts a new wait.
  const tap = () => {
    if (opening.current === undefined) {
      opening.current = setTimeout(() => {
        // Without this reset the next single tap would be taken for the second half of a pair.
        opening.current = undefined;
        onOpen(m);
      }, SECOND_TAP_MS);
      return;
    }
    clearTimeout(opening.current);
    opening.current = undefined;
    onDoubleTap(m);
  };
  return (
    <PressScale
      accessibilityRole="button"
      aria-label={m.text ? `Meme: ${m.text}` : 'Meme'}
      accessibilityHint="Double tap to react, long press to send"
      feedback="none"
      delayLongPress={TAP_MAX_MS}
      onPressIn={onPressIn}
      onPress={(event) => guard(tap)(event)}
      onLongPress={() => onLongPress(m)}
      style={[styles.tile, tall && styles.tall]}
    >
      {m.media_url ? (
        <Image source={m.media_url} recyclingKey={m.media_url} contentFit="cover" transition={150} accessibilityIgnoresInvertColors style={styles.picture} />
      ) : (
        <Text numberOfLines={5} {...dense} style={styles.text}>
          {m.text}
        </Text>
      )}
    </PressScale>
  );
}

const useStyles = makeStyles((c, scheme) => ({
  tile: {
    aspectRatio: 1,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.md,
    backgroundColor: scheme === 'light' ? buzzWarm(scheme, c).hotBg : c.surface2,
  },
  tall: { aspectRatio: 3 / 4 },
  picture: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  text: { padding: 10, textAlign: 'center', fontFamily: F.display, fontSize: 16, lineHeight: 21, color: c.text },
}));
