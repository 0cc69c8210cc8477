/*
 * Shows a film's picture, or painted art when there is none or it fails to load. With reveal the
 * card starts invisible and waits until it has something to show, then fades in with a slight zoom
 * and a sweep of light. A timer bounds that wait. The effects drive three shared values, and the
 * animated styles turn those into opacity, scale and the place of the light.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useLatest } from '@/motion/useLatest';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { initialsOf } from '../maArt';
import { PosterArt } from './PosterArt';

interface MoviePosterProps {
  uri: string | null;
  title: string;
  width: number;
  round?: number;
  /** It comes in with a sweep of light, once. */
  reveal?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Writes the whole title on art of our own. */
  label?: boolean;
}

/**
 * The longest a revealed card stays invisible while its picture is still loading.
 */
const LATEST_MS = 2500;
const TITLE_SIZE = 14.5;
const START = { x: 0, y: 0 };
const SHINE = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.32)', 'rgba(255,255,255,0)'] as const;
const out = Easing.out(Easing.cubic);

export const MoviePoster = memo(function MoviePoster({ uri, title, width, round = 12, reveal = false, style, label = false }: MoviePosterProps) {
  const calm = useLatest(useCalm());
  const [failed, setFailed] = useKeyedState(uri, false);
  const [loaded, setLoaded] = useKeyedState(uri, false);
  // The name of the film last revealed. Effects can run again for the same film, and this keeps
  // the entrance from being repeated.
  const done = useRef<string>(undefined);
  // Posters are 2 to 3: a width of 116 gives a height of 174.
  const height = Math.round(width * 1.5);
  // A failed picture counts as none, which switches the card to the painted art.
  const picture = uri && !failed ? uri : null;
  const shown = useSharedValue(reveal ? 0 : 1);
  const zoom = useSharedValue(1);
  const sweep = useSharedValue(0);
  const name = uri ?? title;
  // Painted art has nothing to load and is ready at once. A failure also ends the wait, because it
  // turns picture into null.
  const ready = reveal && (loaded || !picture);

  useEffect(() => {
    if (!ready || done.current === name) return;
    done.current = name;
    shown.set(withTiming(1, { duration: calm.current ? 180 : 200, ...knowsCalm }));
    // In calm mode the fade is the whole entrance; zoom and sweep keep their resting values.
    if (calm.current) return;
    zoom.set(1.1);
    zoom.set(withTiming(1, { duration: 620, easing: out }));
    sweep.set(0);
    // The light starts 160 ms after the fade and ends at 920 ms, later than the zoom, which takes
    // 620 ms.
    sweep.set(withDelay(160, withTiming(1, { duration: 760, easing: out })));
  }, [ready, name, calm, shown, zoom, sweep]);
  // This brings in the opacity alone and leaves `done` untouched, so a picture that loads later
  // still gets its zoom and light. If loading fails, picture changes, the cleanup stops the timer
  // and the effect above takes over.
  useEffect(() => {
    if (!reveal || !picture) return;
    const timer = setTimeout(() => shown.set(withTiming(1, { duration: 200, ...knowsCalm })), LATEST_MS);
    return () => clearTimeout(timer);
  }, [reveal, picture, shown]);

  const coming = useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ scale: zoom.get() }] }));
  const sweeping = useAnimatedStyle(() => {
    const at = sweep.get();
    // The light is hidden at both ends of its run. For a width of 116 it travels from about -81 to
    // 151, so it enters and leaves beyond the card's edges.
    return { opacity: at > 0 && at < 1 ? 1 : 0, transform: [{ translateX: (at * 2 - 0.7) * width }, { rotate: '20deg' }] };
  });
  // The strip of light is half as tall again as the card and starts a quarter of its height above
  // it, so that its tilted ends stay out of sight; the card clips the rest.
  return (
    <Animated.View
      accessible
      role="img"
      accessibilityLabel={`${title} poster`}
      style={[styles.card, { width, height, borderRadius: round }, style, coming]}
    >
      {picture ? (
        <Image
          source={picture}
          recyclingKey={picture}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={reveal ? 0 : 160}
          onLoad={() => setLoaded(true)}
          onError={() => setFailed(true)}
          style={styles.fill}
        />
      ) : (
        <Painted title={title} width={width} label={label} />
      )}
      {reveal && (
        <Animated.View style={[styles.shine, { width: width * 0.45, height: height * 1.5, top: -height * 0.25 }, sweeping]}>
          <LinearGradient colors={SHINE} start={START} end={{ x: 1, y: 0 }} style={styles.fill} />
        </Animated.View>
      )}
    </Animated.View>
  );
});

/** A hand-painted one, with a cream band for its name: the letters alone where it is small. No word is broken. */
function Painted({ title, width, label }: Pick<MoviePosterProps, 'title' | 'width' | 'label'>) {
  // The width decides what is written: the title needs a label and at least 90, from 48 up the
  // initials are used, and anything smaller shows art without a band.
  const named = label && width >= 90;
  // The longest word sets the size of the type. At a width of 116, eleven letters still get the
  // full 14.5, while twelve get 160.08 / 12, about 13.3.
  const longest = Math.max(...title.split(' ').map((word) => word.length));
  return (
    <>
      <PosterArt title={title} />
      {width >= 48 && (
        <View style={styles.band}>
          <Text numberOfLines={named ? 2 : 1} allowFontScaling={false} style={[styles.title, named ? { fontSize: Math.min(TITLE_SIZE, (1.38 * width) / longest) } : styles.initials]}>
            {named ? title : initialsOf(title)}
          </Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', backgroundColor: '#2A1A10' },
  fill: { flex: 1 },
  shine: { position: 'absolute', left: 0, pointerEvents: 'none' },
  band: { position: 'absolute', right: 0, bottom: 0, left: 0, paddingHorizontal: 5, paddingVertical: 4, borderTopWidth: 2.5, borderColor: '#0E1A1F', backgroundColor: '#FFF3D6' },
  title: { fontFamily: F.display, fontSize: TITLE_SIZE, lineHeight: 17, textAlign: 'center', color: '#0E1A1F' },
  initials: { fontSize: 13, lineHeight: 15 },
});
