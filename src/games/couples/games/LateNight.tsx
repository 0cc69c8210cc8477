/*
 * Leads a couple through three levels of question cards, six answered questions to a level. `next`
 * counts an answer and, at the end of a level, asks through a confirm sheet whether to go deeper;
 * after the third level it shows the result. `skip` changes the card without counting it, and
 * `start` is the common way into a level. Each level's deck is worked out from one seed, and the
 * position is kept in component state only.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSingleFlight } from '@/games/rooms/entry/useSingleFlight';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { sheet } from '@/ui/layers/sheetQueue';
import { F } from '@/ui/tokens';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { Btn } from '../kit/Btn';
import { CoupleIllustration } from '../kit/CoupleIllustration';
import { CouplesPage } from '../kit/CouplesPage';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { useLeaveGuard } from '../kit/leaveGuard';
import { QuestionCard } from '../kit/QuestionCard';
import { cpPlay } from '../kit/sounds';
import { SafeWord, SpicyGate } from '../kit/SpicyGate';
import { makeCouplesStyles, useCT, useSSheet } from '../kit/theme';
import { newSeed } from '../links';
import { RAAT_BANK, RAAT_GAME_ID, RAAT_LEVELS, type RaatLevel, spicyDeck, spicyShareText } from '../rules/lateNight';
import { Named } from './Named';
import { RetiredRoute } from './RetiredRoute';

const TITLE = 'Late Night Talks';
/**
 * Questions to answer in one level. The 18 in the award and in the result is written out
 * separately and does not follow a change here.
 */
const QUESTIONS = 6;

/** `/couples/raat` */
export const LateNight = () => (
  <RetiredRoute slug="raat">
    <Named title={TITLE}>
      <SpicyGate game={TITLE}>
        <Game />
      </SpicyGate>
    </Named>
  </RetiredRoute>
);

