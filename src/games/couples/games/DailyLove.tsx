/*
 * Runs one question a day for two: the first partner picks, the phone or a link passes to the
 * second, and then both picks are shown. `Cards` reads the link and decides which card is on,
 * while `Card` leads through the stages from first pick to result. A link already holds the first
 * pick, so its card starts at the pass stage. Streak, sounds and XP are all handled in one place,
 * when the second pick comes in.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { dayNumberFromKey, formatDayMonth, istDateKey } from '@/games/puzzles/dayKeys';
import { useDayPassed } from '@/games/puzzles/useDayPassed';
import { webLink } from '@/nav/links';
import { loveStreak, recordLoveDay } from '../dailyStreak';
import { Btn } from '../kit/Btn';
import { CouplesGate } from '../kit/CouplesGate';
import { CouplesPage } from '../kit/CouplesPage';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { askedBy, type Pair } from '../kit/names';
import { NamesFirst } from '../kit/NamesFirst';
import { PassPhone } from '../kit/PassPhone';
import { QuestionCard } from '../kit/QuestionCard';
import { Rise } from '../kit/Rise';
import { cpPlay } from '../kit/sounds';
import { useCP, useSSheet } from '../kit/theme';
import { DAILY_BANK, dailyIndex, dailyLink, dailyParseLink, dailyShareText, LOVE_LANGS } from '../rules/dailyLove';
import { RetiredRoute } from './RetiredRoute';
import { PickRound } from './PickRound';
import { sendToPartner } from './shareLink';
import { useStaged } from './useStaged';

const TITLE = 'Daily Love Card';

/** `/couples/daily`; a link brings the first partner's pick, and its day. */
export const DailyLove = () => (
  <RetiredRoute slug="daily">
    <CouplesGate>
      <NamesFirst title={TITLE}>{(names) => <Cards names={names} />}</NamesFirst>
    </CouplesGate>
  </RetiredRoute>
);

/**
 * Handed to `useDayPassed` as a function and not as a number, so the hook can ask for the date
 * anew instead of keeping the one from the first render.
 */
const today = () => dayNumberFromKey(istDateKey());

/**
 * Keeps only the link and a counter. Everything about a running card lives in `Card`, so replacing
 * that is enough to start over.
 */
function Cards({ names }: { names: Pair }) {
  const params = useLocalSearchParams();
  const [sent] = useState(() => dailyParseLink(params));
  const [turned, setTurned] = useState(0);
  // The changed key mounts a new `Card` with fresh picks, stage and day. The link counts for the
  // first card only; after `onNew` the day comes from the calendar and not from the link again.
  return <Card key={turned} names={names} sent={turned === 0 ? sent : null} onNew={() => setTurned(turned + 1)} />;
}

interface CardProps {
  names: Pair;
  sent: ReturnType<typeof dailyParseLink>;
  /** On to the card of a new day. */
  onNew: () => void;
}

