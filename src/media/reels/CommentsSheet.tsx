/*
 * Shows a panel of replies that slides up over a full-screen post, with a header, a list and a
 * composer. One shared value, y, holds how far the panel stands below its open place: arrival, the
 * drag on the header and departure write it, while the panel's shift and the backdrop's opacity
 * are read from it. Each way out goes through leave, which slides the panel down and calls onClose
 * only after that, so the parent has to keep the sheet mounted until then. The replies, the draft
 * and the sending state all come from useSheetReplies.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { type ComponentRef, useEffect, useRef } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View, useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { useLivePost } from '@/core/posts/livePosts';
import type { Comment } from '@/core/records/comment';
import { repliesTitle } from '@/feed/detail/RepliesHeading';
import { pushOnce } from '@/nav/pushOnce';
import { Empty } from '@/ui/Empty';
import { TypingInput } from '@/ui/TypingInput';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';
import { KeyboardSheet } from '@/ui/keyboard';
import { LayerFocus } from '@/ui/layers/LayerFocus';
import { useSheetBack } from '@/ui/layers/overlay';
import { RecyclingList } from '@/ui/RecyclingList';
import { SheetGrabber } from '@/ui/layers/SheetGrabber';
import { BODY_MAX_SCALE, DENSE_MAX_SCALE } from '@/ui/textScale';
import { F, mediaTokens } from '@/ui/tokens';
import { vc } from '../videoStyles';
import { Row } from './ReplyRow';
import { useSheetReplies } from './useSheetReplies';

interface CommentsSheetProps {
  postId: string;
  /** Called once it has gone. */
  onClose: () => void;
}

/**
 * A window 800 high gives a panel of 496, since 800 × 0.62 is rounded to a whole number.
 */
const SHARE_OF_HEIGHT = 0.62;
const MAX_LETTERS = 500;
/**
 * Either of these two is enough to close: the distance pulled down, or the speed in points per
 * second when the finger lifts.
 */
const CLOSING_PULL = 110;
const CLOSING_SPEED = 900;
const ARRIVE = { duration: 220, ...knowsCalm };
const LEAVE = { duration: 180, ...knowsCalm };
const RETURN = { duration: 160, ...knowsCalm };

