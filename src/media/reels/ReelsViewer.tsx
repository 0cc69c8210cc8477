/*
 * Shows posts as a vertical stack of screen-high pages and owns the state they share: the current
 * index, zoom, hold, chrome, speed and the open comments. The feed hook supplies items, the pager
 * hook turns drags into page changes, and the stage hook moves the whole viewer when it opens or
 * closes. Pages report back through callbacks, mostly heeded only from the page on show. If the
 * opening tile could be measured, the first post can fly back to it; otherwise the viewer slides
 * down.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useReducer, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, useWindowDimensions } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rasaForError } from '@/art/mascot/Mascot';
import { prefetchImages } from '@/platform/image';
import { useActive, useStatusBar } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { outOfReach } from '@/ui/layers/outOfReach';
import { usePrefs } from '@/ui/prefs';
import { SafePart } from '@/ui/SafePart';
import { C } from '@/ui/tokens';
import { ratioOf } from '../mediaBoxes';
import { counterLabel } from '../mediaLabels';
import { morphRect } from '../morphRect';
import { autoAdvanceNext, pagerWindow, prefetchWindow } from '../pagerRules';
import { useFreeRotation } from '../useFreeRotation';
import { vc } from '../videoStyles';
import { BAR_H } from './BottomActionBar';
import { CommentsSheet } from './CommentsSheet';
import { EndPill } from './EndPill';
import { KeepAwake } from './KeepAwake';
import { MorphPicture } from './MorphPicture';
import { ReelPage } from './ReelPage';
import { ReelsTopBar } from './ReelsTopBar';
import { Slot } from './Slot';
import { CHROME_INITIAL, chromeReducer } from './chromeRules';
import type { WantedKind } from './mediaPages';
import { morphSource } from './morphRules';
import { useEndNote } from './useEndNote';
import { useMayPlay } from './useMayPlay';
import { usePageKeys } from './usePageKeys';
import { useReelsFeed } from './useReelsFeed';
import { useReelsPager } from './useReelsPager';
import { useStage } from './useStage';

/**
 * Route params are strings and any may be missing, so i and at go through Number with 0 as the
 * fallback.
 */
type ReelsParams = Partial<Record<'start' | 'i' | 'kind' | 'at', string>>;

const TITLES: Record<WantedKind, string> = { video: 'Videos', image: 'Photos', any: 'Posts' };
/** A window lower than this is a phone on its side. */
const LYING_HEIGHT = 500;
/** The end is told above the words of the last post. */
const CAPTION_ROOM = 150;

