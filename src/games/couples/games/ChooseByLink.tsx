/*
 * Plays a round of either-or pairs between two phones, with the whole game carried in a link.
 * Without a valid invitation the player is dealt pairs, picks through them and gets a link to
 * send. With an unanswered one the same pairs come up, each pick is followed by a reveal, and the
 * round ends at the result. An invitation that holds both sets of picks opens straight at the
 * result. `picks` collects the running round, and `game.a` and `game.b` hold the finished ones.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { shuffle } from '@/core/chance';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { FocusScreen } from '@/ui/activity';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { Aura } from '../kit/Aura';
import { CouplesGate } from '../kit/CouplesGate';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { askedBy, type Pair } from '../kit/names';
import { NamesFirst } from '../kit/NamesFirst';
import { coupleLink, decodeState, newSeed } from '../links';
import { couplesName, percent } from '../rules/basics';
import { CHOOSE_PAIRS, CHOOSE_ROUNDS, type ChooseInvitation, validChooseInvitation } from '../rules/choose';
import { tgTier } from '../rules/together';
import { TogetherStage } from '../stage/TogetherStage';
import { TG_ART, useTogetherPalette } from '../stage/togetherLook';
import { AnswerRows } from './AnswerRows';
import { SealedForLink } from './SealedForLink';
import { sendToPartner } from './shareLink';
import { useStaged } from './useStaged';

const TITLE = 'This or That';

/** `/couples/choose`: ten pairs for two who are apart. A link brings the other's picks. */
export const ChooseByLink = () => (
  <CouplesGate>
    <NamesFirst title={TITLE}>{(names) => <Game known={names} />}</NamesFirst>
  </CouplesGate>
);

/**
 * Shuffles the positions of all pairs and cuts to the round's length, so no position is dealt
 * twice. The invitation stores ids and not positions, which `refOf` turns back into places in
 * `CHOOSE_PAIRS`.
 */
const deal = (): ChooseInvitation => ({ v: 1, ids: shuffle(CHOOSE_PAIRS.length, newSeed()).slice(0, CHOOSE_ROUNDS).map((i) => CHOOSE_PAIRS[i]!.id), a: [] });

/** A skipped pair is nobody's pick. */
const shown = (pick: number | undefined) => (pick === undefined || pick < 0 ? null : pick);

/**
 * `known` are the names on this phone. In `names` the first is the one who asked and the second
 * the one who answers, whichever phone this is, so the order matches `game.a` and `game.b`.
 */
