/*
 * Leads from the home page through a solo match to its result and back. SnakeShowdownEntry holds
 * level, skin and the last result, which outlive a single match, while the match code is loaded
 * apart from this screen. `play` picks a seed and opens the run, the run reports to `over`, and
 * that shows the result at once and fills in the server's award when it comes. Rooms with friends
 * start from Home through useRoomEntry and share just the chosen level.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MarkPulse } from '@/art/MarkPulse';
import { Api } from '@/core/rest/Api';
import { celebrate } from '@/motion/Confetti';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { gameTitle } from '../catalogue/gameTitle';
import { usePainted } from '../frames/usePainted';
import { useRoomEntry } from '../rooms/entry/useRoomEntry';
import { GT } from '../rooms/lobby/gameLook';
import { TabletopApi } from '../rooms/TabletopApi';
import { ChipRow } from '../tabletop/ChipRow';
import { EntryCard } from '../tabletop/EntryCard';
import { EntryPage } from '../tabletop/EntryPage';
import { JoinRow } from '../tabletop/JoinRow';
import { type BotLevel, ssScore } from './arena';
import { sceneLoader } from './arena3d/arenaScene';
import { ControlsSettings } from './ControlsSettings';
import { SNAKE_SHOWDOWN_HOW } from './showdownHow';
import { SkinPicker } from './SkinPicker';
import { SnakeMark } from './SnakeMark';
import { BOTS_BY_LEVEL, type ShowdownSoloResult } from './soloMatch';
import { SNAKE_SHOWDOWN_ID, SoloOver } from './SoloOver';

/**
 * The bot counts in these labels are typed by hand, whereas the card's note reads BOTS_BY_LEVEL; a
 * change there has to be made here too.
 */
const LEVELS: readonly { v: BotLevel; t: string }[] = [
  { v: 'easy', t: 'Easy · 5 bots' },
  { v: 'normal', t: 'Normal · 7 bots' },
  { v: 'hard', t: 'Hard · 9 bots' },
];
/** Empty seats of a new room go to bots, up to so many snakes. */
const FILL = 3;

/**
 * The dynamic import keeps the match code out of this module's own imports. It stands outside the
 * component so that usePainted gets the same function on each render.
 */
const load = async () => (await import('./loadShowdown')).loadShowdown();
/** The screen has settled by then. */
const WARM_MS = 900;
/**
 * XOR yields a signed 32-bit number; `>>> 0` makes it a whole number from 0 to 4294967295. The
 * random part sets apart two seeds drawn in the same millisecond.
 */
const newSeed = () => (Date.now() ^ Math.floor(Math.random() * 1_000_000_000)) >>> 0;

/** The door to Snake Showdown: a match against bots on this phone, or a room with friends. */
export function SnakeShowdownEntry() {
  // Undefined means still on its way, null that this app can't play it; otherwise it carries the
  // SoloRun component.
  const showdown = usePainted(load);
  const [view, setView] = useState<'home' | 'run' | 'over'>('home');
  const [level, setLevel] = useState<BotLevel>('normal');
  const [skin, setSkin] = useState(0);
  const [seed, setSeed] = useState(() => Date.now() >>> 0);
  // Not cleared when the next match begins; `over` replaces it. `award` stays null until the
  // server answers.
  const [last, setLast] = useState<{ result: ShowdownSoloResult; award: number | null } | null>(null);

  // Prepares the 3D scene ahead of the first match. Leaving within those 900 ms clears the timer
  // and nothing is warmed.
  useEffect(() => {
    const timer = setTimeout(sceneLoader.warm, WARM_MS);
    return () => clearTimeout(timer);
  }, []);

  // Serves the first start and "Play again" alike. Seed and view change in one update, so the run
  // mounts with its new seed.
  const play = () => {
    haptic.success();
    setSeed(newSeed());
    setView('run');
  };
  // Must be called once per match, as each call sends a score. The result is on show before the
  // request goes out, so a slow or failed answer holds nobody up.
  const over = (result: ShowdownSoloResult) => {
    setLast({ result, award: null });
    setView('over');
    if (result.won) {
      haptic.party();
      sfx.play('win');
      celebrate({ emojis: ['🐍', '👑', '🔥'] });
    } else {
      // Second and third place still get the cheerful sound; from fourth on it is the losing one.
      sfx.play(result.rank <= 3 ? 'levelUp' : 'lose');
    }
    const { peak, kills, secs } = result;
    // The duration is at least 1: a match of 0.3 seconds rounds to 0 and is sent as 1. The answer
    // is matched by the result object itself, not its numbers, so two matches that ended alike are
    // still told apart.
    Api.gameComplete(SNAKE_SHOWDOWN_ID, 1, { players: 1, score: ssScore(peak, kills), duration: Math.max(1, Math.round(secs)) }).then(
      // It may come while the next match runs, or is over as well.
      ({ award }) => setLast((now) => (now?.result === result ? { result, award } : now)),
      // The result stands without its points.
      () => {},
    );
  };
  const home = () => setView('home');

  // The order matters: a result comes first, then a run whose code is there, then the waiting
  // screen. When the code turns out to be null, a started run falls through to Home, whose button
  // is then disabled.
  if (view === 'over' && last) return <SoloOver r={last.result} level={level} skin={skin} award={last.award} onAgain={play} onHome={home} />;
  const Solo = showdown?.SoloRun;
  // The seed is the key too, so a new seed means a new mount and no state is carried over.
  if (view === 'run' && Solo) return <Solo key={seed} seed={seed} level={level} skin={skin} onOver={over} onQuit={home} />;
  if (view === 'run' && showdown === undefined) return <Sweeping />;
  return <Home level={level} skin={skin} playable={showdown !== null} onLevel={setLevel} onSkin={setSkin} onPlay={play} />;
}

