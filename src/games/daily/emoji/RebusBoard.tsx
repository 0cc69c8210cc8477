/*
 * Plays the day's emoji puzzles one after another. Progress sits in one RebusState, and keep is
 * the way to change it, since it both renders and saves. A right guess or a used-up hint ends in
 * decide, which sets the current item's outcome; the input then disappears and the dock offers
 * next, which moves on or completes the game. The typed text, the message and the particle counter
 * are for display only and aren't saved.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { juice } from '@/motion/juice';
import { ParticleBurst } from '@/motion/particles/ParticleBurst';
import { useShake } from '@/motion/useShake';
import { dense, fitLines } from '@/ui/fitText';
import { KeyboardScreen } from '@/ui/keyboard';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { BoardButton } from '../../puzzles/frame/BoardButton';
import { boardStyles } from '../../puzzles/frame/boardStyles';
import type { DailyShellApi } from '../frame/DailyShell';
import { HintButton } from '../../puzzles/frame/HintButton';
import { ProgressDots } from '../../puzzles/frame/ProgressDots';
import {
  REBUS_KIND_LABEL, rebusFresh, rebusMask, rebusMatch, type RebusOutcome, rebusResult, rebusSavedFits, type RebusSet, type RebusState,
} from './rebus'; // prettier-ignore

const DOTS: Record<RebusOutcome, string> = { solved: C.green, hinted: C.yellow, revealed: C.hare };
/**
 * Picked by tries, which runs on across all items, so the wording goes round in turn and doesn't
 * restart with each puzzle.
 */
const MISSES = ['Not quite. Try again!', 'Nope. Check the hint if you need it 💡', 'So close? Try another spelling'];
/**
 * Indexed by the hint level, 0 to 2: each label names what the next press will give.
 */
const HINT_LABELS = ['Hint: a clue', 'Hint: first letters', 'Show the answer'];

