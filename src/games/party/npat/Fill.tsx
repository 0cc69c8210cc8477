/*
 * Lets a player type one answer per category, all with the same first letter, until the clock ends
 * or somebody calls STOP. Each change goes into a ref and into state, and a pause in typing sends
 * the answers to the room; one more save comes shortly before the end. STOP sends the answers
 * along with the call. Once the room lists the player as done, the fields are locked and nothing
 * more is saved. The room's copy is what the fields start from, so a board mounted again picks up
 * what was kept.
 */
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { firstLetters } from '@/core/firstLetters';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { useLastMoment } from '@/games/rooms/stage/useLastMoment';
import { WaitingFlame } from '@/games/rooms/stage/WaitingFlame';
import { DaubSplash } from '@/motion/DaubSplash';
import { PopIn } from '@/motion/PopIn';
import { useLatest } from '@/motion/useLatest';
import { useShake } from '@/motion/useShake';
import { useTrigger } from '@/motion/useTrigger';
import { useActive } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { sfx } from '@/ui/sound/sfx';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { TypingInput } from '@/ui/TypingInput';
import { CAT_LABEL, NPAT_CATS, type NpatCat } from '../partyModes';
import type { AnswerMap } from '../partyState';
import type { BoardProps } from '../room/usePartyRoom';
import { CAT_EMOJI } from './catEmoji';

/**
 * Limits both the field itself and the text that is kept from it.
 */
const MAX = 30;
/**
 * Counted from the last key. With keys at 0, 300 and 500 ms there is one save, at 1100 ms.
 */
const TYPING_MS = 600;
/** Later than elsewhere: only the last letters aren't kept yet. */
const LAST_SAVE_MS = 400;

