/*
 * Shows whom the round is waiting for and fills one dot for each card they have done. Whose count
 * it is follows from the phase, or from who is looking when both play at once. A count that rises
 * while the screen has focus gives a haptic and a tick.
 */
import { useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { useLatest } from '@/motion/useLatest';
import { useNavFocused } from '@/ui/activity';
import { Bloom } from '../../kit/Bloom';
import { selectHaptic } from '../../kit/feel';
import { cpPlay } from '../../kit/sounds';
import { useCP, useCT, useSSheet } from '../../kit/theme';
import { waitLine } from '../../rules/roomWords';
import { nameOf } from '../roomContext';
import { type DuoProps, otherOf, roundPhase } from './duoNames';

/** While the other plays: every card of theirs is a tick. */
export function Waiting({ v, duo, myId }: DuoProps) {
  const s = useSSheet();
  const { a, b } = useCP();
  const { lineHi } = useCT();
  const { mode, sim, total, answered, guessed, answererId, guesserId } = duo;
  const phase = roundPhase(v);
  // In turns, the phase names the person to wait for. `roundPhase` looks through a pause, so the
  // same person stays named while the room is paused.
  const theirs = sim ? otherOf(duo, myId) : phase === 'answer' ? answererId : guesserId;
  const count = theirs === answererId ? answered : guessed;
  const name = nameOf(v, theirs);
  // Starts at the current count, so opening this view with three cards already done stays silent.
  const seen = useRef(count);
  const shown = useLatest(useNavFocused());
  useEffect(() => {
    if (count > seen.current && shown.current) {
      selectHaptic();
      cpPlay('tick', undefined, true);
    }
    // Kept up even without focus, so cards played meanwhile don't tick later. It follows the count
    // down as well: after an undo from 3 to 2, the next pick ticks again.
    seen.current = count;
  }, [count, shown]);

  // Sealing shows no count in the title; other simultaneous rounds cap theirs at `total`.
  const title = !sim
    ? waitLine(mode, phase === 'guess' ? 'guess' : 'answer', name, count, total)
    : mode === 'seal'
      ? `Sealed. Waiting for ${name}…`
      : `Locked in. Waiting for ${name}… ${Math.min(count, total)}/${total}`;
  // The empty string is for the guesser once answering is over; the line is then not drawn at all.
  const line = sim
    ? 'Both phones reveal at the same moment.'
    : phase === 'answer'
      ? mode === 'guess'
        ? 'No peeking possible: their answers are locked in the room until you guess.'
        : 'Your turn is next. Their picks stay hidden until the reveal.'
      : answererId === myId
        ? 'Watch them go. Both phones reveal at the same moment.'
        : '';
  const tone = phase === 'answer' ? a : b;
  return (
    <View style={[s.card, { flexGrow: 1, justifyContent: 'center' }]}>
      <Bloom size={130} />
      <Text accessibilityLiveRegion="polite" style={[s.title, s.centred]}>
        {title}
      </Text>
      <View accessible accessibilityLabel={`${count} of ${total} done`} style={[s.wrap, { justifyContent: 'center' }]}>
        {Array.from({ length: total }, (_, i) => (
          <View key={i} style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: i < count ? tone : lineHi, transform: [{ scale: i < count ? 1.15 : 1 }] }} />
        ))}
      </View>
      {!!line && <Text style={[s.body, s.centred]}>{line}</Text>}
      <Text style={[s.small, s.centred]}>Send a reaction while you wait</Text>
    </View>
  );
}
