/*
 * Shows a card with a title bar, the inline player and buttons for leaving to the site or to full
 * screen. Messages from `EmbedFrame` run through `hear`, which hands them to `useEmbed` and then
 * handles loading and the full screen's start. While the video plays, a timer pauses it once it is
 * mostly scrolled away. After a failure the fallback takes the player's place and the full screen
 * button goes.
 */
import { type ComponentRef, memo, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, Text, View, useWindowDimensions } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { openLink } from '@/feed/openLink';
import { pressHaptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { C, slopFor, typo } from '@/ui/tokens';
import { vc } from '../videoStyles';
import { EmbedFallback } from './EmbedFallback';
import { EmbedFrame } from './EmbedFrame';
import { EMBED_SITES, type EmbedVideo, embedThumb, isTall, linkStart, watchUrl } from './embedLinks';
import { inlineEmbedSize } from './embedSize';
import { FullscreenEmbed } from './FullscreenEmbed';
import type { PlayerMessage } from './playerMessages';
import { useEmbed } from './useEmbed';

interface EmbedPlayerProps {
  /** Its name on the embed bus: one for each place in which the link stands. */
  id: string;
  video: EmbedVideo;
  title?: string | null;
  /** The room there is. */
  width: number;
  /** Puts the link's card back. */
  onClose: () => void;
  thumb?: string | null;
}

const LEAST_WIDTH = 260;
const CHECK_MS = 600;
const LEAST_VISIBLE = 0.3;
/**
 * How long full screen waits for the player to tell its time.
 */
const TIME_WAIT_MS = 400;

/** A YouTube or Vimeo video that plays inside a post or a message. */
export const EmbedPlayer = memo(function EmbedPlayer({ id, video, title, width, onClose, thumb }: EmbedPlayerProps) {
  const styles = useStyles();
  const { text } = useColors();
  const window = useWindowDimensions();
  const site = EMBED_SITES[video.kind];
  const size = inlineEmbedSize(isTall(video), width, window.height);
  const { frame, playing, failed, pause, follow, fail } = useEmbed(id);
  // Ends with the `ready` message, or for Vimeo already when the page has loaded.
  const [loading, setLoading] = useState(true);

  const box = useRef<ComponentRef<typeof View>>(null);
  // Measures by timer, since scrolling a parent doesn't render this component; it runs just while
  // the video plays.
  useEffect(() => {
    if (!playing) return;
    const check = () =>
      box.current?.measureInWindow((_x, y, _w, h) => {
        // In a window 800 high, a player 200 high at y = -150 shows 50, a share of 0.25, and is
        // paused; at y = 700 it shows 100 and plays on. Fully outside, the result is zero or
        // negative, which pauses too.
        const visible = Math.min(y + h, window.height) - Math.max(y, 0);
        // A height of 0 means there is nothing measured to judge, and it would divide by zero.
        if (h > 0 && visible / h < LEAST_VISIBLE) frame.current?.pause();
      });
    const timer = setInterval(check, CHECK_MS);
    return () => clearInterval(timer);
  }, [playing, frame, window.height]);

  /** Seconds; null while the full screen is closed. */
  const [fullStart, setFullStart] = useState<number | null>(null);
  // Also tells whether an answer is awaited: undefined means that a `time` message has no full
  // screen to open.
  const timeWait = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, the timer could still fire after the card is gone.
  useEffect(() => () => clearTimeout(timeWait.current), []);
  // Reached by the player's answer or by the timer, whichever is first. Clearing the timer keeps
  // the other from opening it again, and 12.7 seconds become 12.
  const openFull = (seconds: number) => {
    clearTimeout(timeWait.current);
    timeWait.current = undefined;
    setFullStart(Math.max(0, Math.floor(seconds)));
  };
  // The timer has to be set before `askTime`, because the browser's frame answers within that call
  // and `hear` ignores the time when no timer is set. The inline player is paused so that the two
  // don't sound together.
  const goFull = () => {
    clearTimeout(timeWait.current);
    // The last argument goes to `openFull`, so a player that stays silent opens from the
    // beginning.
    timeWait.current = setTimeout(openFull, TIME_WAIT_MS, 0);
    frame.current?.askTime();
    pause();
  };

  // `follow` comes first and gets each message, so the state in `useEmbed` is current before
  // anything opens.
  const hear = (message: PlayerMessage) => {
    follow(message);
    if (message.e === 'ready') setLoading(false);
    if (message.e === 'time' && timeWait.current !== undefined) openFull(message.t ?? 0);
  };
  // Builds a press handler that pauses before it acts, since closing can remove the player and a
  // link can cover it.
  const leave = (action: () => void) => () => {
    pause();
    action();
  };
  // A tall video may be narrower than the title and buttons need: a player 200 wide with room for
  // 350 gets a card of 260, with room for 240 one of 240.
  return (
    <Animated.View entering={FadeIn.duration(180)} style={[styles.card, { width: Math.max(size.width, Math.min(width, LEAST_WIDTH)) }]}>
      <View style={styles.bar}>
        <Icon name={site.icon} size={20} color={site.color} />
        <Text numberOfLines={1} style={styles.title}>
          {title || site.name}
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close player"
          hitSlop={slopFor(32)}
          onPress={() => pressHaptic(leave(onClose), 'tick')}
          style={styles.close}
        >
          <Icon name="close" size={18} color={text} />
        </Pressable>
      </View>
      <View ref={box} style={[styles.frame, size]}>
        {failed ? (
          <EmbedFallback video={video} {...size} thumb={thumb || embedThumb(video)} />
        ) : (
          <>
            <EmbedFrame
              ref={frame}
              video={video}
              start={linkStart(video)}
              autoplay
              title={title || site.name}
              onMessage={hear}
              onLoad={() => video.kind === 'vimeo' && setLoading(false)}
              onFail={fail}
              style={size}
            />
            {loading && <ActivityIndicator color={C.white} style={[vc.cover, vc.untouched]} />}
          </>
        )}
      </View>
      <View style={styles.actions}>
        <Pressable
          accessibilityRole="link"
          onPress={() => pressHaptic(leave(() => void openLink(watchUrl(video))))}
          style={[styles.action, failed && { backgroundColor: EMBED_SITES.youtube.color }]}
        >
          <Icon name="external" size={18} color={failed ? C.white : text} />
          <Text style={[styles.label, failed && { color: C.white }]}>Open in {site.name}</Text>
        </Pressable>
        {!failed && (
          <Pressable accessibilityRole="button" onPress={() => pressHaptic(goFull)} style={styles.action}>
            <Icon name="expand" size={18} color={text} />
            <Text style={styles.label}>Full screen</Text>
          </Pressable>
        )}
      </View>
      <FullscreenEmbed
        id={`${id}:full`}
        video={video}
        title={title}
        thumb={thumb}
        start={fullStart}
        onClose={() => setFullStart(null)}
      />
    </Animated.View>
  );
});

/**
 * The frame is black in every theme, so bars beside the video don't show the card's colour.
 */
const useStyles = makeStyles((c) => ({
  card: { overflow: 'hidden', borderRadius: 18, backgroundColor: c.surface2 },
  bar: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, paddingRight: 6 },
  title: { ...typo.captionStrong, flex: 1, color: c.text },
  close: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  frame: { alignSelf: 'center', backgroundColor: 'black' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 8 },
  action: {
    minHeight: 44,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: c.surface,
  },
  label: { ...typo.captionStrong, color: c.text },
}));
