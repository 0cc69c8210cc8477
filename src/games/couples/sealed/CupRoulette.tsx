/*
 * Plays the sealed dares game, in which two partners take turns to open a card and then do or skip
 * its dare. CupRoulette keeps what outlives one game, the final tally and the next deal, and shows
 * either the result or Table, which holds all the rest. In Table a cup picked on the stage waits
 * in `lifted`, then becomes `card`, whose `seen` turns true when the foil is scratched off, and
 * close counts the outcome. Within a game each new deal goes through shuffle, which also clears
 * the opened places.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useCanvasRound } from '@/games/frames/useCanvasRound';
import { CupStage } from '@/games/stage3d/cups/CupStage';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { ActivePage } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { Named } from '../games/Named';
import { RetiredRoute } from '../games/RetiredRoute';
import { AfterDarkShell } from '../kit/AfterDarkShell';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import { useCardLang } from '../kit/c2Lang';
import { Chip } from '../kit/Chip';
import type { AfterDarkConsent } from '../kit/consentStore';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts, lightHaptic } from '../kit/feel';
import { HoldToConfirm } from '../kit/HoldToConfirm';
import { LangPicker } from '../kit/LangPicker';
import { useLeaveGuard } from '../kit/leaveGuard';
import { loadNames } from '../kit/names';
import { Rise } from '../kit/Rise';
import { SipSkip } from '../kit/SipSkip';
import { Sky } from '../kit/Sky';
import { cpPlay } from '../kit/sounds';
import { makeCouplesStyles, useSSheet } from '../kit/theme';
import { useCoupleHeat } from '../kit/useCoupleHeat';
import { shortSeed } from '../links';
import { cupLevelOpen, cupsBoard, cupsDeck } from '../rules/cardTexts';
import { DUO_BOARD } from '../rules/duo';
import { t } from '../rules/languages';
import { CUP_LEVELS } from '../rules/sealedCards';
import { Cup } from './Cup';
import { ScratchFoil } from './ScratchFoil';
import { WriteDares, type Written } from './WriteDares';

const TITLE = 'Sealed Cards';
/**
 * Levels count from 0. From this one on, a level stays shut until the couple has held the button
 * to agree.
 */
const CONFESSION = 2;
/**
 * The level that also needs a separate opt-in from each partner before that button appears.
 */
const PRIVATE = 3;

/** It loads behind the first board. */
const loadFoil = async () => (await import('./ScratchFoilCanvas')).default;

/**
 * The field names double as the outcomes that close accepts, so a new field here becomes a new way
 * to end a card.
 */
interface Tally {
  done: number;
  skipped: number;
}

/** Which six of a shuffled deck lie there. */
interface Deal {
  seed: number;
  board: number;
}

/** `/couples/cups` */
export function CupRoulette() {
  const [over, setOver] = useState<Tally | null>(null);
  /** Another game goes on with the cards that are left. */
  const [first, setFirst] = useState<Deal>(() => ({ seed: shortSeed(), board: 0 }));
  if (over) {
    return (
      <CouplesResult
        gameId="couples-cups"
        gameName={TITLE}
        emoji="🃏"
        kicker="ALL OPENED"
        title={over.done === 0 ? 'A quiet evening' : `${over.done} ${over.done === 1 ? 'dare' : 'dares'} done`}
        line="What was in the envelopes stays in the room."
        stats={[
          { label: 'Done', value: over.done, icon: 'heart' },
          { label: 'Sipped', value: over.skipped, icon: 'coffee' },
        ]}
        text={'🃏 We opened our Sealed Cards on Quipzy.\nPlay with your person on Quipzy 💗'}
        onAgain={() => setOver(null)}
      />
    );
  }
  return (
    <RetiredRoute slug="cups">
      <Named title={TITLE}>
        <AfterDarkShell title={TITLE} subtitle="Couples · 18+ · sealed cards" game="cups">
          {(consent) => (
            <Table
              consent={consent}
              first={first}
              onOver={(tally, next) => {
                // The result takes Table's place, so its opt-ins, agreed levels and written dares
                // end with the game. Only this deal is carried over, and "again" mounts a fresh
                // Table from it.
                setFirst(next);
                setOver(tally);
              }}
            />
          )}
        </AfterDarkShell>
      </Named>
    </RetiredRoute>
  );
}

