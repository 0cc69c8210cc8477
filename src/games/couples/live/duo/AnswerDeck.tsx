/*
 * Shows one player's cards in turn and sends each pick to the room. The current card is not kept
 * in local state: it is the number of picks already in duo.mine, so the deck moves on only once
 * that list has grown. Depending on mode and option count a card is swiped or tapped, and both
 * ways end in the same pick function. When the picks reach the total, a sending notice replaces
 * the cards.
 */
import { type ReactNode, useEffect } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { useCalm } from '@/ui/calm';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { Body } from '../../kit/Body';
import { selectHaptic } from '../../kit/feel';
import { OptionCard } from '../../kit/OptionCard';
import { QuestionCard } from '../../kit/QuestionCard';
import { Rise } from '../../kit/Rise';
import { SkipLink } from '../../kit/SkipLink';
import { cpPlay } from '../../kit/sounds';
import { type Swiped, SwipeChoice } from '../../kit/SwipeChoice';
import { useCP, useCT, useSSheet } from '../../kit/theme';
import { duoCardText } from '../../rules/cardTexts';
import { DUO_INSTINCT_MS } from '../../rules/duo';
import { turnPrompt } from '../../rules/roomWords';
import { LIVE_GAMES } from '../liveGames';
import { Reactions } from '../Reactions';
import { nameOf, seatNames } from '../roomContext';
import { usePickLock } from '../usePickLock';
import type { DuoProps } from './duoNames';

/**
 * Fills the question card of the tapped layout when duoCardText gives an empty text.
 */
const UNKNOWN = 'This card is not on your app version.';

/** This phone's cards, one after the other. */
export function AnswerDeck({ v, duo, myId, tx, lang, path, header }: DuoProps & { header: ReactNode }) {
  const s = useSSheet();
  const tones = useCP();
  const { faint } = useCT();
  const calm = useCalm();
  const small = useWindowDimensions().height < 700;
  const { game, mode, options, sim, total, mine, refs, answererId, guesserId } = duo;
  // Both the count of own picks and the index of the card to show: after 3 picks i is 3, and the
  // counter reads 4 / total.
  const i = mine.length;
  // The lock is tied to card i and stops a second pick on that card before duo.mine has grown.
  const [locked, lock] = usePickLock(i);
  const pointerEvents = useArrivalTouch(String(i));
  const role = answererId === myId ? 'answerer' : 'guesser';
  const tone = role === 'answerer' ? tones.a : tones.b;
  // Must stay below the hooks above, because React needs the same hooks in the same order on each
  // render.
  if (i >= total) {
    return (
      <Body>
        {header}
        <Text style={[s.body, s.centred, { marginVertical: 60 }]}>All done. Sending…</Text>
      </Body>
    );
  }

  const names = seatNames(v);
  // A missing ref is looked up as -1 rather than undefined.
  const card = duoCardText(game, refs[i] ?? -1, lang, names);
  // Locks only when tx reports the message as sent, so a pick that did not go out can be tried
  // again. The index travels with the value and ties the pick to its card.
  const pick = (value: number) => {
    if (locked) return;
    selectHaptic();
    if (tx({ type: 'duo', v: value, i })) lock();
  };
  // Sends the number of picks made: from the fourth card i is 3, although the last pick itself
  // went out with i = 2.
  const undo = () => {
    cpPlay('neutral', undefined, true);
    tx({ type: 'undo', i });
  };
  // Label, value to send and optional tone for each swipe direction; null means a list of options
  // to tap. Futuremap has no middle answer, yet its right swipe still sends 2, as in the other
  // sort games. In 'both' with two options the value is a seat: 0 for names[0], 1 for names[1].
  // Left and right must be set in each non-null case, since the JSX reads them without a check.
  const ways: Partial<Record<Swiped, readonly [label: string, value: number, tone?: string]>> | null =
    mode === 'sort'
      ? game === 'futuremap'
        ? { left: ['Not for me', 0], right: ['I want this', 2] }
        : { left: ['No', 0], up: ['Maybe', 1], right: ['Yes', 2] }
      : mode === 'both' && options === 2
        ? { left: [names[0], 0, tones.a], right: [names[1], 1, tones.b] }
        : null;
  const secret = sim
    ? 'You are both playing now. Nobody sees a pick until you both finish.'
    : role === 'answerer'
      ? `${nameOf(v, guesserId)} can't see your picks until the reveal.`
      : `${nameOf(v, answererId)}'s answers stay hidden until you finish.`;

  // Four answers need the whole height of a small phone.
  const reactions = <Reactions path={path} tx={tx} />;
  return (
    <Body footer={ways && reactions}>
      {header}
      <View style={s.row}>
        <Text style={s.small}>{`${i + 1} / ${total}`}</Text>
        <Text accessibilityLiveRegion="polite" style={[s.small, s.grow, { color: tone, textAlign: 'right' }]}>
          {game === 'futuremap' ? 'Swipe: right = I want this, left = not for me' : turnPrompt(mode, role, nameOf(v, answererId))}
        </Text>
      </View>
      {!calm && <InstinctBar key={`${game}${role}${i}`} tone={tone} />}
      {ways ? (
        <SwipeChoice
          key={i}
          kicker={card.kicker}
          art={LIVE_GAMES[game].art}
          icon={small ? undefined : game === 'envelope' ? 'mail-open' : game === 'futuremap' ? 'calendar-heart' : 'heart'}
          text={card.text}
          left={ways.left![0]}
          right={ways.right![0]}
          up={ways.up?.[0]}
          leftTone={ways.left![2]}
          rightTone={ways.right![2]}
          disabled={locked}
          reduce={calm}
          onPick={(way) => pick(ways[way]![1])}
        />
      ) : (
        <>
          <QuestionCard id={i} kicker={card.kicker} text={card.text || UNKNOWN} art={LIVE_GAMES[game].art} speak={false} />
          <View style={{ gap: 8, pointerEvents }}>
            {card.options.map((label, option) => (
              <Rise key={`${i}:${option}`} delay={40 + 45 * option}>
                <OptionCard label={label} tone={tone} disabled={locked} onPress={() => pick(option)} />
              </Rise>
            ))}
          </View>
        </>
      )}
      {i > 0 && <SkipLink label="Undo last pick" onPress={undo} />}
      <View style={[s.row, { justifyContent: 'center', gap: 6 }]}>
        <Icon name="lock" size={13} color={faint} weight="bold" />
        <Text style={[s.small, { flexShrink: 1 }]}>{secret}</Text>
      </View>
      {!ways && reactions}
    </Body>
  );
}

/** The first thought counts: it drains, and nothing happens when it is empty. */
function InstinctBar({ tone }: { tone: string }) {
  const { lineHi } = useCT();
  const left = useSharedValue(1);
  // Runs once per mount, since the shared value keeps its identity. The key at the call site
  // changes with the card, which remounts the bar and starts it full again.
  useEffect(() => left.set(withTiming(0, { duration: DUO_INSTINCT_MS, easing: Easing.linear })), [left]);
  // Width and opacity fall together: at half time the bar has half its width and an opacity of
  // 0.35 + 0.65 × 0.5 = 0.675.
  const draining = useAnimatedStyle(() => ({ opacity: 0.35 + 0.65 * left.get(), transform: [{ scaleX: left.get() }] }));
  return (
    <View aria-hidden style={{ height: 3, overflow: 'hidden', borderRadius: 2, backgroundColor: lineHi }}>
      <Animated.View style={[{ height: 3, borderRadius: 2, backgroundColor: tone, transformOrigin: 'left' }, draining]} />
    </View>
  );
}