function Game() {
  const s = useSSheet();
  const styles = useStyles();
  const { rose, lineHi } = useCT();
  const [seed] = useState(newSeed);
  // `question` counts answers in this level, `card` counts cards drawn. After two answers and one
  // skip they stand at 2 and 3: the label says 3/6 while the fourth card of the deck shows. They
  // share one state so that both change together.
  const [{ level, question, card }, setAt] = useState<{ level: RaatLevel; question: number; card: number }>({ level: 1, question: 0, card: 0 });
  const [more, setMore] = useState(false);
  const [finished, setFinished] = useState(false);
  // Active from the second question of a level until the result. On a level's first question there
  // is no progress in it to lose.
  const leave = useLeaveGuard(!finished && question > 0);
  usePlayedNow(!finished);
  const single = useSingleFlight();
  // A double tap must not count a question that nobody has read.
  const pointerEvents = useArrivalTouch(`${level}:${card}`);

  const bank = RAAT_BANK[level];
  // Adding the level gives each level an order of its own, while the fixed seed keeps that order
  // across renders. Without that, the prompt could change on any redraw.
  const deck = spicyDeck(seed + level, bank.length);
  // Wraps round when many cards are skipped: with a deck of 20, card 20 shows the first one again.
  const prompt = bank[deck[card % deck.length]!]!;
  const { blurb } = RAAT_LEVELS[level - 1]!;
  const lastQuestion = question + 1 === QUESTIONS;

  // Enters a level at its first question and closes both the follow-up and the result. The level
  // buttons, the confirm sheet and the replay all go through here.
  const start = (chosen: RaatLevel) => {
    setAt({ level: chosen, question: 0, card: 0 });
    setMore(false);
    setFinished(false);
  };
  // Called only below level 3, so a yes leads from 1 to 2 or from 2 to 3. The level changes after
  // the answer, not before, so the old card stays in place while the sheet is open.
  const deeper = single(async () => {
    cpPlay('levelUp');
    const ready = await sheet.confirm({
      title: 'Go a little deeper?',
      message: 'Both partners should feel ready. Staying here is always okay.',
      confirmLabel: 'We both feel ready',
      cancelLabel: 'Stay here',
    });
    if (ready) {
      start(level === 1 ? 2 : 3);
      hearts();
    } else {
      // Staying begins a new set of six in the same level. The card count runs on, so the couple
      // gets the following cards and not the ones just answered.
      setAt({ level, question: 0, card: card + 1 });
    }
  });
  // The follow-up belongs to the card being left, so it closes first. Then one of three things
  // happens: the next question, the offer to go deeper, or the end.
  const next = () => {
    setMore(false);
    if (!lastQuestion) {
      cpPlay('flip', undefined, true);
      setAt({ level, question: question + 1, card: card + 1 });
    } else if (level < 3) {
      void deeper();
    } else {
      setFinished(true);
      hearts();
      awardXp(RAAT_GAME_ID, 18);
    }
  };
  // Leaves the question count alone, so a skip fills no segment of the bar and brings the level no
  // nearer to its end.
  const skip = () => {
    cpPlay('pass', undefined, true);
    setMore(false);
    setAt({ level, question, card: card + 1 });
  };

  if (finished) {
    return (
      <CouplesResult
        gameId="couples-raat"
        gameName={TITLE}
        emoji="🌙"
        kicker="ALL THREE LEVELS"
        title="Shubh raatri, you two"
        line="Three levels of real talk. Nothing was saved — it stays between you."
        tagline="Late Night Talks · same time tomorrow?"
        stats={[
          { label: 'Levels', value: RAAT_LEVELS.length, icon: 'flag' },
          { label: 'Questions', value: 18, icon: 'heart' },
        ]}
        text={spicyShareText('raat')}
        onAgain={() => {
          // Finishing leaves the seed as it was, so the replay begins with the same deck order.
          cpPlay('pass');
          start(1);
        }}
      />
    );
  }
  return (
    <CouplesPage
      title={TITLE}
      subtitle="Couples · 18+ · three levels"
      onBack={leave}
      footer={
        <>
          <Btn label={lastQuestion ? (level < 3 ? 'Go deeper' : 'Finish') : 'Answered — next'} onPress={next} style={{ pointerEvents }} />
          <View style={styles.ways}>
            <Btn kind="quiet" label="Skip this one" onPress={skip} style={[s.grow, { minWidth: 120 }]} />
            <SafeWord />
          </View>
        </>
      }
    >
      <View accessibilityRole="radiogroup" accessibilityLabel="Level" style={styles.levels}>
        {RAAT_LEVELS.map((each) => (
          <PressScale
            key={each.level}
            feedback="tick"
            accessibilityRole="radio"
            accessibilityLabel={`Level ${each.level}: ${each.name}`}
            aria-checked={each.level === level}
            onPress={() => {
              cpPlay('tap', undefined, true);
              // Starts the level at once, without the confirm sheet. Pressing the current level
              // also goes back to its first question and first card.
              start(each.level);
            }}
            style={[styles.level, { flexGrow: each.name.length + 4 }, each.level === level && styles.on]}
          >
            <Text {...fitOne(0.65)} style={[styles.levelText, each.level === level && styles.onText]}>{`${each.level} · ${each.name}`}</Text>
          </PressScale>
        ))}
      </View>
      <QuestionCard id={`${level}:${card}`} kicker={`Level ${level} · ${blurb} · ${question + 1}/${QUESTIONS}`} text={prompt}>
        <View style={styles.segments}>
          {Array.from({ length: QUESTIONS }, (_, i) => (
            <View key={i} style={[styles.segment, { backgroundColor: i <= question ? rose : lineHi }]} />
          ))}
        </View>
        <CoupleIllustration scene="night" size={110} />
      </QuestionCard>
      {more ? (
        <View style={s.card}>
          <Text style={s.kicker}>Go beyond the first answer</Text>
          <Text style={s.body}>What made you feel that way? What would help you feel more understood by me?</Text>
        </View>
      ) : (
        <>
          <Text style={[s.small, s.centred]}>Take turns. Listen without fixing; thank your partner for sharing.</Text>
          <Btn
            kind="quiet"
            label="A gentle follow-up"
            onPress={() => {
              // Stays open until an answer, a skip or a new level closes it.
              cpPlay('reveal', undefined, true);
              setMore(true);
            }}
          />
        </>
      )}
    </CouplesPage>
  );
}

/**
 * With a flexBasis of 0, the levels share the row by the flexGrow set on each, its name length
 * plus 4. Names of 6 and 16 letters give 10 and 20, so the longer one gets twice the room.
 */
const useStyles = makeCouplesStyles((c) => ({
  levels: { flexDirection: 'row', gap: 6 },
  level: { flexBasis: 0, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6, borderRadius: 999, borderWidth: 1, borderColor: c.lineHi, backgroundColor: c.glass2 },
  on: { borderColor: c.rose, backgroundColor: c.rose },
  levelText: { fontFamily: F.heavy, fontSize: 13, color: c.sub },
  onText: { color: c.ink },
  segments: { flexDirection: 'row', gap: 4 },
  segment: { flex: 1, height: 3, borderRadius: 2 },
  ways: { flexDirection: 'row', alignItems: 'center', gap: 8 },
}));