interface TableProps {
  consent: AfterDarkConsent;
  first: Deal;
  onOver: (tally: Tally, next: Deal) => void;
}

function Table({ consent: { bounds }, first, onOver }: TableProps) {
  const s = useSSheet();
  const styles = useStyles();
  const { width, height } = useWindowDimensions();
  const foil = useCanvasRound(loadFoil);
  // Passed as a function, loadNames runs once when Table mounts and not on every render.
  const [names] = useState(loadNames);
  const [lang, setLang] = useCardLang();
  const [level, setLevel] = useState(0);
  /** Close levels that both have agreed to this time. */
  const [agreed, setAgreed] = useState<readonly number[]>([]);
  const [optIn, setOptIn] = useState<readonly boolean[]>([false, false]);
  const [dares, setDares] = useState<Written>([[], []]);
  const [writing, setWriting] = useState(false);
  // `first` is read only at mount. The tick starts at 0, which tells each Cup that nothing has
  // been shuffled yet.
  const [deal, setDeal] = useState({ ...first, tick: 0 });
  const [opened, setOpened] = useState<readonly number[]>([]);
  // `at` is a place on the current board, and `seen` turns true once the foil is off and the
  // answer buttons may show.
  const [card, setCard] = useState<{ at: number; seen: boolean } | null>(null);
  const [tally, setTally] = useState<Tally>({ done: 0, skipped: 0 });
  /** The clay cup that was chosen; its dare follows once it is up. */
  const [lifted, setLifted] = useState<number | null>(null);
  const calm = useCalm();
  useEffect(() => {
    // Starting to write runs the cleanup and stops the timer. Without the `writing` check a dare
    // from the old board could open over the newly dealt one.
    if (lifted === null || writing) return;
    // Waits for the cup to rise before the dare covers the table; calm mode needs only 350 ms.
    const rising = setTimeout(() => setCard({ at: lifted, seen: false }), calm ? 350 : 950);
    return () => clearTimeout(rising);
  }, [lifted, writing, calm]);
  useCoupleHeat(level + 1);
  // Where "Done it" was, "Finish" comes to lie.
  const pointerEvents = useArrivalTouch(String(opened.length));

  // One flat list in which `by` is the writer's seat as a string: [['a'], ['b', 'c']] gives 'a' by
  // '0', then 'b' and 'c' by '1'.
  const sealed = dares.flatMap((list, who) => list.map((text) => ({ text, by: String(who) })));
  // Guards against leaving as soon as there is something to lose: a counted card, a written dare
  // or an open card.
  useLeaveGuard(tally.done + tally.skipped > 0 || sealed.length > 0 || card !== null);
  usePlayedNow();
  // Worked out anew on each render, while `opened`, `lifted` and `card.at` are mere places on it.
  // Whatever changes the level, the seed or the written dares must therefore go through shuffle,
  // or those places would point at other dares.
  const board = cupsBoard(cupsDeck(level, lang, sealed, deal.seed, bounds), deal.board);
  // Done and skipped cards both pass the turn: two done and one skipped make 3, so seat 1 picks.
  // Seat 0 begins each game, as the tally starts from zero.
  const turn = (tally.done + tally.skipped) % 2;
  const brave = turn === 0 ? 1 : 0;

  const shuffle = (next: { board: number; seed?: number }) => {
    cpPlay('shuffle', undefined, true);
    // `next` is spread last, so the old seed stays unless a new one is given. The higher tick
    // makes the envelopes blink and gives the next foil a new key, so it starts unscratched.
    setDeal({ seed: deal.seed, tick: deal.tick + 1, ...next });
    setOpened([]);
    setLifted(null);
  };
  const choose = (chosen: number) => {
    // Tapping the level already chosen must not deal again, which would throw away the board in
    // play.
    if (chosen === level) return;
    setLevel(chosen);
    // Whoever comes back to a level finds other dares there.
    shuffle({ board: deal.board + 1 });
  };
  const close = (result: keyof Tally) => {
    if (!card) return;
    cpPlay(result === 'done' ? 'heart' : 'pass', undefined, true);
    setTally({ ...tally, [result]: tally[result] + 1 });
    // A place counts as open only now that its dare is done or skipped; revealing the text alone
    // doesn't mark it.
    setOpened([...opened, card.at]);
    setCard(null);
    setLifted(null);
  };
  const finish = () => {
    hearts();
    // A game in which every dare was skipped still earns for one.
    awardXp('couples-cups', Math.max(1, tally.done));
    // Moves on one board under the same seed, so another game doesn't begin with the six just
    // played.
    onOver(tally, { seed: deal.seed, board: deal.board + 1 });
  };

  // All hooks stand above this return. React needs the same hooks in the same order on every
  // render, so a new one must not go below it.
  if (writing) {
    const done = () => {
      setWriting(false);
      // The written dares are part of the deck, so it starts again from board 0 with a new seed.
      shuffle({ board: 0, seed: shortSeed() });
    };
    return <WriteDares names={names} dares={dares} onChange={setDares} onDone={done} />;
  }

  const dare = (at: number, seen: boolean) => {
    const { text, by } = board[at]!;
    // A dare of one's own is for the other.
    const doer = by === undefined ? brave : by === '0' ? 1 : 0;
    // At most 560 wide less 32 for the margins: a 390 wide window gives 358, an 800 wide one 528.
    const size = Math.min(width, 560) - 32;
    return (
      <Body
        footer={
          seen && (
            <View style={s.row}>
              <SipSkip onPress={() => close('skipped')} />
              <Btn label="Done it" onPress={() => close('done')} style={s.grow} />
            </View>
          )
        }
      >
        <Text style={[s.kicker, s.centred]}>{`${names[doer]}, this one is yours`}</Text>
        <View style={styles.middle}>
          <ScratchFoil Foil={foil} key={`${deal.tick}:${at}`} width={size} height={Math.min(300, height - 330)} onReveal={() => setCard({ at, seen: true })}>
            <View style={styles.dare}>
              <Text {...fitLines(6, 0.6)} accessibilityLiveRegion="polite" style={[styles.dareText, tallScript(text, 25)]}>
                {text}
              </Text>
              {by !== undefined && <Text style={styles.by}>{`Sealed by ${names[by === '0' ? 0 : 1]}`}</Text>}
            </View>
          </ScratchFoil>
        </View>
        {seen && <Text style={[s.small, s.centred]}>Check you both want to do this.</Text>}
      </Body>
    );
  };

  // Levels 0 and 1 are never gated. Agreement to a level lasts until Table unmounts, so coming
  // back to it in the same game doesn't ask again.
  const gated = level >= CONFESSION && !agreed.includes(level);
  // Compares with the board's real length, so a deck that runs short of six can still be finished.
  const all = opened.length >= board.length;
  const feel = () => {
    lightHaptic();
    cpPlay('lift', undefined, true);
  };
  const table = (
    <Body
      footer={
        !gated && (
          <View style={[s.row, { pointerEvents }]}>
            {all ? (
              <>
                <Btn kind="secondary" label="Deal six more" onPress={() => shuffle({ board: deal.board + 1 })} style={s.grow} />
                <Btn label="Finish" onPress={finish} style={s.grow} />
              </>
            ) : (
              <Btn kind="quiet" icon="edit" label="Hide a dare of your own" onPress={() => setWriting(true)} style={s.grow} />
            )}
          </View>
        )
      }
    >
      {height >= 620 && <Sky />}
      <View accessibilityRole="radiogroup" accessibilityLabel="Level" style={styles.levels}>
        {CUP_LEVELS.map(
          ({ id, name }, i) =>
            cupLevelOpen(i, bounds) && (
              <PressScale key={id} feedback="tick" accessibilityRole="radio" aria-checked={i === level} accessibilityLabel={name.en} onPress={() => choose(i)} style={[styles.level, { flexGrow: name.en.length }, i === level && styles.on]}>
                <Text {...fitOne(0.7, 1.1)} style={[styles.levelText, i === level && styles.onText]}>
                  {t(name, lang)}
                </Text>
              </PressScale>
            ),
        )}
      </View>
      {gated ? (
        <Rise style={s.card}>
          <Text role="heading" style={s.title}>
            {level === PRIVATE ? 'Just the two of you' : 'Honest, a little brave'}
          </Text>
          <Text style={s.body}>{level === PRIVATE ? 'Closer cards, never explicit. Both of you opt in, every time.' : 'Small confessions. Listen first, laugh second.'}</Text>
          {level === PRIVATE && (
            <View style={s.wrap}>
              {names.map((name, who) => (
                <Chip key={who} label={`${name}: I opt in`} on={optIn[who] === true} onPress={() => setOptIn(optIn.map((on, i) => (i === who ? !on : on)))} />
              ))}
            </View>
          )}
          {level !== PRIVATE || !optIn.includes(false) ? <HoldToConfirm label="We both want this" onConfirm={() => setAgreed([...agreed, level])} /> : <LangPicker lang={lang} onChange={setLang} />}
        </Rise>
      ) : (
        <>
          <Text {...fitLines(2, 0.8)} role="heading" style={styles.call}>
            {all ? 'All six are open. More?' : `${names[turn]} picks. ${names[brave]}, be brave.`}
          </Text>
          <CupStage
            level={level + 1}
            seed={deal.seed + deal.board}
            used={opened}
            open={lifted}
            disabled={lifted !== null}
            calm={calm}
            onPick={(i) => {
              feel();
              // Also disables the stage until close or shuffle clears it, so a second cup can't be
              // picked while the first is rising.
              setLifted(i);
            }}
          >
            <View style={styles.board}>
              {Array.from({ length: Math.min(DUO_BOARD, board.length) }, (_, i) => (
                <Cup
                  key={i}
                  i={i}
                  open={opened.includes(i)}
                  shuffleTick={deal.tick}
                  disabled={opened.includes(i)}
                  onPress={() => {
                    feel();
                    // An envelope has no rise to wait for, so it opens its card directly and
                    // leaves `lifted` null.
                    setCard({ at: i, seen: false });
                  }}
                />
              ))}
            </View>
          </CupStage>
        </>
      )}
    </Body>
  );
  // The table stays as it is beneath a dare: its cups would have to be made anew.
  return (
    <View style={styles.page}>
      <ActivePage active={card === null}>
        <View aria-hidden={card !== null} importantForAccessibility={card ? 'no-hide-descendants' : 'auto'} style={[styles.page, card && styles.beneath]}>
          {table}
        </View>
      </ActivePage>
      {card && <View style={StyleSheet.absoluteFill}>{dare(card.at, card.seen)}</View>}
    </View>
  );
}

