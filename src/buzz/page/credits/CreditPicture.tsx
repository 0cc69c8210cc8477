/*
 * Draws a credit's picture in a frame of the given size, or the first letter of its name when
 * there is no address or the image fails to load. The letter is taken with `Array.from`, which
 * splits by code point, so a character made of two UTF-16 units stays whole; an empty name leaves
 * the frame blank.
 */
import { Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { buzzThumbUrl } from '../../buzzImages';
import { buzzWarm } from '../../buzzWarm';
import type { BuzzCredit } from './credits';

interface CreditPictureProps {
  credit: BuzzCredit;
  width: number;
  height: number;
  /**
   * The corner radius; half the width makes a circle.
   */
  r: number;
}

/** A person's photo or a page's poster; the first letter where there is none. */
export function CreditPicture({ credit: { id, name, image_url }, width, height, r }: CreditPictureProps) {
  const styles = useStyles();
  // The flag is keyed by the address, so that one broken picture isn't held against the next.
  const [failed, setFailed] = useKeyedState(image_url, false);
  return (
    <View {...HIDDEN_ART} style={[styles.frame, { width, height, borderRadius: r }]}>
      {image_url && !failed ? (
        <Image key={id} source={buzzThumbUrl(image_url)} recyclingKey={id} contentFit="cover" transition={180} onError={() => setFailed(true)} style={{ width, height }} />
      ) : (
        <Text allowFontScaling={false} style={[styles.letter, { fontSize: Math.round(width * 0.4) }]}>
          {Array.from(name)[0]}
        </Text>
      )}
    </View>
  );
}

/**
 * The letter's size is set in the component as 40% of the width, rounded: 29 for a width of 72,
 * and 8 for 20.
 */
const useStyles = makeStyles((c, scheme) => ({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: 'rgba(255,138,0,0.14)' },
  letter: { fontFamily: F.display, color: buzzWarm(scheme, c).hotInk },
}));
