/*
 * Shows one card with the controls that its format needs, and reports once through `onDone`
 * whether it was a match. Picks live here and vanish with the card. Only `would_you_rather` and
 * `know_me` can give a match; other formats and the skip link report false.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { type CardFormat, FORMAT_LABELS } from '@/games/catalogue/spec/cardFormats';
import type { GameCard } from '@/games/catalogue/spec/GameSpec';
import { haptic } from '@/ui/touch/haptic';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import { Chip } from '../kit/Chip';
import { QuestionCard } from '../kit/QuestionCard';
import { SkipLink } from '../kit/SkipLink';
import { useCP, useSSheet } from '../kit/theme';
import { turnLine } from './deckTurns';

interface DeckCardProps {
  card: GameCard;
  at: number;
  count: number;
  /**
   * Whose turn it is; `Deck` swaps the two names from card to card.
   */
  me: string;
  partner: string;
  onDone: (match: boolean) => void;
}

const labelOf = (format: CardFormat | undefined) => (format ? FORMAT_LABELS[format] : 'Card');

/** One card of a deck for two. */
export function DeckCard({ card, at, count, me, partner, onDone }: DeckCardProps) {
  const s = useSSheet();
  const colors = useCP();
  // One option index for each of `names`, with null for not yet. Index 0 is a real pick, so the
  // checks compare with null and don't test for truth.
  const [picks, setPicks] = useState<readonly (number | null)[]>([null, null]);
  // The single choice of `most_likely` and `know_me`. It marks a chip and, for `most_likely`,
  // unlocks the next card, but isn't passed on.
  const [choice, setChoice] = useState<number | null>(null);
  const { format, prompt, options = [] } = card;
  const names = [me, partner];
  const both = picks.every((pick) => pick !== null);
  // Needs `both`: before anyone picks, null equals null and would read as a match.
  const same = both && picks[0] === picks[1];

  const pick = (who: number, option: number) => {
    haptic.tick();
    // Replaces one person's entry and leaves the other's, so a pick can be changed while the card
    // is up.
    setPicks(picks.map((old, i) => (i === who ? option : old)));
  };
  // Formats with a footer of their own. A format not listed here, or none, gets a plain done
  // button that reports no match.
  const actions = {
    know_me: (
      <View style={s.row}>
        <Btn kind="secondary" label="Not quite" a11y={`${me} says ${partner} got it wrong`} onPress={() => onDone(false)} style={s.grow} />
        <Btn label={`${partner} got it`} onPress={() => onDone(true)} style={s.grow} />
      </View>
    ),
    would_you_rather: <Btn label="Next card" disabled={!both} onPress={() => onDone(same)} />,
    most_likely: <Btn label="Next card" disabled={choice === null} onPress={() => onDone(false)} />,
  };
  return (
    <Body
      footer={
        <>
          {format && format in actions ? actions[format as keyof typeof actions] : <Btn label={format === 'dare' ? 'Done it' : 'Done'} onPress={() => onDone(false)} />}
          <SkipLink onPress={() => onDone(false)} />
        </>
      }
    >
      <Text style={[s.small, s.centred]}>{`Card ${at + 1} of ${count}`}</Text>
      <QuestionCard id={at} kicker={`${labelOf(format)} · ${turnLine(format, me, partner)}`} text={prompt} speak={false} />
      {format === 'would_you_rather' &&
        options.length === 2 &&
        names.map((name, who) => {
          // A row is masked once its owner has picked and until the other has too. With picks [1,
          // null] the first row shows dots and the second its options; with [1, 0] both are open.
          const hidden = picks[who] !== null && !both;
          return (
            <View key={who} style={{ gap: 6 }}>
              <Text style={[s.kicker, { color: who === 0 ? colors.a : colors.b }]}>{name}</Text>
              <View style={s.wrap}>
                {options.map((option, i) => (
                  <Chip key={option} label={hidden ? '•••' : option} a11y={`${name} picks ${option}`} on={picks[who] === i} onPress={() => pick(who, i)} />
                ))}
              </View>
            </View>
          );
        })}
      {both && (
        <Text accessibilityLiveRegion="polite" style={[s.title, s.centred]}>
          {same ? 'Same pick' : 'Opposites attract'}
        </Text>
      )}
      {format === 'most_likely' && (
        <View style={s.wrap}>
          {names.map((name, i) => (
            <Chip key={i} label={name} on={choice === i} onPress={() => setChoice(i)} />
          ))}
        </View>
      )}
      {format === 'know_me' && options.length >= 2 && (
        <>
          <Text style={s.small}>{`${partner}, predict ${me}'s answer:`}</Text>
          <View style={s.wrap}>
            {options.map((option, i) => (
              <Chip key={option} label={option} on={choice === i} onPress={() => setChoice(i)} />
            ))}
          </View>
        </>
      )}
    </Body>
  );
}
