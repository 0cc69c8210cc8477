import { LinearGradient } from 'expo-linear-gradient';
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

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

export const HeroPhoto = memo(function HeroPhoto({ uri, name, size, ring = 'rgba(255,255,255,0.85)', style }: HeroPhotoProps) {
  const [failed, setFailed] = useKeyedState(uri, false);
  return (
    <View accessible role="img" accessibilityLabel={name} style={[styles.circle, { width: size, height: size, borderRadius: size / 2, borderColor: ring }, style]}>
      {uri && !failed ? (
        <Image source={uri} contentFit="cover" contentPosition="top" cachePolicy="memory-disk" transition={160} onError={() => setFailed(true)} style={styles.fill} />
      ) : (
        <LinearGradient colors={gradFor(name)} start={START} end={END} style={styles.art}>
          <View style={[styles.gloss, { width: size * 0.6, height: size * 0.26, borderRadius: size }]} />
          <Text allowFontScaling={false} style={[styles.initials, { fontSize: 0.36 * size }]}>
            {initialsOf(name)}
          </Text>
        </LinearGradient>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  circle: { overflow: 'hidden', borderWidth: 3 },
  fill: { flex: 1 },
  art: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  gloss: { position: 'absolute', top: 2, backgroundColor: 'rgba(255,255,255,0.28)' },
  initials: { fontFamily: F.black, color: '#FFFFFF', textShadowColor: 'rgba(0,0,0,0.4)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 2 },
});
