/*
 * Runs a two-person swipe game in which both partners go through the same dealt plans separately,
 * then see what they have in common. Game moves through start, swipe, pass, a second swipe, map
 * and result, with `who` naming the swiper and `at` the position in the deal. The deal is not kept
 * in state but worked out again from seed and level on each render. A link carries those two
 * values plus the first partner's yes answers and name, so the receiver gets the same cards,
 * starts as the second player and goes straight from the second swipe to the map.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';
import type { IconName } from '@/art/iconNames';
import { useCalm } from '@/ui/calm';
import { SafeWordBar } from '../kit/AfterDarkShell';
import { ArtPlate } from '../kit/ArtPlate';
import { Btn } from '../kit/Btn';
import { useC2Lang } from '../kit/c2Lang';
import { c2LevelGate, loadConsent } from '../kit/consentStore';
import { C2ConsentScreen } from '../kit/ConsentWalk';
import { CouplesGate } from '../kit/CouplesGate';
import { CouplesPage } from '../kit/CouplesPage';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { HoldToConfirm } from '../kit/HoldToConfirm';
import { HowToButton } from '../kit/HowToButton';
import { C2LevelCard } from '../kit/LevelCard';
import { askedBy, type Pair } from '../kit/names';
import { NamesFirst } from '../kit/NamesFirst';
import { PassPhone } from '../kit/PassPhone';
import { Progress } from '../kit/Progress';
import { Rise } from '../kit/Rise';
import { cpPlay } from '../kit/sounds';
import { SwipeChoice } from '../kit/SwipeChoice';
import { useCP, useSSheet } from '../kit/theme';
import { useCoupleHeat } from '../kit/useCoupleHeat';
import { coupleLink, decodeState, freshSeed, isInt, newSeed } from '../links';
import { couplesName } from '../rules/basics';
import { type C2Level, c2NeedsHold } from '../rules/consent';
import { C2_FUTURE_CARDS, C2_FUTURE_CATS, c2FutureDeal, c2FutureMatch, c2FutureShareText, type FutureCat } from '../rules/futureMap';
import { c2t } from '../rules/languages';
import { RetiredRoute } from './RetiredRoute';
import { sendToPartner } from './shareLink';
import { useStaged } from './useStaged';

const TITLE = 'Future Map';

/** `/couples/future-map`; a link brings the first partner's plans. */
export const FutureMapScreen = () => (
  <RetiredRoute slug="futuremap">
    <CouplesGate>
      <NamesFirst title={TITLE}>{(names) => <Game names={names} />}</NamesFirst>
    </CouplesGate>
  </RetiredRoute>
);

/**
 * Typed as a full Record, so a new FutureCat does not compile until it has an icon here.
 */
const ICONS: Record<FutureCat, IconName> = { city: 'train', budget: 'coin', home: 'home', pet: 'smile', weekend: 'sun', intimacy: 'heart' };

/**
 * What remains of a link once it has been checked. `liked` holds refs, that is indexes into
 * C2_FUTURE_CARDS, not positions in the deal.
 */
interface Sent {
  seed: number;
  level: C2Level;
  liked: number[];
  name: string;
}

/**
 * Gives null for a missing or malformed link, and Game then plays an ordinary round on one phone.
 * A bad seed, a bad level or a `y` that is no array rejects the whole link, while a bad entry
 * inside `y` is only dropped: with a bank of ten cards, [3, -1, 'x'] becomes [3].
 */
function readSent(text: unknown): Sent | null {
  const state = decodeState(text);
  // A link that did not decode becomes an empty object, so its fields are undefined and fail the
  // checks below instead of throwing here.
  const { s: seed, l: level, y: liked, n: name } = state ?? {};
  // The range 1 to 4 is what justifies the cast to C2Level below. Refs are held to the bank's
  // length because textOf looks them up without a check of its own.
  if (!isInt(seed, 0, 2 ** 31) || !isInt(level, 1, 4) || !Array.isArray(liked)) return null;
  return { seed, level: level as C2Level, liked: liked.filter((ref) => isInt(ref, 0, C2_FUTURE_CARDS.length - 1)), name: couplesName(name, 'Your partner') };
}

