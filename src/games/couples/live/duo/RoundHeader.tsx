/*
 * Shows both players' progress as two lanes, the answerer's on the left and the guesser's on the
 * right. The round phase becomes a step number, and each lane derives from it, the counts and the
 * done flags whether it is waiting, active or finished. When both play at the same time, the lanes
 * no longer take turns and each follows its own progress.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { makeCouplesStyles, useCP, useCT } from '../../kit/theme';
import { nameOf } from '../roomContext';
import { type DuoProps, roundPhase } from './duoNames';

/**
 * Per mode, the word for the left lane and then for the right one.
 */
const WORDS = { guess: ['answers', 'guesses'], seal: ['seals', 'seals'], both: ['first', 'blind'], sort: ['first', 'blind'] } as const;
/** Where neither goes first. */
const TOGETHER = ['picks', 'picks'] as const;

/** Who is how far, in two lanes that meet at the reveal. */
export function RoundHeader({ v, duo, myId }: Pick<DuoProps, 'v' | 'duo' | 'myId'>) {
  const s = useStyles();
  const tones = useCP();
  const { rose, faint } = useCT();
  const { mode, sim, total, answered, guessed, answererId, guesserId, meDone, partnerDone } = duo;
  const phase = roundPhase(v);
  // 0 and 1 match the lane whose turn it is; any other phase counts as the reveal.
  const step = phase === 'answer' ? 0 : phase === 'guess' ? 1 : 2;
  // Sealing keeps its own words even when both play at once.
  const words = sim && mode !== 'seal' ? TOGETHER : WORDS[mode];
  const ids = [answererId, guesserId];
  const [a, b] = ids.map((id) => nameOf(v, id));
  const label = sim
    ? `${a} and ${b} play at the same time. ${step < 2 ? 'Answering' : 'Reveal'}.`
    : `${a} ${words[0]}, ${b} ${words[1]}. ${step < 2 ? `Step ${step + 1} of 2` : 'Reveal'}.`;

  const lane = (i: 0 | 1) => {
    const made = [answered, guessed][i]!;
    const sealed = ids[i] === myId ? meDone : partnerDone;
    // In turns, step 1 finishes lane 0 and makes lane 1 active. At the same time, a lane finishes
    // at its total, except in sealing, where the player's done flag decides.
    const finished = step === 2 || (sim ? (mode === 'seal' ? sealed : made >= total) : step > i);
    const active = !finished && (sim || step === i);
    const tone = i === 0 ? tones.a : tones.b;
    const sub = finished ? 'done' : active ? `${words[i]} · ${Math.min(made, total)}/${total}` : words[i];
    // 3 of 8 gives 37.5, rounded to 38%. A total of 0 gives an empty bar instead of a division by
    // zero.
    const fill = finished ? 100 : total ? Math.round(Math.min(1, made / total) * 100) : 0;
    return (
      <View style={[s.lane, active && { borderColor: tone }]}>
        <Text {...fitOne()} style={[s.name, active && { color: tone }]}>
          {ids[i] === myId ? 'You' : [a, b][i]}
        </Text>
        <Text {...fitOne()} style={s.sub}>
          {sub}
        </Text>
        <View style={s.track}>
          <View style={[s.fill, { width: `${fill}%`, backgroundColor: tone }]} />
        </View>
      </View>
    );
  };
  // Read out as one element with the full sentence, instead of piece by piece.
  return (
    <View accessible accessibilityLabel={label} style={s.row}>
      {lane(0)}
      <Icon name="heart" size={18} color={step === 2 ? rose : faint} weight={step === 2 ? 'fill' : 'bold'} />
      {lane(1)}
    </View>
  );
}

const useStyles = makeCouplesStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  lane: { flex: 1, minWidth: 0, gap: 2, paddingHorizontal: 12, paddingVertical: 8, borderRadius: 14, borderWidth: 1.5, borderColor: c.line, backgroundColor: c.glass },
  name: { fontFamily: F.bold, fontSize: 14, lineHeight: 18, color: c.text },
  sub: { fontFamily: F.medium, fontSize: 12, lineHeight: 16, color: c.sub },
  track: { height: 3, marginTop: 3, overflow: 'hidden', borderRadius: 2, backgroundColor: c.lineHi },
  fill: { height: 3, borderRadius: 2 },
}));
