import { Image, type ImageStyle, type StyleProp } from 'react-native';

interface CardImageProps {
  /** An address, or a picture of the app's own. */
  source: string | number;
  /** Whole, instead of filling its frame. */
  whole?: boolean;
  style: StyleProp<ImageStyle>;
  /** Loaded, or failed to. */
  onSettled?: () => void;
}

/**
 * A picture on a card that is captured. The app's usual pictures may lie in the memory of Android's graphics chip,
 * where a capture can't read them and fails.
 */
export const CardImage = ({ source, whole = false, style, onSettled }: CardImageProps) => (
  <Image
    source={typeof source === 'string' ? { uri: source } : source}
    resizeMode={whole ? 'contain' : 'cover'}
    fadeDuration={0}
    accessible={false}
    style={style}
    onLoad={onSettled}
    onError={onSettled}
  />
);
