/*
 * Draws a person's picture in a ringed circle, or their initials on two tones of colour when there
 * is no picture or it fails to load. The colours and the initials come from the name, so the
 * fallback needs no further data, and the name is also what a screen reader announces.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Image } from '@/platform/image';
import { F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { gradFor, initialsOf } from '../maArt';

interface HeroPhotoProps {
  uri: string | null;
  name: string;
  size: number;
  ring?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * All measures follow from size: 64 gives a radius of 32 and initials of about 23 points.
 */
export const HeroPhoto = memo(function HeroPhoto({ uri, name, size, ring = 'rgba(255,255,255,0.85)', style }: HeroPhotoProps) {
  const [colour, shade] = gradFor(name);
  // The failure is tied to the uri, so one broken picture does not keep the next from being tried.
  const [failed, setFailed] = useKeyedState(uri, false);
  return (
    <View accessible role="img" accessibilityLabel={name} style={[styles.circle, { width: size, height: size, borderRadius: size / 2, borderColor: ring }, style]}>
      {uri && !failed ? (
        <Image source={uri} contentFit="cover" contentPosition="top" cachePolicy="memory-disk" transition={160} onError={() => setFailed(true)} style={styles.fill} />
      ) : (
        <View style={[styles.art, { backgroundColor: shade }]}>
          <View style={[styles.lit, { backgroundColor: colour }]} />
          <Text allowFontScaling={false} style={[styles.initials, { fontSize: 0.36 * size }]}>
            {initialsOf(name)}
          </Text>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  circle: { overflow: 'hidden', borderWidth: 3 },
  fill: { flex: 1 },
  art: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  lit: { position: 'absolute', top: '-8%', left: '-8%', width: '100%', height: '100%', borderRadius: 999 },
  initials: { fontFamily: F.display, color: '#0E1A1F' },
});
