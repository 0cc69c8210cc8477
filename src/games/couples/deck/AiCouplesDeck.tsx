/*
 * Deals a deck to two people behind the consent shell and shows a result at the end.
 * `AiCouplesDeck` holds the seed and the result, while `Deck` filters the cards by consent,
 * shuffles them and walks through them one at a time. `DeckCard` reports each card as a match or
 * not, and the last report goes up through `onEnd`, which replaces the deck with the result.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { shuffle } from '@/core/chance';
import type { GameSpec } from '@/games/catalogue/spec/GameSpec';
import { ResultScreen } from '@/games/results/ResultScreen';
import { AfterDarkShell } from '../kit/AfterDarkShell';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import type { AfterDarkConsent } from '../kit/consentStore';
import { leaveCorner } from '../kit/leaveCorner';
import { useLeaveGuard } from '../kit/leaveGuard';
import { loadNames } from '../kit/names';
import { PrivacyNote } from '../kit/PrivacyNote';
import { Rise } from '../kit/Rise';
import { useSSheet } from '../kit/theme';
import { newSeed } from '../links';
import { cardsForConsent } from './deckTurns';
import { DeckCard } from './DeckCard';

interface Ended {
  /**
   * Cards dealt, the skipped ones included, since a skip also counts as done.
   */
  cards: number;
  matches: number;
}

/** A deck that was written for two: private, nothing saved, nothing scored. */
export function AiCouplesDeck({ spec }: { spec: GameSpec }) {
  const [seed, setSeed] = useState(newSeed);
  // True after the first replay, so that the next `Deck` opens on its first card and not on the
  // introduction.
  const [again, setAgain] = useState(false);
  const [ended, setEnded] = useState<Ended | null>(null);
  if (ended) {
    const { cards, matches } = ended;
    return (
      <ResultScreen
        hero={{
          accent: '#F49AC1',
          kicker: 'THAT’S THE DECK',
          headline: matches === 0 ? 'Thanks for playing' : `${matches} sweet ${matches === 1 ? 'match' : 'matches'}`,
          sub: 'Nothing from tonight is saved or sent. Same deck, fresh order?',
          tagline: spec.title,
          emoji: '💞',
          pose: 'shringara',
          stats: [
            { label: 'Cards', value: cards, icon: 'game' },
            { label: 'Sweet matches', value: matches, icon: 'heart' },
          ],
        }}
        actions={{
          social: false,
          backLabel: 'Back',
          onBack: leaveCorner,
          // The new seed gives another order and, as the key of `Deck`, a fresh start with no
          // matches.
          onPlayAgain: () => {
            setSeed(seed + 1);
            setAgain(true);
            setEnded(null);
          },
        }}
      />
    );
  }
  return (
    <AfterDarkShell title={spec.title} subtitle="Couples · 18+ · private">
      {(consent) => <Deck key={seed} spec={spec} consent={consent} seed={seed} begun={again} onEnd={setEnded} />}
    </AfterDarkShell>
  );
}

interface DeckProps {
  spec: GameSpec;
  consent: AfterDarkConsent;
  seed: number;
  begun: boolean;
  onEnd: (ended: Ended) => void;
}

function Deck({ spec, consent, seed, begun, onEnd }: DeckProps) {
  const s = useSSheet();
  const [names] = useState(loadNames);
  // -1 is the introduction: no card has that index, so `card` is undefined there.
  const [at, setAt] = useState(begun ? 0 : -1);
  const [matches, setMatches] = useState(0);
  const left = cardsForConsent(spec.cards, consent);
  // Dealt again on each render, so the order holds because the seed does. At least one card is
  // dealt even if the deck asks for 0 rounds, and a short deck gives what it has: 5 rounds with 1
  // card left make 1.
  const cards = shuffle(left.length, seed).slice(0, Math.max(1, spec.rounds)).map((i) => left[i]!);
  const card = cards[at];
  // Leaving is guarded only while a card is up. As a hook it has to run before the early returns
  // below.
  useLeaveGuard(card !== undefined);

  if (cards.length === 0) {
    return (
      <Body footer={<Btn label="Back" onPress={leaveCorner} />}>
        <Rise style={s.card}>
          <Text role="heading" style={s.title}>
            Nothing left to deal
          </Text>
          <Text style={s.body}>Every card of this deck is one that you two ruled out. Pick another deck, your boundaries stay.</Text>
        </Rise>
      </Body>
    );
  }
  if (!card) {
    return (
      <Body footer={<Btn label="Start" onPress={() => setAt(0)} />}>
        <Rise style={s.card}>
          <Text style={s.kicker}>{spec.deck?.tagline || 'Made with AI · just for you two'}</Text>
          <Text role="heading" style={s.title}>
            {spec.title}
          </Text>
          <Text style={s.body}>{`${names[0]} and ${names[1]} take turns. Every card can be skipped, no questions asked. The safe word at the bottom pauses everything.`}</Text>
          <Text style={s.small}>{`${cards.length} cards · private to this phone · nothing is scored or shared`}</Text>
        </Rise>
        <PrivacyNote />
      </Body>
    );
  }
  const done = (match: boolean) => {
    // Added up here because `matches` keeps its old value until the next render. With 2 matches
    // and a third on the last card, `onEnd` would otherwise get 2.
    const sum = matches + Number(match);
    if (at + 1 >= cards.length) {
      onEnd({ cards: cards.length, matches: sum });
      return;
    }
    setMatches(sum);
    setAt(at + 1);
  };
  // The first name leads on cards 1, 3, 5 and the second on those between, as `at` counts from 0.
  const [me, partner] = at % 2 === 0 ? names : [names[1], names[0]];
  // Without the key the picks of one card would still be set on the next.
  return <DeckCard key={at} card={card} at={at} count={cards.length} me={me} partner={partner} onDone={done} />;
}