/** Posts with media over the whole screen, one under the other. */
export function ReelsViewer() {
  const { start, i, kind: asked, at } = useLocalSearchParams<ReelsParams>();
  // A kind that is missing or unknown counts as any.
  const kind: WantedKind = asked === 'image' || asked === 'video' ? asked : 'any';
  const { width: W, height: H } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  useStatusBar('light');

  const [current, setCurrent] = useState(0);
  const { items, loaded, hasMore, error, load, retry } = useReelsFeed(start, kind, current);
  // Undefined until the feed has items, hence the optional access below.
  const post = items[current];
  // The first video of the post on show. It decides whether the speed and mute buttons appear,
  // whether the screen may turn and whether it is kept awake.
  const video = post?.media.find(({ type }) => type === 'video');

  // While a photo is zoomed the pager is disabled, so a drag moves the photo and not the page.
  const [zoomed, setZoomed] = useState(false);
  // Set by the page while it is held; the top bar is gone for that time.
  const [held, setHeld] = useState(false);
  const [chrome, dispatch] = useReducer(chromeReducer, CHROME_INITIAL);
  const [rate, setRate] = useState(1);
  // The post whose comments are open, or null. While set, it stops the page keys and auto-advance
  // and takes the page and top bar out of a screen reader's reach.
  const [repliesOf, setRepliesOf] = useState<string | null>(null);

  // The media that the feed gave the viewer, and the tile they came from.
  const [photo, setPhoto] = useState(Number(i) || 0);
  // Measured once, on the first render, and only if the start post is already there. Items that
  // arrive later leave it null, and there is no flight from or to a tile.
  const [tile] = useState(() => (start !== undefined && items.length > 0 ? morphRect(start) : null));
  const media = items[0]?.media;
  // A video goes before photos, then the photo on show, then the first one. With three photos and
  // i=2 the third travels; i=9 finds nothing and falls back to the first.
  const travelling = media?.find(({ type }) => type === 'video') ?? media?.[photo] ?? media?.[0];
  const stage = useStage(H, tile !== null);

  const { endNote, tellEnd } = useEndNote();
  // An error is told before anything else, then that more is coming, then the end. Loading is
  // asked for in each case, so another pull also tries again after an error.
  const reachEnd = () => {
    tellEnd(error ?? (hasMore ? 'One moment, more is coming' : "That's all for now"));
    void load();
  };

  // Only the first post can return to the tile. The pager and the Close button share this test, so
  // both leave in the same way.
  const canBack = stage.grew && current === 0 && travelling !== undefined;
  const { gesture, offset, drag, turnTo } = useReelsPager({
    index: current,
    count: items.length,
    height: H,
    enabled: !zoomed,
    dismiss: stage.dismiss,
    canBack,
    flyBack: stage.flyBack,
    slideDown: stage.slideDown,
    onAtEnd: reachEnd,
    // Hold and zoom belong to the page that was left. A zoom that stayed set would keep the pager
    // disabled on the new page. The page action also brings hidden chrome back.
    onPage: (page) => {
      setCurrent(page);
      setHeld(false);
      setZoomed(false);
      dispatch({ type: 'page' });
    },
  });
  // The target is not limited here: from the first post a step of -1 asks turnTo for page -1.
  const step = (by: 1 | -1) => turnTo(current + by);
  const inFront = useActive();
  usePageKeys(inFront && repliesOf === null, step);

  const autoAdvance = usePrefs((prefs) => prefs.autoAdvance);
  const advance = () => {
    // Open comments or a pinned sheet hold the page, so it does not change under someone who reads
    // or chooses. Null means stay.
    const next = autoAdvanceNext(current, items.length, autoAdvance, repliesOf === null && chrome.pins === 0);
    if (next !== null) turnTo(next);
  };

  const mayPlay = useMayPlay();
  // Turning is allowed only for a video wider than it is high, and only while this screen is in
  // front.
  useFreeRotation(inFront && video !== undefined && ratioOf(video) > 1);
  // A window of 800 by 360 counts as a phone on its side; 1024 by 768 is wide too, but too high.
  const fullBleed = W > H && H < LYING_HEIGHT;

  useEffect(() => {
    // Only the first media of each post is fetched ahead. The assertions need prefetchWindow to
    // stay inside items and each post to have at least one media.
    const ahead = prefetchWindow(current, items.length).map((k) => items[k]!.media[0]!);
    // A photo is fetched itself, other media by their thumb; without a thumb the empty array adds
    // nothing. A failed prefetch is ignored, as nothing waits for it.
    const pictures = ahead.flatMap(({ type, thumb, url }) => (type === 'image' ? url : (thumb ?? [])));
    if (pictures.length) prefetchImages(pictures).catch(() => {});
  }, [current, items]);

  // Opening and closing go through here so that the sheet and its pin on the chrome change
  // together. Setting repliesOf alone would leave the pin count wrong.
  const openReplies = (postId: string | null) => {
    setRepliesOf(postId);
    dispatch({ type: 'sheet', open: postId !== null });
  };
  return (
    <View accessibilityViewIsModal aria-modal style={styles.screen}>
      <Animated.View style={[vc.cover, styles.black, stage.styles.backdrop]} />
      <GestureDetector gesture={gesture}>
        <Animated.View style={[vc.cover, styles.stage, stage.styles.stage]}>
          {pagerWindow(current, items.length, 1, 1).map((k) => {
            // k is the place in the whole list, not in the window, so Slot can position by it and
            // k + 1 is the next post. The key is the post's id, so a page keeps its state while
            // the window moves along.
            const item = items[k]!;
            // Gates playing, holding, zooming and advancing, so a neighbour that is mounted early
            // cannot act on the viewer. Being reachable by a screen reader also needs the comments
            // closed.
            const here = k === current;
            return (
              <Slot key={item.id} k={k} H={H} here={here && repliesOf === null} offset={offset} drag={drag}>
                <SafePart source="reel" of={item}>
                  <ReelPage
                    post={item}
                    width={W}
                    height={H}
                    playing={mayPlay && here}
                    startIndex={item.id === start ? Number(i) || 0 : 0}
                    startAt={item.id === start ? Number(at) || 0 : 0}
                    rate={rate}
                    chrome={chrome.visible}
                    fullBleed={fullBleed}
                    held={here && held}
                    onEnded={here && autoAdvance ? advance : undefined}
                    onHold={here ? setHeld : undefined}
                    onTap={() => dispatch({ type: 'mediaTap' })}
                    onZoom={(now) => here && setZoomed(now)}
                    onPhoto={(index) => k === 0 && setPhoto(index)}
                    onPastEnd={() => turnTo(k + 1)}
                    onComment={openReplies}
                    onPin={(open) => dispatch({ type: 'sheet', open })}
                  />
                </SafePart>
              </Slot>
            );
          })}
          {items.length === 0 &&
            (loaded ? (
              <View style={[vc.cover, vc.center]}>
                {error ? (
                  <Empty
                    tone="dark"
                    rasa={rasaForError(error)}
                    title="Couldn't load this"
                    body={error}
                    action={{ label: 'Try again', onPress: () => void retry() }}
                  />
                ) : (
                  <Empty tone="dark" rasa="adbhuta" title="Nothing to watch yet" body="Post a photo or a video, and it plays here." />
                )}
              </View>
            ) : (
              <ActivityIndicator size="large" color={C.white} style={vc.cover} />
            ))}
        </Animated.View>
      </GestureDetector>
      {stage.grew && current === 0 && travelling && tile && (
        <MorphPicture media={travelling} from={morphSource(tile, ratioOf(travelling), W, H)} {...stage.morph} />
      )}
      {!held && (
        <Animated.View
          pointerEvents="box-none"
          {...outOfReach(repliesOf !== null)}
          onTouchStart={() => dispatch({ type: 'chromeTap' })}
          style={[styles.top, { top: top + 8 }, stage.styles.topBar]}
        >
          <ReelsTopBar
            title={TITLES[kind]}
            place={items.length > 0 ? counterLabel(current, items.length) : ''}
            onStep={step}
            onClose={canBack ? stage.flyBack : stage.slideDown}
            rate={video && rate}
            onRate={setRate}
          />
        </Animated.View>
      )}
      {endNote && <EndPill text={endNote} bottom={bottom + BAR_H + CAPTION_ROOM} />}
      {repliesOf !== null && <CommentsSheet postId={repliesOf} onClose={() => openReplies(null)} />}
      {mayPlay && video && <KeepAwake />}
    </View>
  );
}

/**
 * screen and stage clip what leaves them, since the neighbouring pages lie a full height above and
 * below.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  black: { backgroundColor: 'black' },
  stage: { overflow: 'hidden', backgroundColor: 'black' },
  top: { position: 'absolute', left: 12, right: 12 },
});
