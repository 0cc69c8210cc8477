/*
 * Lets one partner answer questions about the other, has the second guess those answers and scores
 * the guesses. Game goes from answer to pass, guess and result, with a side page listing the rows.
 * One `round` object holds the seed, both lists and whose turn it is, and the questions are
 * derived from the seed, so a link needs only seed, answers and a name. A link starts at the pass
 * stage with the answers already filled in.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { webLink } from '@/nav/links';
import { Btn } from '../kit/Btn';
import { CouplesGate } from '../kit/CouplesGate';
import { CouplesPage } from '../kit/CouplesPage';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { askedBy, type Pair } from '../kit/names';
import { NamesFirst } from '../kit/NamesFirst';
import { PassPhone } from '../kit/PassPhone';
import { cpPlay } from '../kit/sounds';
import { useCP } from '../kit/theme';
import { freshSeed, shortSeed } from '../links';
import { KNOW_BANK, knowLink, knowParseLink, knowRound, knowScore, knowShareText, knowVerdict } from '../rules/knowMe';
import { AnswerRows } from './AnswerRows';
import { RetiredRoute } from './RetiredRoute';
import { PickRound } from './PickRound';
import { sendToPartner } from './shareLink';
import { useStaged } from './useStaged';

const TITLE = 'How Well Do You Know Me?';
/** The header of a small phone has no room for the rest. */
const HEAD = 'Do You Know Me?';

/** `/couples/kitna`; a link with `s` brings the first partner's answers. */
export const KitnaScreen = () => (
  <RetiredRoute slug="kitna" keys={['s']}>
    <CouplesGate>
      <NamesFirst title={HEAD}>{(names) => <Game names={names} />}</NamesFirst>
    </CouplesGate>
  </RetiredRoute>
);

function Game({ names: known }: { names: Pair }) {
  const params = useLocalSearchParams();
  const [sent] = useState(() => knowParseLink(params));
  const tones = useCP();
  // Kept as one object so that a rematch replaces seed, lists, turn and link flag in a single
  // step. Answers and guesses are option indexes, in the same order as the cards.
  const [round, setRound] = useState(() => ({ seed: sent?.seed ?? shortSeed(), answers: sent?.answers ?? [], guesses: [] as number[], turned: false, byLink: sent !== null }));
  const [begun, setBegun] = useState(false);
  // The predicate counts the answer stage only once the player has begun; before that there is
  // nothing to lose.
  const { stage, setStage, leave } = useStaged<'answer' | 'pass' | 'guess' | 'result' | 'rows'>(sent ? 'pass' : 'answer', (at) => at === 'pass' || at === 'guess' || (at === 'answer' && begun));
  // After a rematch the other one answers.
  const [first, second] = sent ? [sent.nameA, askedBy(sent.nameA, known)] : known;
  // Everything below speaks of answerer and guesser, so the swap after a rematch happens in this
  // one place.
  const [answerer, guesser] = round.turned ? [second, first] : [first, second];
  // The seed alone decides the questions, which keeps the indexes in a link lined up with the same
  // cards on both phones.
  const cards = knowRound(round.seed).map((ref) => KNOW_BANK[ref]!);

  if (stage === 'answer') {
    const done = (answers: number[]) => {
      setRound({ ...round, answers });
      setStage('pass');
    };
    return <PickRound title={HEAD} howTo="kitna" kicker={`${answerer}, about you`} cards={cards} tone={tones.a} onBack={leave} onBegin={() => setBegun(true)} onDone={done} />;
  }
  if (stage === 'pass') {
    // Uses the current answerer, so after a swap the link carries the name of the one who really
    // answered.
    const send = () => sendToPartner(`${answerer} answered 7 questions. How well do you know me?`, webLink(knowLink(round.seed, round.answers, answerer)));
    return (
      <CouplesPage centred title={HEAD} subtitle="Couples" onBack={leave}>
        <PassPhone theirs={round.byLink} to={guesser} note={`${answerer} has answered 7 questions. Guess every one.`} onReady={() => setStage('guess')} />
        {!round.byLink && <Btn kind="quiet" icon="link" label="Far away? Send a link instead" onPress={() => void send()} />}
      </CouplesPage>
    );
  }
  if (stage === 'guess') {
    const done = (guesses: number[]) => {
      setRound({ ...round, guesses });
      // Scores the list just handed in. `round` in this closure still has the old guesses, since
      // setRound shows only on the next render.
      const { pct } = knowScore(round.answers, guesses);
      // At 70 percent or more both the match sound and the hearts play, at 50 only the sound, at
      // 40 the plain reveal.
      cpPlay(pct >= 45 ? 'match' : 'reveal');
      if (pct >= 70) hearts();
      awardXp('couples-kitna', guesses.length);
      setStage('result');
    };
    return <PickRound title={HEAD} howTo="kitna" kicker={`What did ${answerer} say?`} cards={cards} tone={tones.b} onBack={leave} onDone={done} />;
  }

  const { pct, matches, total } = knowScore(round.answers, round.guesses);
  if (stage === 'rows') {
    const rows = cards.map(({ q, options }, i) => {
      // A missing entry falls back to the first option, so the row still has text to show.
      const [answer = 0, guess = 0] = [round.answers[i], round.guesses[i]];
      return { question: q, match: answer === guess, lines: [[answerer, options[answer]!], [`${guesser} guessed`, options[guess]!]] as [string, string][] };
    });
    return <AnswerRows title="All seven" rows={rows} onBack={() => setStage('result')} />;
  }
  const { emoji, title, line } = knowVerdict(pct);
  // Deals a new round and flips the roles. The flag for a link is cleared because the new answers
  // are given on this phone, so passing it on or sending a fresh link is possible again.
  const again = () => {
    setRound({ seed: freshSeed(knowRound, knowRound(round.seed)), answers: [], guesses: [], turned: !round.turned, byLink: false });
    setBegun(false);
    setStage('answer');
  };
  return (
    <CouplesResult
      gameId="couples-kitna"
      gameName={TITLE}
      emoji={emoji}
      kicker={`${guesser} knows ${answerer}`}
      title={title}
      line={line}
      pct={pct}
      pctLabel={`% · ${matches} of ${total} right`}
      stars={pct / 20}
      text={knowShareText(answerer, guesser, pct)}
      extra={[{ icon: 'eye', label: 'All answers', a11y: 'See all answers', on: () => setStage('rows') }]}
      againLabel="Swap and play"
      onAgain={again}
    />
  );
}