/**
 * With flexBasis 0 the levels share their row by flexGrow, the length of the English name, so ten
 * letters get about twice the room of five. `beneath` hides the table and stops its touches while
 * leaving it mounted. The dare's paper and ink are fixed colours, so the pair reads the same in
 * either theme.
 */
const useStyles = makeCouplesStyles((c) => ({
  page: { flex: 1 },
  beneath: { opacity: 0, pointerEvents: 'none' },
  levels: { flexDirection: 'row', gap: 6 },
  level: { flexBasis: 0, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6, borderRadius: 999, borderWidth: 1, borderColor: c.lineHi, backgroundColor: c.glass2 },
  on: { borderColor: c.rose, backgroundColor: c.rose },
  levelText: { fontFamily: F.heavy, fontSize: 13.5, color: c.sub },
  onText: { color: c.ink },
  call: { fontFamily: F.display, fontSize: 21, lineHeight: 26, letterSpacing: -0.5, textAlign: 'center', color: c.text },
  // What is open rises a little, and the stage cuts off what leaves it.
  board: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8, paddingTop: 8 },
  middle: { flexGrow: 1, justifyContent: 'center' },
  dare: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 22, borderRadius: 22, backgroundColor: '#FBDDEA' },
  dareText: { fontFamily: F.display, fontSize: 25, lineHeight: 32, letterSpacing: -0.5, textAlign: 'center', color: '#2A1424' },
  by: { fontFamily: F.bold, fontSize: 13, color: '#5C3A50' },
}));
