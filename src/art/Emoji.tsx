import { memo, type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { HIDDEN_ART } from './hiddenArt';
import { QZIcon, qzIconFor } from './QZIcon';
import { VECTOR_EMOJI } from './drawings/vectorEmoji';

interface EmojiProps {
  e: string;
  size?: number;
  /** Pops it in, unless the phone is calm. */
  animate?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Keeps one style object a size, so that lists of emoji make none. */
function bySize<Style>(build: (size: number) => Style): (size: number) => Style {
  const made = new Map<number, Style>();
  return (size) => {
    const known = made.get(size);
    if (known) return known;
    const style = build(size);
    made.set(size, style);
    return style;
  };
}

const boxStyle = bySize((size): ViewStyle => ({ width: size, height: size, alignItems: 'center', justifyContent: 'center' }));
const textStyle = bySize((size): TextStyle => ({ fontSize: Math.round(0.8 * size), lineHeight: size, textAlign: 'center', includeFontPadding: false }));

function picture(e: string, size: number): ReactNode {
  const icon = qzIconFor(e);
  if (icon) return <QZIcon name={icon} size={size} />;
  const Vector = VECTOR_EMOJI.get(e);
  if (Vector) return <Vector size={size} />;
  return (
    <Text allowFontScaling={false} style={textStyle(size)}>
      {e}
    </Text>
  );
}

function PoppingBox({ size, animate, style, children }: { size: number; animate: boolean; style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const calm = useCalm();
  const scale = useSharedValue(1);
  useEffect(() => {
    if (animate && !calm) scale.set(withSequence(withTiming(1.3, { duration: 120 }), withSpring(1, { damping: 9, stiffness: 220, mass: 1 })));
  }, [animate, calm, scale]);
  const popped = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View style={[boxStyle(size), style, popped]} {...HIDDEN_ART}>
      {children}
    </Animated.View>
  );
}

/** An emoji as the app's own art where there is some, else as text. */
const ZapEmoji = memo(function ZapEmoji({ e, size = 24, animate = false, style }: EmojiProps) {
  // Once it has popped it keeps that box, so that the picture inside is never built anew.
  const [pops, setPops] = useState(animate);
  if (animate && !pops) setPops(true);

  if (pops) {
    return (
      <PoppingBox size={size} animate={animate} style={style}>
        {picture(e, size)}
      </PoppingBox>
    );
  }
  return (
    <View style={[boxStyle(size), style]} {...HIDDEN_ART}>
      {picture(e, size)}
    </View>
  );
});

export const Emoji = ZapEmoji;

/** The emoji's code points in hexadecimal, joined with "_". */
export const codepoints = (text: string): string =>
  Array.from(text, (character) => character.codePointAt(0)?.toString(16))
    .filter((point) => point !== 'fe0f')
    .join('_');