export function RebusBoard({ set, api }: { set: RebusSet; api: DailyShellApi }) {
  const { accent, calm, saved, persist, complete } = api;
  const { items, number } = set;
  // Decided once on mount. A saved game is resumed only if it fits the number of items; otherwise
  // play starts afresh.
  const [state, setState] = useState<RebusState>(() => (rebusSavedFits(items.length, saved) ? saved : rebusFresh(items.length)));
  const [typed, setTyped] = useState('');
  const [message, setMessage] = useState('');
  const [hits, setHits] = useState(0);
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const shaking = useShake();
  const roomy = useWindowDimensions().height >= 720;
  const { idx, outcomes, hints, tries } = state;
  // The set needs at least one item. idx stays below items.length because rebusSavedFits checks it
  // for a saved game and next stops at the last one.
  const item = items[idx]!;
  const level = hints[idx]!;
  const outcome = outcomes[idx];
  // A double tap on "Check" must not pass by the answer.
  const pointerEvents = useArrivalTouch(`${idx} ${outcome}`, DOUBLE_TAP_MS);

  // Builds on the state of this render, so a second call in the same event would overwrite the
  // first. Changes that belong together must go into one call.
  const keep = (change: Partial<RebusState>) => {
    const next = { ...state, ...change };
    setState(next);
    // The second argument is false until the last outcome is in, then the result. A finished game
    // is therefore handed over as soon as its last item is decided, before the player asks for the
    // score.
    persist(next, next.outcomes.every(Boolean) && rebusResult(number, next.outcomes));
  };
  // Array.with returns a copy, so the outcomes of the current state stay untouched.
  const decide = (end: RebusOutcome) => keep({ outcomes: outcomes.with(idx, end) });

  const submit = () => {
    // The keyboard's own submit key comes here too, past the disabled Check button, so an empty
    // guess must be caught here as well.
    if (outcome || !typed.trim()) return;
    const match = rebusMatch(typed, item);
    if (match === 'no') {
      haptic.error();
      sfx.play('wrong', 0.4);
      shaking.shake(7);
      setMessage(MISSES[tries % MISSES.length]!);
      // The typed text stays in the field, so a near miss can be corrected rather than typed
      // again.
      keep({ tries: tries + 1 });
      return;
    }
    juice.success();
    // A rising number is what triggers the particles; it says nothing about the score.
    setHits(hits + 1);
    setMessage(match === 'close' ? `Close enough! It’s “${item.answer}” ✅` : `Correct! “${item.answer}” 🎉`);
    // One hint is enough to lose "solved": a right guess at level 1 or 2 counts as hinted.
    decide(level > 0 ? 'hinted' : 'solved');
  };
  // Three presses use up an item. The first raises the level to 1 and shows the clue, the second
  // to 2 and shows the first letters, and the third gives the answer away and decides the item as
  // revealed.
  const hint = () => {
    if (outcome) return;
    if (level < 2) {
      haptic.tick();
      sfx.play('reveal', 0.6);
      keep({ hints: hints.with(idx, level + 1) });
      // Puts the cursor back in the field, so the player can type on without another tap.
      field.current?.focus();
      return;
    }
    juice.reveal();
    setMessage(`The answer was “${item.answer}”. You’ll get the next one!`);
    decide('revealed');
  };
  const next = () => {
    haptic.tap();
    // idx is left alone after the last item, so it can't run past the end of the arrays.
    if (idx + 1 >= items.length) return complete(rebusResult(number, outcomes));
    sfx.play('swipe', 0.5);
    // React renders these updates together, so the next item appears with an empty field and no
    // leftover message.
    setTyped('');
    setMessage('');
    keep({ idx: idx + 1 });
  };

  // The two sets of buttons exclude each other: once an outcome is set, neither a hint nor a guess
  // can be asked for, only the next step.
  const dock = (
    <View style={[boardStyles.dock, styles.dock, { pointerEvents }]}>
      {outcome ? (
        <View style={boardStyles.row}>
          <BoardButton label={idx + 1 < items.length ? 'Next one →' : 'See my score'} accent={C.green} onPress={next} />
        </View>
      ) : (
        <>
          <HintButton label={HINT_LABELS[level]!} accent={C.yellow} onPress={hint} />
          <View style={boardStyles.row}>
            <BoardButton label="Check" accessibilityLabel="Check my answer" accent={C.green} disabled={!typed.trim()} onPress={submit} />
          </View>
        </>
      )}
    </View>
  );

  // The keys tie the card and the field to the item, so each puzzle plays its entrance and gets a
  // fresh field, focused by itself from the second item on. The clue stays after the item is
  // decided, while the first letters make way for the answer. The message isn't saved, so a
  // decided item that is reopened shows its bare answer instead, and a single space stands in when
  // there is nothing to say.
  return (
    <View style={boardStyles.fill}>
      <KeyboardScreen footer={dock} contentContainerStyle={boardStyles.stage} showsVerticalScrollIndicator={false}>
        <ProgressDots n={items.length} idx={idx} marks={outcomes.map((end) => end && DOTS[end])} accent={accent} />
        <Animated.View
          key={item.id}
          entering={calm ? FadeIn.duration(180) : FadeInDown.duration(260)}
          style={[boardStyles.card, styles.card, { borderColor: accent }]}
        >
          <Text {...dense} style={styles.kind}>
            {REBUS_KIND_LABEL[item.kind]}
          </Text>
          <Animated.View style={[styles.picture, shaking.style]}>
            <Text {...fitLines(2, 0.5)} style={[styles.emoji, roomy && styles.large]}>
              {item.emoji}
            </Text>
          </Animated.View>
          {level > 0 && (
            <Text {...fitLines(3)} style={styles.clue}>
              💡 {item.clue}
            </Text>
          )}
          {level > 1 && !outcome && (
            <Text {...fitLines(2, 0.5)} accessibilityLabel="First letters" style={styles.mask}>
              {rebusMask(item.answer)}
            </Text>
          )}
          <ParticleBurst trigger={hits} defaults={{ kind: 'stars', count: 16, power: 0.9, colors: [accent, C.yellow, C.green] }} />
        </Animated.View>
        {!outcome && (
          <TextInput
            key={`field-${item.id}`}
            ref={field}
            autoFocus={idx > 0}
            value={typed}
            onChangeText={setTyped}
            onSubmitEditing={submit}
            submitBehavior="submit"
            maxLength={80}
            autoCorrect={false}
            returnKeyType="done"
            keyboardAppearance="light"
            accessibilityLabel="Your answer"
            placeholder="Type what it means"
            placeholderTextColor={C.muted}
            style={styles.field}
          />
        )}
        <Text {...fitLines(2)} accessibilityLiveRegion="polite" style={[boardStyles.prompt, styles.message]}>
          {message || (outcome ? item.answer : ' ')}
        </Text>
      </KeyboardScreen>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, maxHeight: 400, minHeight: 190, alignItems: 'center', justifyContent: 'center', gap: 10, borderWidth: 2 },
  kind: { fontFamily: F.black, fontSize: 13, lineHeight: 18, color: '#6E0F35' },
  picture: { maxWidth: '100%' },
  emoji: { fontSize: 58, lineHeight: 72, textAlign: 'center' },
  large: { fontSize: 76, lineHeight: 94 },
  clue: { fontFamily: F.bold, fontSize: 14.5, lineHeight: 20, textAlign: 'center', color: C.ink },
  mask: { fontFamily: F.black, fontSize: 20, lineHeight: 27, letterSpacing: 3, textAlign: 'center', color: C.ink },
  field: {
    alignSelf: 'stretch',
    minHeight: 54,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderColor: '#F3B8CF',
    borderRadius: 16,
    fontFamily: F.heavy,
    fontSize: 18,
    color: C.ink,
    backgroundColor: C.white,
  },
  message: { minHeight: 40 },
  dock: { backgroundColor: '#FFD9E7' },
});
