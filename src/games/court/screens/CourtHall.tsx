/*
 * Draws the courtroom from the state of a room, laid out in the units of a 360 by 408 picture and
 * scaled to the given width. Layers follow the order of the markup: the back picture, the people
 * and the light, the front picture over them, then the labels and the clock. Small helpers place
 * faces, texts and rows around centre points, so the markup holds only picture coordinates. The
 * light is a component of its own, with an animation that runs apart from the room's data.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { CountdownRing } from '@/motion/CountdownRing';
import { PulseGlow } from '@/motion/PulseGlow';
import { useLoopGate } from '@/motion/useLoopGate';
import { Image } from '@/platform/image';
import { GameAvatar } from '@/games/rooms/lobby/GameAvatar';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { judgeVotes } from '../courtRules';
import { inGallery } from './inGallery';
import type { CourtTable } from './useCourt';

interface CourtHallProps {
  room: CourtTable;
  /**
   * Subtracted from the phase's end before the ring counts down to it.
   */
  offset: number;
  nameOf: (id: string) => string;
  width: number;
  height: number;
}

const BACK = require('../../../../assets/games/court/back.webp');
const FRONT = require('../../../../assets/games/court/front.webp');
/** The size of the pictures. */
const WIDTH = 360;
/**
 * In picture units: multiply by the scale to get the drawn height.
 */
export const HALL_HEIGHT = 408;
/** Where the accused stands, and tomatoes land. */
export const DOCK = { x: 180, y: 214 };
/**
 * A radius, so the dock is 76 units wide and leaves a rim around the face of 68.
 */
const RING = 38;
/**
 * People beyond this number appear only as a count in the jury line.
 */
const SHOWN = 8;

/** The room with everybody in their place. */
export const CourtHall = memo(function CourtHall({ room, offset, nameOf, width, height }: CourtHallProps) {
  // Only the width sets the scale; `height` just crops the hall. At a width of 540 the scale is
  // 1.5, and the dock's centre lies at 270, 321.
  const k = width / WIDTH;
  const { roles, judge, accused, phase, phaseEndsAt, phaseSecs, trial, votes } = room;
  // `x` and `y` are the centre, so half the size comes off before scaling. Somebody missing from
  // `room.faces` gets a stock mascot and isn't shown as offline.
  const face = (id: string, x: number, y: number, size: number, opacity = 1) => {
    const player = room.faces.find((known) => known.id === id);
    return (
      <View key={id} style={[styles.face, { left: (x - size / 2) * k, top: (y - size / 2) * k, opacity }]}>
        <GameAvatar id={id} mascot={player?.mascot ?? '03-grinning'} photo={player?.photo} size={size * k} color="#0E1A1F" offline={player?.online === false} />
      </View>
    );
  };
  // Here `x` is the centre but `y` the top edge, unlike in `face`.
  const text = (words: string, x: number, y: number, w: number, style: object) => (
    <Text {...fitOne(0.6, 1)} style={[styles.text, { left: (x - w / 2) * k, top: y * k, width: w * k }, style]}>
      {words}
    </Text>
  );
  const row = (ids: readonly string[], x: number, y: number, size: number, step: number) =>
    ids.map((id, i) => face(id, x + (i - (ids.length - 1) / 2) * step, y, size));
  // Empty both before the deal and when the accused defends alone, so the labels below also check
  // `roles`.
  const defence = roles?.defenders ?? [];
  const gallery = inGallery(room);
  // Centres on those who are drawn, not on the whole gallery: three stand at 138, 180 and 222, and
  // a full row of eight runs from 33 to 327.
  const spots = Math.min(SHOWN, gallery.length);

  return (
    <View style={[styles.hall, { width, height }]}>
      <Image source={BACK} style={[styles.picture, { width, height: HALL_HEIGHT * k }]} />
      {face(judge, 180, 72, 82)}
      <Spotlight k={k} />
      <View style={[styles.face, { left: (DOCK.x - RING) * k, top: (DOCK.y - RING) * k }]}>
        <PulseGlow active={phase === 'consent' || phase === 'statement'} color="#FFC800" radius={RING * k}>
          <View style={[styles.dock, { width: 2 * RING * k, height: 2 * RING * k, borderRadius: RING * k }]}>
            {!accused && <Text style={styles.nobody}>❔</Text>}
          </View>
        </PulseGlow>
      </View>
      {accused && face(accused, DOCK.x, DOCK.y, 68)}
      {roles && row(roles.prosecutors, 56, 274, 44, 44)}
      {row(defence, 304, 274, 44, 44)}
      {gallery.slice(0, SHOWN).map(({ id, away }, i) => face(id, 180 + (i - (spots - 1) / 2) * 42, 360, 40, away ? 0.4 : 1))}
      <Image source={FRONT} style={[styles.picture, { width, height: HALL_HEIGHT * k }]} />

      {text('HON. JUDGE', 180, 138, 88, styles.over)}
      {text(nameOf(judge), 180, 149, 86, styles.plate)}
      {text('THE ACCUSED', 180, 260, 84, styles.over)}
      {text(accused ? nameOf(accused) : 'To be decided', 180, 271, 84, accused ? styles.plate : styles.nameless)}
      {text('PROSECUTION', 56, 309, 92, styles.cloth)}
      {text(roles && !defence.length ? 'SELF-DEFENCE' : 'DEFENCE', 304, 309, 92, styles.cloth)}
      {roles && text(roles.prosecutors.map(nameOf).join(', ') || '—', 62, 337, 112, styles.names)}
      {roles && text((defence.length ? defence : [roles.accused]).map(nameOf).join(', '), 298, 337, 112, styles.names)}
      {text(juryLine(room, gallery.length, phase === 'vote' ? votes.count : null), 180, 390, 330, styles.jury)}
      {phaseEndsAt > 0 && phaseSecs > 0 && (
        <View style={[styles.clock, { top: 44 * k }]}>
          <CountdownRing
            size={50}
            stroke={5}
            color="#FFC800"
            total={phaseSecs}
            endsAt={phaseEndsAt - offset}
            runKey={`${phase}-${trial}-${phaseEndsAt}`}
            urgentAt={5}
          />
        </View>
      )}
    </View>
  );
});

