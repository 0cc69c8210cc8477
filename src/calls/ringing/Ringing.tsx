/*
 * Rings for one incoming call and turns the user's choice into what follows. Mounting starts the
 * sound, the time-out and the hold on the back button, and unmounting ends all three. Each button
 * goes through choose, which lets one press pass, gives the haptic and silences the ring. After
 * that accept asks for permissions and opens the call, decline tells the server, and message
 * declines and opens the chat. Both accept and decline call answerRing, so the store hears of
 * either outcome.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CallIcon } from '@/art/CallIcon';
import { threadHref } from '@/chat/openThread';
import { pushOnce } from '@/nav/pushOnce';
import { onBackButton } from '@/platform/backButton';
import { dense, fitOne } from '@/ui/fitText';
import { useAboveAll } from '@/ui/layers/overlay';
import { dropQuestions, pastQuestions } from '@/ui/layers/sheetQueue';
import { F } from '@/ui/tokens';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { ensureCallPermissions } from '../callPermissions';
import { CallsApi } from '../CallsApi';
import { AvatarStage } from '../chrome/AvatarStage';
import { CallBackdrop } from '../chrome/CallBackdrop';
import { CALL } from '../chrome/callColors';
import { answerRing, clearRing, type IncomingRing } from '../incomingCall';
import { callHaptic } from '../ongoingCall';
import { callPath } from '../rules/callPath';
import { RING_TIMEOUT_MS } from '../rules/negotiation';
import { RingButton } from './RingButton';
import { startRingtone } from './ringSounds';

const arriving = FadeIn.duration(220);
const leaving = FadeOut.duration(150);
/** However late a ring comes, it shows for this long. */
const LEAST_MS = 1000;

/**
 * The group flag is looked at first, so a group ring is named a video call whatever its video flag
 * says. The same words are shown on screen and read out in the Accept label.
 */
const kindOf = ({ group, video }: IncomingRing) => (group ? 'Quipzy group video call' : `Quipzy ${video ? 'video' : 'voice'} call`);

/** A friend calls: over everything, until it is answered, declined or rings out. */
export function Ringing({ ring }: { ring: IncomingRing }) {
  const { code, at, from, video, group } = ring;
  const { top, bottom } = useSafeAreaInsets();
  const kind = kindOf(ring);
  const [acting, setActing] = useState(false);
  // State disables the buttons only from the next render on; the ref already blocks a second press
  // that lands before it.
  const acted = useRef(false);
  // Holds the running ringtone's stop function, so that choose can silence it while the screen is
  // still up, for instance during the permission question.
  const silence = useRef(() => {});
  // Sheets step aside for it: a tap that was meant for one must not reach what lies below.
  const pointerEvents = useArrivalTouch() === 'none' ? 'box-only' : 'auto';
  useAboveAll();

  // A new code or start time runs the cleanup and begins again, with the ringtone restarted and
  // the time-out measured from the new time.
  useEffect(() => {
    const stop = startRingtone();
    silence.current = stop;
    // Only what is left of the ring time is waited for: a ring that is 4 seconds old gets
    // RING_TIMEOUT_MS less 4000, and one past its time gets LEAST_MS.
    const timer = setTimeout(() => clearRing(code), Math.max(LEAST_MS, RING_TIMEOUT_MS - (Date.now() - at)));
    // Back presses are reported as handled, so they don't move the screen below while it rings.
    const release = onBackButton(() => true);
    return () => {
      stop();
      clearTimeout(timer);
      release();
    };
  }, [code, at]);

  /** Only the first choice counts. */
  const choose = (feel: 'answer' | 'thud'): boolean => {
    if (acted.current) return false;
    acted.current = true;
    setActing(true);
    callHaptic(feel);
    silence.current();
    return true;
  };
  const accept = async (wantsVideo: boolean) => {
    if (!choose('answer')) return;
    dropQuestions();
    let withVideo = wantsVideo;
    let allowed = await ensureCallPermissions(withVideo);
    // If a video call's permissions are refused, the call is tried once more as voice, and
    // withVideo follows so that the path says the same. A group call has no voice form and is
    // declined instead.
    if (!allowed && withVideo && !group) {
      withVideo = false;
      allowed = await ensureCallPermissions(false);
    }
    answerRing(code);
    // For a group the caller's name stands for everyone, as in "meher & friends". The callee role
    // ends up as in=1 in the path.
    if (allowed) pushOnce(callPath(code, { video: withVideo, role: 'callee', group, name: group ? `${from.username} & friends` : from.username }));
    else CallsApi.decline(code).catch(() => {});
  };
  const decline = () => {
    if (!choose('thud')) return;
    // The ring is settled before the request goes out, so closing it doesn't wait for the network,
    // and a failed request changes nothing on screen.
    answerRing(code);
    CallsApi.decline(code).catch(() => {});
  };
  const message = () => {
    decline();
    pastQuestions(() => pushOnce(threadHref(from)));
  };

  // With 'box-only' the layer takes the touch itself, so its own buttons don't get it either;
  // 'none' would let it fall through to what lies below.
  return (
    <Animated.View pointerEvents={pointerEvents} entering={arriving} exiting={leaving} accessibilityViewIsModal aria-modal aria-live="assertive" style={styles.layer}>
      <CallBackdrop />
      <View style={[styles.head, { paddingTop: top + 36 }]}>
        <Text {...fitOne()} role="heading" style={styles.name}>
          @{from.username}
        </Text>
        <View style={styles.kind}>
          <CallIcon name={video ? 'video' : 'phone'} size={15} color={CALL.dim} />
          <Text {...dense} style={styles.words}>
            {kind}
          </Text>
        </View>
      </View>
      <View style={styles.middle}>
        <AvatarStage name={from.username} avatarUrl={from.avatarUrl} pulsing size={150} />
      </View>
      <Animated.View entering={arriving} style={[styles.actions, { paddingBottom: bottom + 34 }]}>
        <View style={styles.row}>
          <RingButton icon="message" caption="Message" label="Decline and send a message" disabled={acting} onPress={message} />
          {video && !group && <RingButton icon="phone" caption="Voice only" label="Answer as voice call" disabled={acting} onPress={() => void accept(false)} />}
        </View>
        <View style={styles.row}>
          <RingButton icon="phone-end" caption="Decline" label="Decline call" color={CALL.red} feelOn="heavy" disabled={acting} onPress={decline} />
          <RingButton
            icon={video ? 'video' : 'accept'}
            caption="Accept"
            label={`Accept ${kind}`}
            color={CALL.green}
            feelOn="medium"
            disabled={acting}
            onPress={() => void accept(video)}
          />
        </View>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The middle part takes all free height, which holds the buttons at the bottom edge. A row with a
 * single button keeps it on the left, so Message stays above Decline when there is no voice
 * choice.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: CALL.base },
  head: { alignItems: 'center', gap: 6, paddingHorizontal: 24 },
  name: { fontFamily: F.display, fontSize: 30, color: CALL.white },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  words: { fontFamily: F.semi, fontSize: 15, color: CALL.dim },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  actions: { gap: 26, paddingHorizontal: 40 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
