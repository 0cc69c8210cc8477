/*
 * Plays Top Ten alone, in three views chosen by `round`: the intro while it is null, the board
 * while it runs, and `SoloResult` once `round.open` is set. `useSoloRound` owns the round and
 * reports hits and misses, which this screen answers with particles, banners and a shake. Starting
 * again from the result uses the category picked in the intro, since that state lives here and
 * outlasts the round.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GameIllustration } from '@/games/play/art/GameIllustration';
import { exitRoom } from '@/games/rooms/entry/exitRoom';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { RoomHead } from '@/games/rooms/lobby/RoomHead';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { GuessBar } from '@/games/rooms/stage/GuessBar';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import type { TtCategory } from '@/games/top-ten/topTenCategories';
import { ComboBanner } from '@/motion/ComboBanner';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { ScorePop } from '@/motion/ScorePop';
import { useShake } from '@/motion/useShake';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { KeyboardRoom } from '@/ui/keyboard';
import { F } from '@/ui/tokens';
import { LAMPS } from '../room/lamps';
import { Feed } from '../topten/Feed';
import { DEEP_CUT, Slot } from '../topten/Slot';
import { TopTenCategoryPicker } from '../topten/TopTenCategoryPicker';
import { bestSolo } from './soloLists';
import { SoloResult } from './SoloResult';
import { type Hit, scoreOf, SOLO_ROUND_MS, useSoloRound } from './useSoloRound';

/**
 * From this window height up there is space for four feed lines and the larger picture; below it,
 * two lines and the smaller one.
 */
const ROOMY = 700;

/** Top Ten for one: a minute, ten hidden answers, offline too. */
export function Top10Solo() {
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { style, shake } = useShake();
  const burst = useRef<ParticleBurstHandle>(null);
  // Null means no particular category. The list of the day is also started with null, whatever is
  // picked here.
  const [category, setCategory] = useState<TtCategory | null>(null);
  // The last hit. Its `n` triggers the score pop, so two hits worth the same points still pop
  // twice.
  const [hit, setHit] = useState<Hit>({ n: 0, slot: 0, points: 0 });
  // Holds the `n` of the last deep hit, not how many there were. An ordinary hit leaves it alone,
  // so the banner stays quiet.
  const [deep, setDeep] = useState(0);
  // Both states are set in one go, so when the banner is triggered its `+points` already belong to
  // the same hit. A hit at slot `DEEP_CUT` or beyond bursts 22 stars, any other 12 pieces of
  // confetti.
  const onHit = (next: Hit) => {
    const isDeep = next.slot >= DEEP_CUT;
    setHit(next);
    if (isDeep) setDeep(next.n);
    burst.current?.burst({ kind: isDeep ? 'stars' : 'confetti', count: isDeep ? 22 : 12, y: 260 });
  };
  // Links the two hooks below: the exit guard sets it through `onAsk`, and the round reads it.
  const [asking, setAsking] = useState(false);
  // While `held` is true the timer bar is not drawn and the guess bar gets no deadline.
  const { round, held, busy, start, submit, leave } = useSoloRound({ asking, onHit, onMiss: () => shake(6) });
  // The guard is on only while a round is running; the intro and a finished round don't count.
  const exit = useGameExitGuard('fresh', round !== null && !round.open, { onAsk: setAsking, leave: () => exitRoom('/party') });

  // The result replaces the whole screen. Its key is the deadline, so another round mounts a fresh
  // `SoloResult`, which reads the stored best anew.
  if (round?.open) {
    return (
      <SoloResult
        key={round.deadline}
        {...round}
        score={scoreOf(round)}
        busy={busy}
        onAgain={() => void start(category, false)}
        onMenu={leave}
      />
    );
  }
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop lamp={LAMPS.topten} />
      <RoomHead title="Top Ten" sub={round ? (round.daily ? 'TODAY’S LIST' : 'ALONE') : 'ALONE'} onLeave={exit}>
        {round && <Text style={styles.score}>{scoreOf(round)}</Text>}
      </RoomHead>
      <KeyboardRoom restInset={bottom}>
        {round ? (
          <BoardPage
            style={style}
            dock={
              <View style={{ paddingBottom: Math.max(bottom, 8) }}>
                <Feed lines={round.feed.slice(0, height >= ROOMY ? 4 : 2)} />
                <GuessBar label="Your guess" placeholder="Spam your guesses…" button="GO" autoFocus until={held ? undefined : round.deadline} onSubmit={submit} />
                <ScorePop trigger={hit.n} text={`+${hit.points}`} style={styles.pop} />
              </View>
            }
          >
            <Text accessibilityRole="header" style={styles.prompt}>
              {round.list.emoji} {round.list.prompt}
            </Text>
            {!held && <TimerBar endsAt={round.deadline} totalMs={SOLO_ROUND_MS} offset={0} />}
            <View style={styles.grid}>
              {round.list.answers.map(({ answer, points }, i) => {
                // `found` holds positions in the list, not answers. With [0, 3] the first and
                // fourth slots show their text.
                const found = round.found.includes(i);
                // An answer not yet found goes in as null, so the slot isn't given the hidden
                // text, though it does get the points.
                return <Slot key={answer} i={i} pts={points} text={found ? answer : null} who={found ? 'you' : undefined} mine={found} open={false} />;
              })}
            </View>
          </BoardPage>
        ) : (
          <View style={[styles.intro, { paddingBottom: Math.max(bottom, 12) }]}>
            <View style={styles.middle}>
              <GameIllustration id="party-topten" size={height >= ROOMY ? 150 : 112} />
              <Text accessibilityRole="header" style={styles.title}>
                Ten answers are hiding.
              </Text>
              <Text style={[ks.body, styles.text]}>You have 60 seconds. The obvious ones score 10, the sneaky ones up to 100.</Text>
              {bestSolo() > 0 && <Text style={styles.best}>Your best: {bestSolo()}</Text>}
            </View>
            <TopTenCategoryPicker value={category} isHost onPick={setCategory} />
            <Button3D label="Play" size="lg" loading={busy} disabled={busy} onPress={() => void start(category, false)} />
            <Button3D label="Today’s list" tone="ghost" disabled={busy} onPress={() => void start(null, true)} />
          </View>
        )}
      </KeyboardRoom>
      <ParticleBurst ref={burst} />
      <ComboBanner trigger={deep} text="DEEP CUT 💎" sub={`+${hit.points}`} style={styles.banner} />
    </FocusScreen>
  );
}

/**
 * `pop` and `banner` are offsets for the two effects laid over the board; the rest is ordinary
 * layout.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: P.bg },
  score: { paddingRight: 12, fontFamily: F.display, fontSize: 24, color: P.warn },
  prompt: { fontFamily: F.display, fontSize: 21, lineHeight: 25, letterSpacing: -0.3, color: '#FFFFFF' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 6 },
  pop: { top: -14, right: 20, alignSelf: 'auto' },
  banner: { top: 96 },
  intro: { flex: 1, gap: 12, paddingHorizontal: 14 },
  middle: { flex: 1, justifyContent: 'center', gap: 8 },
  title: { fontFamily: F.display, fontSize: 38, lineHeight: 42, letterSpacing: -1, color: '#FFFFFF' },
  text: { fontSize: 16, lineHeight: 23 },
  best: { fontFamily: F.black, fontSize: 16, color: P.warn },
});