function Game({ known }: { known: Pair }) {
  const { bg } = useTogetherPalette();
  const below = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const { g } = useLocalSearchParams<{ g?: string }>();
  // Read once when the screen mounts, so the invitation stays the same through the whole round. If
  // the link doesn't validate, `sent` is empty and the player starts a round of their own.
  const [sent] = useState(() => {
    const state = decodeState(g);
    const invitation = validChooseInvitation(state);
    return invitation && { invitation, name: couplesName(state?.['n'], 'Your partner') };
  });
  // Taking over the invitation's ids gives both players the same pairs in the same order, which
  // lets picks be compared by index.
  const [game, setGame] = useState(() => sent?.invitation ?? deal());
  // One entry for each pair so far: the option's index, or -1 for a skip. A skip has to take up a
  // place, or later picks would slide onto the wrong pair.
  const [picks, setPicks] = useState<readonly number[]>([]);
  // The option touched but not locked in yet. Locking does nothing while this is null.
  const [marked, setMarked] = useState<number | null>(null);
  const [revealed, setRevealed] = useState(false);
  // The leave condition holds only during picking and after at least one pick, so an untouched
  // first card doesn't count as a round under way.
  const { stage, setStage, leave } = useStaged<'pick' | 'sent' | 'result' | 'rows'>(sent?.invitation.b ? 'result' : 'pick', (at) => at === 'pick' && picks.length > 0);
  usePlayedNow(stage === 'pick');
  // Who opens an answer is the one who asked.
  const names: Pair = sent ? (sent.invitation.b ? [askedBy(sent.name, known), sent.name] : [sent.name, askedBy(sent.name, known)]) : known;
  const refOf = (i: number) => CHOOSE_PAIRS.findIndex(({ id }) => id === game.ids[i]);

  if (stage === 'pick') {
    // During a reveal the pick is already in the list, so the index steps back by one to stay on
    // its card. After the third pick the length is 3 and the reveal shows index 2; once it closes,
    // index 3 comes up.
    const at = revealed ? picks.length - 1 : picks.length;
    // Ends the round when the list is full and does nothing before that. It takes the list as an
    // argument because `picks` still has its old value in the handler that adds the last pick.
    const go = (all: readonly number[]) => {
      if (all.length < CHOOSE_ROUNDS) return;
      // The one who asks stops here: there is nothing to compare yet, so no XP is given and the
      // picks go into `a` for the link.
      if (!sent) {
        setGame({ ...game, a: [...all] });
        setStage('sent');
        return;
      }
      setGame({ ...game, b: [...all] });
      hearts();
      awardXp('couples-thisthat', all.length);
      setStage('result');
    };
    const pick = (option: number) => {
      const all = [...picks, option];
      setPicks(all);
      setMarked(null);
      // The one who answers sees both picks first, and the round moves on through `next`. The one
      // who asks has nothing to reveal, so the round goes on at once.
      if (sent) setRevealed(true);
      else go(all);
    };
    // By now the component has rendered again with the new pick, so `picks` is complete and can be
    // handed to `go` as it is.
    const next = () => {
      setRevealed(false);
      go(picks);
    };
    return (
      <FocusScreen style={{ backgroundColor: bg }}>
        <Aura intensity={0.6} />
        <View style={{ flex: 1, paddingTop: below, paddingBottom: bottom + 10 }}>
          <TogetherStage
            game="thisthat"
            heat={1}
            refIdx={refOf(at)}
            i={at}
            total={CHOOSE_ROUNDS}
            turn={sent ? 1 : 0}
            seat={sent ? 1 : 0}
            names={names}
            step={revealed ? 'reveal' : 'pick'}
            picks={revealed ? [shown(game.a[at]), shown(picks[at])] : null}
            mine={marked}
            locked={[sent !== null, false]}
            heart={false}
            apart
            onPick={setMarked}
            onLock={() => marked !== null && pick(marked)}
            onSkip={() => pick(-1)}
            onNext={next}
            onDone={next}
            onHeart={next}
          />
        </View>
        <GlassHeader title={TITLE} subtitle="By link" fav={false} scrim={bg} onBack={leave} />
      </FocusScreen>
    );
  }
  if (stage === 'sent') {
    // Spreading `game` puts the ids and the picks in the link, and `n` adds the sender's name,
    // which the other phone reads back as `sent.name`.
    const send = () => sendToPartner(`${names[0]} chose ten times. Would you choose the same?`, coupleLink('choose', { ...game, n: names[0] }));
    return <SealedForLink game={TITLE} art={TG_ART.thisthat} title="Ten picks, sealed" to={names[1]} onSend={() => void send()} onBack={leave} />;
  }
  const b = game.b ?? [];
  // A pair skipped by both doesn't count as the same. With a = [0, 1, -1] and b = [0, 0, -1] only
  // the first pair counts, so the result is 1.
  const same = game.a.filter((pick, i) => pick >= 0 && pick === b[i]).length;
  const pct = percent(same, CHOOSE_ROUNDS);
  if (stage === 'rows') {
    // A skip or a missing pick becomes index -1, which no option has, so the text falls back to
    // 'Skipped'.
    const said = (i: number, pick: number | undefined) => CHOOSE_PAIRS[refOf(i)]!.options[shown(pick) ?? -1] ?? 'Skipped';
    // The match rule is the same as for `same` above: a skip never matches, so the ticks in the
    // list add up to the score.
    const rows = game.ids.map((_, i) => ({
      question: CHOOSE_PAIRS[refOf(i)]!.q,
      match: shown(game.a[i]) !== null && game.a[i] === b[i],
      lines: [[names[0], said(i, game.a[i])], [names[1], said(i, b[i])]] as [string, string][],
    }));
    return <AnswerRows title="All ten" rows={rows} onBack={() => setStage('result')} />;
  }
  const { title, line } = tgTier(pct, 'match');
  // The link now holds `b` too, so it opens at the result on the first player's phone. The name
  // sent is that of the one who answered.
  const back = () => sendToPartner(`${same} of 10 the same. See for yourself.`, coupleLink('choose', { ...game, n: names[1] }));
  return (
    <CouplesResult
      gameId="couples-thisthat"
      gameName={TITLE}
      emoji="⚖️"
      kicker={`${same} of ${CHOOSE_ROUNDS} the same`}
      title={title}
      line={line}
      pct={pct}
      stars={pct / 20}
      text={`We chose the same ${same} of ${CHOOSE_ROUNDS} times in This or That on Quipzy.`}
      extra={[
        { icon: 'eye', label: 'All picks', a11y: 'See all picks', on: () => setStage('rows') },
        ...(sent && !sent.invitation.b ? [{ icon: 'link', label: 'Send back', a11y: 'Send both picks back', on: () => void back() } as const] : []),
      ]}
    />
  );
}