/** What people answered to a full-screen post, and a place to answer. */
export function CommentsSheet({ postId, onClose }: CommentsSheetProps) {
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const panelH = Math.round(window.height * SHARE_OF_HEIGHT);
  // The heading counts from the live post and not from the loaded rows, so the two may differ. A
  // post that isn't held there counts as 0.
  const count = useLivePost(postId)?.comment_count ?? 0;
  const { replies, loading, error, reload, gone, text, setText, sending, send } = useSheetReplies(postId);

  // Whoever has just answered sees it.
  const list = useRef<FlashListRef<Comment>>(null);
  // Only the first row's id is watched: rows added further down leave the scroll position alone, a
  // new first row moves the list to the top.
  const newest = replies[0]?.id;
  // The ref is empty while the spinner or a message stands in for the list, hence the optional
  // call.
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: true }), [newest]);

  // Starting at the full panel height puts the panel below the edge on the first frame, with the
  // backdrop at opacity 1 - panelH / panelH = 0.
  const y = useSharedValue(panelH);
  useEffect(() => {
    y.set(withTiming(0, ARRIVE));
  }, [y]);
  // A worklet because the pan's handler calls it on the UI thread; the close button and the back
  // action call the same function from the JS thread.
  const leave = () => {
    'worklet';
    y.set(
      withTiming(panelH, LEAVE, (gone) => {
        // This gone is the animation's finished flag and hides the outer one about the post. It is
        // false when another write to y interrupts the slide, and then the sheet stays. onClose is
        // ordinary JS, so it has to be scheduled from here.
        if (gone) scheduleOnRN(onClose);
      }),
    );
  };
  const close = () => {
    haptic.tap();
    leave();
  };
  // Takes leave and not close, so going back gives no tap haptic.
  useSheetBack(true, leave);
  // The slide is only started here and the thread is pushed at once; onClose follows when the
  // slide ends. Encoding keeps a slash or question mark in an id from changing the route.
  const openThread = () => {
    close();
    pushOnce(`/post/${encodeURIComponent(postId)}`);
  };

  // Attached to the header alone, so dragging in the list scrolls it and doesn't move the panel.
  // It takes 8 points downwards to activate.
  const pull = usePanGesture({
    testID: 'replies-header',
    activeOffsetY: 8,
    onUpdate: ({ translationY }) => {
      'worklet';
      // An upward pull gives a negative translation, which is held at 0 so that the panel can't
      // rise above its open place.
      y.set(Math.max(0, translationY));
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      // A pull of 60 let go at 1000 points per second closes by speed; the same pull at 200 meets
      // neither limit and slides back to 0.
      if (y.get() > CLOSING_PULL || velocityY > CLOSING_SPEED) leave();
      else y.set(withTiming(0, RETURN));
    },
  });
  // Fades in step with the slide: at 248 of 496 the opacity is 0.5, on top of the backdrop
  // colour's own transparency.
  const dimming = useAnimatedStyle(() => ({ opacity: 1 - y.get() / panelH }));
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: y.get() }] }));
  const layer = useRef<ComponentRef<typeof View>>(null);
  // A draft of spaces counts as empty, and a reply on its way blocks a second press.
  const idle = text.trim() === '' || sending;
  // A post that is gone outranks the other states and also removes the composer and the thread
  // link. The spinner and the error show only while there are no replies, so a reload or a failure
  // with rows in view keeps the list. The close button lies beneath the panel and catches just the
  // touches outside it.
  return (
    <View ref={layer} accessibilityViewIsModal aria-modal style={vc.cover}>
      <LayerFocus layer={layer} />
      <Animated.View style={[vc.cover, vc.untouched, styles.dim, dimming]} />
      <KeyboardSheet style={styles.room}>
        <Pressable role="button" aria-label="Close replies" onPress={close} style={vc.cover} />
        <Animated.View style={[styles.panel, { height: panelH, paddingBottom: bottom + 8 }, sliding]}>
          <GestureDetector gesture={pull}>
            <View style={styles.header}>
              <SheetGrabber color="rgba(255,255,255,0.3)" />
              <View style={styles.headline}>
                <Text role="heading" maxFontSizeMultiplier={BODY_MAX_SCALE} style={styles.title}>
                  {repliesTitle(gone ? 0 : count)}
                </Text>
                {!gone && (
                  <Pressable role="link" hitSlop={8} onPress={openThread}>
                    <Text maxFontSizeMultiplier={BODY_MAX_SCALE} style={styles.link}>
                      Open full thread
                    </Text>
                  </Pressable>
                )}
              </View>
            </View>
          </GestureDetector>
          <View style={styles.body}>
            {gone ? (
              <Empty tone="dark" title="This post is gone" body="It was taken down while you were here." />
            ) : loading && replies.length === 0 ? (
              <ActivityIndicator color={mediaTokens.fg} style={styles.spinner} />
            ) : error !== null && replies.length === 0 ? (
              <Empty tone="dark" title="Couldn't load the replies" body={error} action={{ label: 'Try again', onPress: () => void reload() }} />
            ) : (
              <RecyclingList
                ref={list}
                data={replies}
                keyExtractor={({ id }) => id}
                renderItem={({ item }) => <Row c={item} />}
                keyboardShouldPersistTaps="handled"
                ListEmptyComponent={<Text style={styles.empty}>No replies yet. Start the banter.</Text>}
              />
            )}
          </View>
          {!gone && (
            <View style={styles.composer}>
              <TypingInput
                value={text}
                onChangeText={setText}
                placeholder="Post your reply"
                placeholderTextColor="rgba(255,255,255,0.5)"
                maxLength={MAX_LETTERS}
                multiline
                keyboardAppearance="dark"
                maxFontSizeMultiplier={DENSE_MAX_SCALE}
                aria-label="Reply"
                style={styles.input}
              />
              <Pressable
                role="button"
                aria-label="Send reply"
                hitSlop={8}
                disabled={idle}
                onPress={() => void send()}
                style={[styles.send, vc.center, idle && styles.idle]}
              >
                {sending ? <ActivityIndicator size="small" color={mediaTokens.ink} /> : <Icon name="send" size={18} color={mediaTokens.ink} />}
              </Pressable>
            </View>
          )}
        </Animated.View>
      </KeyboardSheet>
    </View>
  );
}

const LINE = 'rgba(255,255,255,0.16)';

/**
 * The body takes whatever height the header and composer leave. The input starts as high as the
 * send button, 38, and its growth ends at 110, which keeps a long draft from pushing the list
 * away.
 */
const styles = StyleSheet.create({
  dim: { backgroundColor: 'rgba(0,0,0,0.45)' },
  room: { justifyContent: 'flex-end' },
  panel: { borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden', backgroundColor: mediaTokens.sheet },
  header: { paddingHorizontal: 16, paddingBottom: 12, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: LINE },
  headline: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1, fontFamily: F.black, fontSize: 17, lineHeight: 23, color: mediaTokens.fg },
  link: { fontFamily: F.heavy, fontSize: 14, lineHeight: 20, color: mediaTokens.link },
  body: { flex: 1 },
  spinner: { marginTop: 24 },
  empty: { paddingTop: 28, textAlign: 'center', fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: 'rgba(255,255,255,0.7)' },
  composer: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 8,
    paddingTop: 8,
    paddingHorizontal: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: LINE,
  },
  input: {
    flex: 1,
    minHeight: 38,
    maxHeight: 110,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 19,
    fontFamily: F.medium,
    fontSize: 16,
    lineHeight: 21,
    color: mediaTokens.fg,
    backgroundColor: mediaTokens.surface,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  send: { width: 38, height: 38, borderRadius: 19, backgroundColor: mediaTokens.fg },
  idle: { opacity: 0.4 },
});