/** Four words against the clock. What is typed is kept by the room, so that nothing is lost at the end. */
export function Fill({ room, me, plays, offset, play }: BoardProps) {
  const npat = room.npat!;
  const { letter, done, stopBy } = npat;
  const { style, shake } = useShake();
  const focused = useActive();
  const [typed, setTyped] = useState<AnswerMap>(npat.mine);
  // The saves run from timers and need the newest text, even if the render that shows it hasn't
  // happened yet.
  const latest = useRef(typed);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const fields = useRef(new Map<NpatCat, ComponentRef<typeof TextInput> | null>());
  // Onlookers are locked as well, so `save` sends nothing for them.
  const locked = !plays || done.includes(me);

  // Called through `current`, so that a timer started earlier goes by the lock as it is when it
  // fires, not as it was when it was set.
  const save = useLatest(() => {
    if (!locked) play({ type: 'answers', answers: latest.current });
  });
  useLastMoment(room.endsAt - offset, () => save.current(), LAST_SAVE_MS);
  // A save still waiting is dropped with the board, or it would fire after the fields have gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Undefined while nobody has called, when the caller is the player, and when the caller is no
  // longer among the players. The alarm and the red line both hang on it.
  const stopper = stopBy !== null && stopBy !== me ? room.players.find(({ id }) => id === stopBy) : undefined;
  const alarm = () => {
    // On a screen that isn't active there is no buzz and no shake; the red line shows all the
    // same.
    if (!stopper || !focused) return;
    haptic.warn();
    sfx.play('buzz');
    shake(8);
  };
  useTrigger(stopper?.id, alarm, true);

  const type = (cat: NpatCat, text: string) => {
    // The ref comes first and the state is set from it, so that two quick changes in different
    // fields build on each other instead of one undoing the other.
    latest.current = { ...latest.current, [cat]: firstLetters(text, MAX) };
    setTyped(latest.current);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => save.current(), TYPING_MS);
  };
  // Spaces alone don't count as an answer. A wrong first letter does: the field warns about it,
  // but STOP stays open.
  const full = NPAT_CATS.every((cat) => typed[cat]?.trim());
  const stop = () => {
    haptic.thud();
    sfx.play('stamp');
    shake(6);
    // The waiting save is called off because the STOP carries the same answers, and two moves
    // would follow each other for nothing.
    clearTimeout(timer.current);
    play({ type: 'stop', answers: latest.current });
  };

  // The button needs every field filled. The count beside it tells how many have locked in, out of
  // all players in the room.
  const dock = plays && (
    <View style={styles.dock}>
      <Button3D label={locked ? 'LOCKED IN ✓' : 'STOP! 🛑'} tone="red" size="lg" disabled={locked || !full} onPress={stop} style={styles.fill} />
      <Text style={styles.count}>
        {done.length}/{room.players.length}
        {'\n'}locked in
      </Text>
    </View>
  );
  return (
    <BoardPage style={style} dock={dock}>
      <View style={styles.head}>
        <PopIn style={styles.square}>
          <DaubSplash trigger={letter} color={P.accent} />
          <Text allowFontScaling={false} style={styles.letter}>
            {letter}
          </Text>
        </PopIn>
        <View style={styles.fill}>
          <Text accessibilityRole="header" style={styles.title}>
            Everything starts with {letter}
          </Text>
          {/* In place of the other line: on a small phone it would push the last field out of reach. */}
          {stopBy === me || stopper ? (
            <Animated.Text entering={FadeIn.duration(200)} aria-live="assertive" style={styles.alarm}>
              {stopper ? `🛑 ${stopper.name} called STOP! Hurry!` : '🛑 You called STOP! 5 seconds for the rest.'}
            </Animated.Text>
          ) : (
            <Text style={styles.sub}>
              Round {room.round}/{room.totalRounds}.{plays && ' Fill all four, then smash STOP.'}
            </Text>
          )}
        </View>
      </View>
      <TimerBar endsAt={room.endsAt} totalMs={room.settings.secs * 1000} offset={offset} />
      {!plays && <WaitingFlame pose="adbhuta" />}
      {plays && NPAT_CATS.map((cat, i) => {
        const label = CAT_LABEL[cat];
        const text = typed[cat] ?? '';
        // An empty field is no mistake yet. " apple" with the letter A is trimmed and raised to
        // "A", and passes; the letter itself has to come as a capital.
        const wrong = text.trim() !== '' && text.trim().slice(0, 1).toUpperCase() !== letter;
        return (
          <View key={cat} style={styles.field}>
            <Text style={styles.label}>
              {CAT_EMOJI[cat]} {label}
            </Text>
            <TypingInput
              ref={(field) => {
                // Kept by category, so that the return key can move on to the next field. After
                // the last category the lookup finds nothing and no field is focused. React hands
                // in null when a field goes, hence the null in the map's type.
                fields.current.set(cat, field);
              }}
              aria-label={`${label} starting with ${letter}`}
              placeholder={`${label} with ${letter}…`}
              placeholderTextColor={P.faint}
              value={text}
              maxLength={MAX}
              onChangeText={(next) => type(cat, next)}
              autoCorrect={false}
              autoCapitalize="words"
              returnKeyType={i < 3 ? 'next' : 'done'}
              submitBehavior={i < 3 ? 'submit' : 'blurAndSubmit'}
              onSubmitEditing={() => fields.current.get(NPAT_CATS[i + 1]!)?.focus()}
              readOnly={locked}
              style={[ks.input, styles.input, wrong && { borderColor: P.warn }, locked && styles.locked]}
            />
            {wrong && <Text style={styles.hint}>Must start with {letter}</Text>}
          </View>
        );
      })}
    </BoardPage>
  );
}

/**
 * The big letter's line of 54 sits in a fixed square of 64, which is why it doesn't grow with the
 * phone's font size.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center', borderRadius: 18, backgroundColor: P.accent },
  letter: { fontFamily: F.display, fontSize: 44, lineHeight: 54, color: '#081216' },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.3, color: '#FFFFFF' },
  sub: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: P.dim },
  alarm: {
    marginTop: 2,
    paddingVertical: 5,
    paddingHorizontal: 8,
    borderRadius: radius.sm,
    overflow: 'hidden',
    backgroundColor: '#8E2230',
    fontFamily: F.black,
    fontSize: 14,
    lineHeight: 18,
    textAlign: 'center',
    color: '#FFFFFF',
  },
  field: { gap: 3 },
  label: { fontFamily: F.heavy, fontSize: 13, lineHeight: 17, color: 'rgba(255,255,255,0.85)' },
  input: { height: 46 },
  locked: { borderColor: P.accent },
  hint: { fontFamily: F.heavy, fontSize: 12, color: P.warn },
  dock: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  count: { fontFamily: F.heavy, fontSize: 12.5, lineHeight: 17, textAlign: 'center', color: P.dim },
});