function Game({ names: known }: { names: Pair }) {
  const s = useSSheet();
  const calm = useCalm();
  const tones = useCP();
  const [lang] = useC2Lang();
  const { g } = useLocalSearchParams<{ g?: string }>();
  // Read once, on the first render. The initial player, level, seed and answers below all derive
  // from it, so a later change of the URL parameter must not swap it in the middle of a round.
  const [sent] = useState(() => readSent(g));
  // Index 0 is the partner whose answers sit in `liked[0]`. With a link that is the sender, and
  // the player on this phone takes index 1.
  const names: Pair = sent ? [sent.name, askedBy(sent.name, known)] : known;
  const [level, setLevel] = useState<C2Level>(sent?.level ?? 1);
  /** Whoever sent a link has given their word on their own phone. */
  const theirWord: readonly [boolean, boolean] = [sent !== null, false];
  // Starts as [true, false] with a link and [false, false] without one, so the partner on this
  // phone still has to opt in where the level asks for it.
  const [optIn, setOptIn] = useState(theirWord);
  const [asking, setAsking] = useState(false);
  const [seed, setSeed] = useState(() => sent?.seed ?? newSeed());
  const [who, setWho] = useState<0 | 1>(sent ? 1 : 0);
  const [at, setAt] = useState(0);
  // One list of wanted refs for each partner, indexed by `who`. A link fills the first list before
  // anyone swipes here.
  const [liked, setLiked] = useState<readonly [number[], number[]]>([sent?.liked ?? [], []]);
  const { stage, setStage, leave } = useStaged<'start' | 'swipe' | 'pass' | 'map' | 'result'>('start', (now) => now === 'swipe' || now === 'pass');
  // Relies on the same seed and level giving the same cards each time. The level card appears only
  // on the start stage, so the deal cannot change under swipes already made.
  const dealt = c2FutureDeal(seed, level);
  useCoupleHeat(stage === 'start' ? 1 : level);
  const textOf = (ref: number) => c2t(C2_FUTURE_CARDS[ref]!.t, lang);

  // Records one answer, then moves to the next card, to the other partner or to the map. Only a
  // yes is stored; a no leaves the list as it was. With 12 cards, the swipe at position 11 finds
  // 12 < 12 false and ends that partner's turn.
  const swipe = (want: boolean) => {
    cpPlay(want ? 'heart' : 'pass', undefined, true);
    const mine = want ? [...liked[who], dealt[at]!] : liked[who];
    setLiked(who === 0 ? [mine, liked[1]] : [liked[0], mine]);
    if (at + 1 < dealt.length) {
      setAt(at + 1);
      return;
    }
    // Both partners share this position, so it must return to the first card before the second
    // turn. It also leaves the position ready for a new round.
    setAt(0);
    if (who === 0) {
      setStage('pass');
      return;
    }
    // Reached only after the second partner's last card, so a round awards its points once, one
    // for each dealt card.
    hearts();
    awardXp('couples-futuremap', dealt.length);
    setStage('map');
  };

  if (stage === 'start') {
    // The consent walk takes the place of the start page and returns to it when done. Level,
    // opt-ins and seed live in this component, so they are kept meanwhile.
    if (asking) return <C2ConsentScreen onDone={() => setAsking(false)} />;
    return (
      <CouplesPage
        centred={sent !== null}
        title={TITLE}
        subtitle="Couples"
        right={<HowToButton game="futuremap" />}
        footer={<Begin level={level} optIn={optIn} label={`${names[who]} swipes ${sent ? 'now' : 'first'}`} onBegin={() => setStage('swipe')} />}
      >
        <Rise style={s.card}>
          {sent && <ArtPlate kind="fantasy" />}
          <Text role="heading" style={[s.title, sent && s.centred]}>
            {sent ? `${sent.name} has drawn half of your map` : 'Where are you two going?'}
          </Text>
          <Text style={[s.body, sent && s.centred]}>{`${dealt.length} plans. Each of you swipes alone. Only what you both want shows on the map.`}</Text>
        </Rise>
        {(!sent || level > 1) && (
          <C2LevelCard level={level} locked={sent !== null} onChange={setLevel} names={names} optIn={optIn} lockOptIn={theirWord} onOptIn={setOptIn} onConsent={() => setAsking(true)} />
        )}
      </CouplesPage>
    );
  }
  if (stage === 'swipe') {
    // Two lookups: the position gives a ref, and the ref gives the card. The position stays inside
    // the deal because swipe advances only while a further card exists.
    const card = C2_FUTURE_CARDS[dealt[at]!]!;
    return (
      <CouplesPage title={TITLE} subtitle={`${names[who]} swipes. No peeking`} onBack={leave} right={<HowToButton game="futuremap" />} footer={level > 1 && <SafeWordBar safe={loadConsent()?.safe ?? 'pause'} />}>
        <Progress n={at} total={dealt.length} tone={who === 0 ? tones.a : tones.b} />
        <SwipeChoice icon={ICONS[card.cat]} kicker={C2_FUTURE_CATS.find(({ id }) => id === card.cat)!.name} text={textOf(dealt[at]!)} left="Not for me" right="I want this" roomy reduce={calm} onPick={(way) => swipe(way === 'right')} />
      </CouplesPage>
    );
  }
  if (stage === 'pass') {
    // The keys s, l, y and n are the ones readSent takes apart on the other phone. Sending changes
    // no state here, so the phone can still be passed instead.
    const send = () => sendToPartner(`${names[0]} has drawn half of our future map. Draw yours.`, coupleLink('future-map', { s: seed, l: level, y: liked[0], n: names[0] }));
    return (
      <CouplesPage centred title={TITLE} subtitle="Couples" onBack={leave}>
        <PassPhone
          to={names[1]}
          note="The same plans, your wishes."
          onReady={() => {
            // The position is already back at 0, so changing the player is enough to send the same
            // cards round again.
            setWho(1);
            setStage('swipe');
          }}
        />
        <Btn kind="quiet" icon="link" label="Far away? Send a link instead" onPress={() => void send()} />
      </CouplesPage>
    );
  }
  // Worked out only for the map and the result, since the earlier stages have returned by now. The
  // two lists are spread into separate arguments, first partner first.
  const { matches, byCat, pct } = c2FutureMatch(dealt, ...liked);
  if (stage === 'map') {
    return (
      <CouplesPage title="Your map" subtitle={`${matches.length} of ${dealt.length} plans in common`} onBack={leave} footer={<Btn label="See the result" onPress={() => setStage('result')} />}>
        {matches.length === 0 && <Text style={[s.body, s.centred]}>Two different maps tonight. Pick one plan each and sell it to the other.</Text>}
        {C2_FUTURE_CATS.filter(({ id }) => byCat[id].length > 0).map(({ id, name }, i) => (
          <Rise key={id} delay={80 * i} style={s.card}>
            <Text style={s.kicker}>{name}</Text>
            {byCat[id].map((ref) => (
              <View key={ref} style={s.row}>
                <Text style={[s.body, s.grow, { color: tones.a }]}>{textOf(ref)}</Text>
              </View>
            ))}
          </Rise>
        ))}
      </CouplesPage>
    );
  }
  // Keeps the chosen level but clears both opt-ins, so a locked level has to be agreed to again.
  // It is offered only when no link was opened, which is why starting with player 0 and two empty
  // lists is right.
  const again = () => {
    setSeed(freshSeed((next) => c2FutureDeal(next, level), dealt));
    setLiked([[], []]);
    setOptIn(theirWord);
    setWho(0);
    setStage('start');
  };
  // 50 percent and up gets the first title, 20 to below 50 the second, the rest the third. Stars
  // are the percentage over 20, so 60 percent makes 3.
  return (
    <CouplesResult
      gameId="couples-futuremap"
      gameName={TITLE}
      emoji="🗺️"
      kicker="Your future map"
      title={pct >= 50 ? 'Pack one suitcase' : pct >= 20 ? 'Two maps, one road' : 'Lots to talk about'}
      line={matches.length > 1 ? `${matches.length} plans you both want. Start with the smallest one.` : matches.length === 1 ? 'One plan you both want. Start with it.' : 'Two different maps tonight. Each of you has a trip to sell.'}
      pct={pct}
      pctLabel="% in common"
      stars={pct / 20}
      text={c2FutureShareText(matches.length, dealt.length)}
      extra={[{ icon: 'eye', label: 'Your map', a11y: 'See your map again', on: () => setStage('map') }]}
      onAgain={sent ? undefined : again}
    />
  );
}

interface BeginProps {
  level: C2Level;
  optIn: readonly [boolean, boolean];
  label: string;
  onBegin: () => void;
}

/**
 * The hold control replaces the button only once the gate is open. Until then a disabled button
 * shows, so a level that needs a hold cannot be started by holding early.
 */
function Begin({ level, optIn, label, onBegin }: BeginProps) {
  const open = c2LevelGate(level, optIn).ok;
  return open && c2NeedsHold(level) ? <HoldToConfirm label="We both want this level" onConfirm={onBegin} /> : <Btn label={label} disabled={!open} onPress={onBegin} />;
}