interface HomeProps {
  level: BotLevel;
  skin: number;
  /**
   * True while the match code is still loading as well; a press then leads to the waiting screen.
   */
  playable: boolean;
  onLevel: (level: BotLevel) => void;
  onSkin: (skin: number) => void;
  onPlay: () => void;
}

function Home({ level, skin, playable, onLevel, onSkin, onPlay }: HomeProps) {
  // With `friends=1` in the route the room card comes first. Both cards have keys, so a change of
  // order moves them rather than building them anew.
  const { friends } = useLocalSearchParams<{ friends?: string }>();
  const { busy, create, join } = useRoomEntry(SNAKE_SHOWDOWN_ID);
  const solo = (
    <EntryCard key="solo" label="QUICK PLAY · VS BOTS" note={`You + ${BOTS_BY_LEVEL[level]} bots · about 2 minutes · counts for XP + leaderboard`}>
      <ChipRow label="DIFFICULTY" value={level} options={LEVELS} onPick={onLevel} />
      <Text style={GT.label}>YOUR SKIN</Text>
      <SkinPicker skin={skin} onPick={onSkin} />
      <Button3D label={playable ? 'Play solo' : 'Update the app to play'} tone="game" size="lg" disabled={!playable} onPress={onPlay} />
    </EntryCard>
  );
  // The room takes its bot level from the difficulty picked on the solo card. While a join is
  // under way, creating is blocked.
  const live = (
    <EntryCard key="live" label="PLAY WITH FRIENDS · 2–8 LIVE" note="Everyone plays on their own phone · empty seats can be bots">
      <Button3D
        label="Create room"
        tone="yellow"
        size="lg"
        loading={busy === 'create'}
        disabled={busy === 'join'}
        onPress={() => void create(() => TabletopApi.create(SNAKE_SHOWDOWN_ID, { fill: FILL, level }))}
      />
      <JoinRow busy={busy} onJoin={(code) => void join(code, (known) => TabletopApi.join(SNAKE_SHOWDOWN_ID, known))} />
    </EntryCard>
  );
  const mark = (
    <View style={styles.mark}>
      <SnakeMark skin={skin} size={132} />
    </View>
  );
  return (
    <EntryPage art={mark} kicker="BATTLE ROYALE · 2–10 SNAKES" title={gameTitle(SNAKE_SHOWDOWN_ID)} tagline="Eat. Grow. Last snake wins." how={SNAKE_SHOWDOWN_HOW}>
      {friends === '1' ? [live, solo] : [solo, live]}
      <EntryCard label="CONTROLS">
        <ControlsSettings />
      </EntryCard>
    </EntryPage>
  );
}

/** Only for those who start before the arena has arrived. */
const Sweeping = () => (
  <FocusScreen statusBar="light" style={styles.wait}>
    <MarkPulse size={64} />
    <Text style={GT.body}>Sweeping the courtyard…</Text>
  </FocusScreen>
);

const styles = StyleSheet.create({
  wait: { alignItems: 'center', justifyContent: 'center', gap: 10, backgroundColor: '#0A0E22' },
  mark: { marginVertical: -14, marginLeft: -14, marginRight: -5 },
});
