/*
 * Plays a voting round in which two partners each name one of themselves for the same prompts,
 * then shows how often they agreed. With one phone between them, `SplitTap` collects both vote
 * lists at once and hands them to `finish`. By link the round is spread over two phones: the
 * sender goes through 'alone' to 'send', and the receiver comes in at 'invited', votes in 'alone'
 * and reaches the result. Prompts are not stored but derived from the seed on each render, so the
 * seed is what both phones must share. `votes` and `names` run in the same seat order throughout.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { webLink } from '@/nav/links';
import { useCalm } from '@/ui/calm';
import { CouplesGate } from '../kit/CouplesGate';
import { CouplesPage } from '../kit/CouplesPage';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import type { Pair } from '../kit/names';
import { NamesFirst } from '../kit/NamesFirst';
import { PassPhone } from '../kit/PassPhone';
import { useCP } from '../kit/theme';
import { freshSeed, shortSeed } from '../links';
import { LIKELY_BANK, likelyAgreements, likelyLink, likelyParseLink, likelyRound, likelyShareText, likelyTally, likelyVerdict } from '../rules/likely';
import { AnswerRows } from './AnswerRows';
import { RetiredRoute } from './RetiredRoute';
import { PickRound } from './PickRound';
import { SealedForLink } from './SealedForLink';
import { sendToPartner } from './shareLink';
import { SplitTap } from './SplitTap';
import { useStaged } from './useStaged';

const TITLE = 'Who’s More Likely?';

/** `/couples/likely`; a link brings the first partner's votes. */
export const LikelyScreen = () => (
  <RetiredRoute slug="likely">
    <CouplesGate>
      <NamesFirst title={TITLE}>{(names) => <Game names={names} />}</NamesFirst>
    </CouplesGate>
  </RetiredRoute>
);

function Game({ names: known }: { names: Pair }) {
  const calm = useCalm();
  const tones = useCP();
  const params = useLocalSearchParams();
  // Read once on mount; later changes to the route's params do not disturb a round in progress.
  const [sent] = useState(() => likelyParseLink(params));
  /** Whose votes come first, and whether they came by link. */
  const [{ names, invited }, setSeats] = useState<{ names: Pair; invited: boolean }>(() => (sent ? { names: [sent.nameA, sent.nameB], invited: true } : { names: known, invited: false }));
  // The link's seed gives the receiver the same prompts the sender voted on; without a link a new
  // one is drawn.
  const [seed, setSeed] = useState(() => sent?.seed ?? shortSeed());
  // Seat 0's votes, then seat 1's. Each vote is 0 or 1, a place in `names`, so the two lists mean
  // nothing once the names change order without them.
  const [votes, setVotes] = useState<readonly [number[], number[]]>([sent?.votesA ?? [], []]);
  const { stage, setStage, leave } = useStaged<'split' | 'invited' | 'alone' | 'send' | 'result' | 'rows'>(sent ? 'invited' : 'split', (at) => at === 'alone');
  // The link's version counts only while its own seed is in play. After a new deal the seeds
  // differ and the version is left undefined.
  const prompts = likelyRound(seed, seed === sent?.seed ? sent.version : undefined);
  // The names are the options, so the option index a player picks is itself the vote.
  const cards = prompts.map((ref) => ({ q: `Who's more likely to ${LIKELY_BANK[ref]}?`, options: names }));

  // Takes both lists as arguments because `votes` still holds the old state until the next render.
  // The hearts need seven or more agreements: seven sets them off, six does not.
  const finish = (a: number[], b: number[]) => {
    setVotes([a, b]);
    if (likelyAgreements(a, b) >= 7) hearts();
    awardXp('couples-likely', a.length);
    setStage('result');
  };
  // The key remounts the round on a new seed, which drops the old position, picks and votes held
  // inside.
  if (stage === 'split') return <SplitTap key={seed} prompts={prompts} names={names} reduce={calm} onDone={finish} />;
  if (stage === 'invited') {
    return (
      <CouplesPage centred title={TITLE} subtitle="Couples" onBack={leave}>
        <PassPhone theirs to={names[1]} note={`${names[0]} has voted on ten of these. Do you see it the same way?`} onReady={() => setStage('alone')} />
      </CouplesPage>
    );
  }
  if (stage === 'alone') {
    const done = (picks: number[]) => {
      if (invited) {
        // The sender's votes go first, matching `names`, which the link filled as sender, then
        // receiver.
        finish(votes[0], picks);
        return;
      }
      // This phone has one side only. The second list stays empty, so the stage must be 'send' and
      // not the result, which compares both.
      setVotes([picks, []]);
      setStage('send');
    };
    return <PickRound title={TITLE} howTo="likely" kicker={`${names[invited ? 1 : 0]} votes`} cards={cards} tone={invited ? tones.b : tones.a} onBack={leave} onDone={done} />;
  }
  if (stage === 'send') {
    // The link has to carry the seed along with the votes, since the votes are bare numbers tied
    // to the order of the prompts.
    const link = webLink(likelyLink(seed, votes[0], names[0], names[1]));
    return <SealedForLink game={TITLE} art="likely" title="Ten votes, sealed" to={names[1]} onSend={() => void sendToPartner(`${names[0]} voted on the two of us. Your turn.`, link)} onBack={leave} />;
  }

  // Just 'result' and 'rows' get this far, and both need two filled lists.
  const agreed = likelyAgreements(...votes);
  if (stage === 'rows') {
    const rows = cards.map(({ q }, i) => {
      // A missing vote reads as 0, so a gap is shown as a vote for the first name and the name
      // lookups below cannot miss.
      const [a = 0, b = 0] = [votes[0][i], votes[1][i]];
      return { question: q, match: a === b, lines: [[names[0], names[a]!], [names[1], names[b]!]] as [string, string][] };
    });
    return <AnswerRows title="All ten" rows={rows} onBack={() => setStage('result')} />;
  }
  const { emoji, title, line } = likelyVerdict(agreed, prompts.length);
  const [forA, forB] = likelyTally(...votes);
  // Passes on the current prompts and a way to build a candidate's round, so a new seed can be
  // weighed against what was just played.
  const deal = () => setSeed(freshSeed((next) => likelyRound(next), prompts));
  // Plays on at one phone with the same seats. Dropping `invited` matters for later: a round begun
  // by link from here must end in sending, not in a comparison with old votes.
  const again = () => {
    deal();
    setVotes([[], []]);
    setSeats({ names, invited: false });
    setStage('split');
  };
  return (
    <CouplesResult
      gameId="couples-likely"
      gameName="Who Is More Likely"
      emoji={emoji}
      kicker={`Agreed on ${agreed} of ${prompts.length}`}
      title={title}
      line={line}
      stars={agreed / 2}
      stats={[
        { label: `${names[0]} was named`, value: forA, icon: 'touch' },
        { label: `${names[1]} was named`, value: forB, icon: 'touch' },
      ]}
      text={likelyShareText(names[0], names[1], agreed, prompts.length)}
      extra={[
        { icon: 'eye', label: 'All votes', a11y: 'See all votes', on: () => setStage('rows') },
        {
          icon: 'link',
          label: 'By link',
          a11y: 'Play the next round by link',
          // Whoever holds the phone votes first. After an invitation from A to B the seats are [A,
          // B] and B is holding it, so they turn into [B, A]. The old votes may stay for now:
          // 'alone' does not read them once `invited` is false, and its end overwrites both lists.
          on: () => {
            deal();
            setSeats({ names: invited ? [names[1], names[0]] : names, invited: false });
            setStage('alone');
          },
        },
      ]}
      onAgain={again}
    />
  );
}