function Card({ names, sent, onNew }: CardProps) {
  const s = useSSheet();
  const tones = useCP();
  // The card stays the same when midnight comes between two answers.
  const [day] = useState(() => sent?.day ?? istDateKey());
  // Compares the card's own day and not the day on which it was opened, so a link from an earlier
  // day is measured by the day it carries.
  const passed = useDayPassed(dayNumberFromKey(day), today);
  // Index 0 is the first partner's pick and index 1 the second's. A link fills the first place,
  // which the pass stage and the second pick rely on.
  const [picks, setPicks] = useState<readonly number[]>(sent ? [sent.pickA] : []);
  const [streak, setStreak] = useState(0);
  // Leaving counts as an interruption only at the pass stage and during the second pick, when one
  // answer is in and the other is still missing.
  const { stage, setStage, leave } = useStaged<'first' | 'pass' | 'second' | 'reveal' | 'result'>(sent ? 'pass' : 'first', (at) => at === 'pass' || at === 'second');
  const nameA = sent?.nameA ?? names[0];
  // With a link, the first name belongs to the sender, so the one who answers is worked out from
  // the names on this phone. Without one, the order is simply that of the saved names.
  const nameB = sent ? askedBy(nameA, names) : names[1];
  const card = DAILY_BANK[dailyIndex(day)]!;
  const label = LOVE_LANGS[card.lang]?.label ?? TITLE;
  // Means something only after both picks. With an empty list both sides are undefined and this is
  // true, so only the reveal and result stages may read it.
  const matched = picks[0] === picks[1];

  if (stage === 'first') {
    const done = (pick: number[]) => {
      setPicks(pick);
      setStage('pass');
    };
    return <PickRound title={TITLE} howTo="daily" kicker={`${nameA} · ${label}`} cards={[card]} tone={tones.a} onBack={leave} onDone={done} />;
  }
  if (stage === 'pass') {
    // The link carries the day along with the pick, so the partner gets the same card even when
    // opening it on another day.
    const send = () => sendToPartner(`${nameA} picked today’s love card. Your turn, no peeking.`, webLink(dailyLink(day, picks[0]!, nameA)));
    return (
      <CouplesPage centred title={TITLE} subtitle="Couples" onBack={leave}>
        <PassPhone theirs={sent !== null} to={nameB} note={`${nameA} has picked. Same card, your answer.`} onReady={() => setStage('second')} />
        {!sent && <Btn kind="quiet" icon="link" label="Far away? Send a link instead" onPress={() => void send()} />}
      </CouplesPage>
    );
  }
  if (stage === 'second') {
    // Runs once for each card, when the second pick arrives. The comparison is made on the
    // incoming pick, because `picks` and `matched` change only with the next render.
    const done = ([pick]: number[]) => {
      const same = pick === picks[0];
      setPicks([picks[0]!, pick!]);
      cpPlay(same ? 'match' : 'reveal');
      if (same) hearts();
      // The streak is asked for before the day is recorded, with the new outcome as argument. It
      // is kept in state so that the result shows the number from this moment, however often the
      // card is looked at again.
      setStreak(loveStreak(same));
      recordLoveDay(same);
      awardXp('couples-daily', 1);
      setStage('reveal');
    };
    return <PickRound title={TITLE} howTo="daily" kicker={`${nameB} · ${label}`} cards={[card]} tone={tones.b} onBack={leave} onDone={done} />;
  }
  if (stage === 'reveal') {
    return (
      <CouplesPage title={TITLE} subtitle={label} onBack={leave} footer={<Btn label="Keep the streak" onPress={() => setStage('result')} />}>
        <QuestionCard id="reveal" kicker={matched ? 'Same pick' : 'Two ways to love'} text={card.q} speak={false} />
        {[nameA, nameB].map((name, i) => (
          <Rise key={i} delay={120 + 120 * i} style={s.card}>
            <Text style={[s.kicker, { color: i === 0 ? tones.a : tones.b }]}>{name}</Text>
            <Text style={s.title}>{card.options[picks[i]!]}</Text>
          </Rise>
        ))}
        {!matched && (
          <View>
            <Text style={[s.body, s.centred]}>Ask each other why. That’s the real card.</Text>
          </View>
        )}
      </CouplesPage>
    );
  }
  // Once the day is over the card is called by its date, since 'Today’s card' would then mean
  // another one. The same flag decides below whether a new card is offered: without `onAgain`
  // there is none before midnight.
  const theCard = passed ? `Card of ${formatDayMonth(day)}` : 'Today’s card';
  const next = passed ? 'Today’s new card is here.' : 'The next card comes at midnight.';
  return (
    <CouplesResult
      gameId="couples-daily"
      gameName={TITLE}
      emoji={matched ? '💞' : '🫶'}
      kicker={theCard}
      title={matched ? 'Same pick, same heart' : 'Different picks, good talk'}
      line={streak > 1 ? `${streak} days in a row. ${next}` : next}
      stars={matched ? 5 : 3}
      stats={[{ label: 'Day streak', value: streak, icon: 'flame' }]}
      text={dailyShareText(day, nameA, nameB, matched, streak)}
      extra={[{ icon: 'eye', label: theCard, a11y: 'See the card again', on: () => setStage('reveal') }]}
      againLabel="Open today’s card"
      onAgain={passed ? onNew : undefined}
    />
  );
}