/**
 * Eleven people and three votes give 'JURY · +3 · 3 voted'. A null count hides the last part,
 * while 0 still shows.
 */
function juryLine({ roles }: CourtTable, people: number, voted: number | null): string {
  const rest = people > SHOWN ? ` · +${people - SHOWN}` : '';
  const count = voted === null ? '' : ` · ${voted} voted`;
  // Only an empty gallery can name the judge as the voter, and only once roles are dealt.
  if (!people) return (roles && judgeVotes(roles) ? 'JUDGE VOTES' : 'JURY') + count;
  return `JURY${rest}${count}`;
}

/** A breathing cone of light. */
function Spotlight({ k }: { k: number }) {
  const breathes = useLoopGate();
  const glow = useSharedValue(0.55);
  useEffect(() => {
    // When the gate closes, the cleanup stops the loop and the light stays at the opacity it had
    // reached.
    if (!breathes) return;
    // -1 repeats without end and `true` plays every other run backwards, so the light swells and
    // fades instead of jumping back.
    glow.set(withRepeat(withTiming(0.8, { duration: 1400 }), -1, true));
    return () => cancelAnimation(glow);
  }, [breathes, glow]);
  const breathing = useAnimatedStyle(() => ({ opacity: glow.get() }));
  // 98 plus half of 164 is 180, which puts the cone's middle over the dock; move both together.
  return (
    <Animated.View style={[styles.light, { left: 98 * k, top: 168 * k }, breathing]}>
      <Svg width={164 * k} height={130 * k} viewBox="0 0 164 130">
        <Defs>
          <LinearGradient id="lamp" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#FFE9A3" stopOpacity={0.55} />
            <Stop offset="1" stopColor="#FFE9A3" stopOpacity={0.1} />
          </LinearGradient>
        </Defs>
        <Path d="M58 0H106L158 122Q82 138 6 122Z" fill="url(#lamp)" />
      </Svg>
    </Animated.View>
  );
}

/**
 * Font sizes are fixed and don't follow the scale, whereas the boxes set inline do.
 */
const styles = StyleSheet.create({
  hall: { overflow: 'hidden', backgroundColor: '#3A2148' },
  picture: { position: 'absolute', left: 0, top: 0 },
  face: { position: 'absolute' },
  light: { position: 'absolute', pointerEvents: 'none' },
  dock: { alignItems: 'center', justifyContent: 'center', borderWidth: 4, borderColor: '#FFC21A', backgroundColor: '#FFE27A' },
  nobody: { fontSize: 34, lineHeight: 44 },
  text: { position: 'absolute', textAlign: 'center' },
  over: { fontFamily: F.black, fontSize: 9, lineHeight: 12, letterSpacing: 0.6, color: '#5A3200' },
  plate: { fontFamily: F.display, fontSize: 14, lineHeight: 17, color: '#0E1A1F' },
  nameless: { fontFamily: F.heavy, fontSize: 11.5, lineHeight: 17, color: '#0E1A1F' },
  cloth: { fontFamily: F.black, fontSize: 11, lineHeight: 16, letterSpacing: 0.4, color: '#FFFFFF' },
  names: { fontFamily: F.heavy, fontSize: 11, lineHeight: 15, color: '#FFFFFF' },
  jury: { fontFamily: F.black, fontSize: 12, lineHeight: 16, letterSpacing: 0.8, color: '#FFFFFF' },
  clock: { position: 'absolute', right: 10 },
});
