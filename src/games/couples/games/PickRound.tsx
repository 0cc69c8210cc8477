/*
 * Walks one player through a list of cards and returns the chosen option index for each. The picks
 * and the position are kept apart, so stepping back shows the earlier choice as selected and
 * leaves the later ones in place. Nothing reaches the caller until the last card is answered, when
 * `onDone` receives the full list.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { Btn } from '../kit/Btn';
import { CouplesPage } from '../kit/CouplesPage';
import { HowToButton } from '../kit/HowToButton';
import { OptionCard } from '../kit/OptionCard';
import { Progress } from '../kit/Progress';
import { QuestionCard } from '../kit/QuestionCard';
import { cpPlay } from '../kit/sounds';

/**
 * Maps a game's key to its picture. `howTo` accepts just these keys, so a further game needs an
 * entry here.
 */
const ART = { kitna: 'know', daily: 'daily', likely: 'likely' } as const;

interface PickRoundProps {
  title: string;
  howTo: keyof typeof ART;
  /** Who answers about whom. */
  kicker: string;
  /**
   * Must hold at least one card, as the first is read on the first render.
   */
  cards: readonly { q: string; options: readonly string[] }[];
  tone: string;
  onBack: () => void;
  /** With the first pick. */
  onBegin?: () => void;
  /**
   * Gets one option index per card, in the order of `cards`.
   */
  onDone: (picks: number[]) => void;
}

/** One partner alone with the phone: a pick for every card, which may still be changed until the last. */
export function PickRound({ title, howTo, kicker, cards, tone, onBack, onBegin, onDone }: PickRoundProps) {
  const [picks, setPicks] = useState<readonly number[]>([]);
  const [at, setAt] = useState(0);
  const card = cards[at]!;
  usePlayedNow();
  // A double tap must not answer the next card too.
  const pointerEvents = useArrivalTouch(String(at));
  const pick = (option: number) => {
    // Replaces the pick at this place and keeps those after it. With picks [1, 0, 1], going back
    // to the second card and choosing 1 gives [1] + 1 + [1], so the third answer survives.
    const all = [...picks.slice(0, at), option, ...picks.slice(at + 1)];
    // `onBegin` runs for each pick that leads on to another card, so it has to bear repeats, and a
    // single card never calls it.
    if (at + 1 < cards.length) {
      onBegin?.();
      setPicks(all);
      setAt(at + 1);
      return;
    }
    // The last pick goes straight to the caller and is not stored here. The position stays on the
    // last card, since one further would have no card to show.
    cpPlay('lock', undefined, true);
    onDone(all);
  };
  return (
    <CouplesPage
      title={title}
      subtitle="Couples"
      onBack={onBack}
      right={<HowToButton game={howTo} />}
      footer={at > 0 && <Btn kind="quiet" label="Back to the last one" onPress={() => setAt(at - 1)} />}
    >
      <Progress n={at} total={cards.length} tone={tone} />
      <QuestionCard id={at} kicker={kicker} text={card.q} art={ART[howTo]} roomy={card.options.length < 3 || cards.length === 1} speak={false} />
      <View style={{ gap: 8, pointerEvents }}>
        {card.options.map((label, option) => (
          <OptionCard key={`${at}:${label}`} label={label} tone={tone} selected={picks[at] === option} onPress={() => pick(option)} />
        ))}
      </View>
    </CouplesPage>
  );
}
