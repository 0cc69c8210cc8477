import { useLocalSearchParams } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { Api } from '@/core/rest/Api';
import { celebrate } from '@/motion/Confetti';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { KeyboardScreen } from '@/ui/keyboard';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { FavouriteHeart } from '../catalogue/favourites/FavouriteHeart';
import { gameTitle } from '../catalogue/gameTitle';
import { useCanvasRound } from '../frames/useCanvasRound';
import { useRoomEntry } from '../rooms/entry/useRoomEntry';
import { G, GR, GT } from '../rooms/lobby/gameLook';
import { SNAKE_SHOWDOWN_HOW } from '../rooms/lobby/gameRules';
import { RoomBackdrop } from '../rooms/lobby/RoomBackdrop';
import { roomCodeInput } from '../rooms/roomCodes';
import { TabletopApi } from '../rooms/TabletopApi';
import { ChipRow } from '../tabletop/ChipRow';
import { type BotLevel, ssScore } from './arena';
import { sceneLoader } from './arena3d/arenaScene';
import { ControlsSettings } from './ControlsSettings';
import { SkinPicker } from './SkinPicker';
import { SnakeMark } from './SnakeMark';
import { BOTS_BY_LEVEL, type ShowdownSoloResult } from './soloMatch';
import { SNAKE_SHOWDOWN_ID, SoloOver } from './SoloOver';

const LEVELS: readonly { v: BotLevel; t: string }[] = [
  { v: 'easy', t: 'Easy · 5 bots' },
  { v: 'normal', t: 'Normal · 7 bots' },
  { v: 'hard', t: 'Hard · 9 bots' },
];
/** Empty seats of a new room go to bots, up to so many snakes. */
const FILL = 3;

const load = async () => (await import('./loadShowdown')).loadShowdown();
/** The screen has settled by then. */
const WARM_MS = 900;
const newSeed = () => (Date.now() ^ Math.floor(Math.random() * 1_000_000_000)) >>> 0;

/** The door to Snake Showdown: a match against bots on this phone, or a room with friends. */
export function SnakeShowdownEntry() {
  const showdown = useCanvasRound(load);
  const [view, setView] = useState<'home' | 'run' | 'over'>('home');
  const [level, setLevel] = useState<BotLevel>('normal');
  const [skin, setSkin] = useState(0);
  const [seed, setSeed] = useState(() => Date.now() >>> 0);
  const [last, setLast] = useState<ShowdownSoloResult | null>(null);
  const [award, setAward] = useState<number | null>(null);

  useEffect(() => {
    const timer = setTimeout(sceneLoader.warm, WARM_MS);
    return () => clearTimeout(timer);
  }, []);

  const play = () => {
    haptic.success();
    setSeed(newSeed());
    setLast(null);
    setAward(null);
    setView('run');
  };
  const over = (result: ShowdownSoloResult) => {
    setLast(result);
    setView('over');
    if (result.won) {
      haptic.party();
      sfx.play('win');
      celebrate({ emojis: ['🐍', '👑', '🔥'] });
    } else {
      sfx.play(result.rank <= 3 ? 'levelUp' : 'lose');
    }
    const { peak, kills, secs } = result;
    Api.gameComplete(SNAKE_SHOWDOWN_ID, 1, { players: 1, score: ssScore(peak, kills), duration: Math.max(1, Math.round(secs)) }).then(
      (answer) => setAward(answer.award),
      // The result stands without its points.
      () => {},
    );
  };
  const home = () => setView('home');

  if (view === 'over' && last) return <SoloOver r={last} level={level} skin={skin} award={award} onAgain={play} onHome={home} />;
  const Solo = showdown?.SoloRun;
  if (view === 'run' && Solo) return <Solo key={seed} seed={seed} level={level} skin={skin} onOver={over} onQuit={home} />;
  if (view === 'run' && showdown === undefined) return <Sweeping />;
  return <Home level={level} skin={skin} playable={showdown !== null} onLevel={setLevel} onSkin={setSkin} onPlay={play} />;
}

interface HomeProps {
  level: BotLevel;
  skin: number;
  playable: boolean;
  onLevel: (level: BotLevel) => void;
  onSkin: (skin: number) => void;
  onPlay: () => void;
}

function Home({ level, skin, playable, onLevel, onSkin, onPlay }: HomeProps) {
  const { friends } = useLocalSearchParams<{ friends?: string }>();
  const { top, bottom } = useSafeAreaInsets();
  const calm = useCalm();
  const { busy, create, join } = useRoomEntry(SNAKE_SHOWDOWN_ID);
  const [code, setCode] = useState('');
  const [open, setOpen] = useState(false);
  const enterRoom = () => void join(code, (known) => TabletopApi.join(SNAKE_SHOWDOWN_ID, known));

  const solo = (
    <Card key="solo" label="QUICK PLAY · VS BOTS">
      <ChipRow label="DIFFICULTY" value={level} options={LEVELS} onPick={onLevel} />
      <Text style={GT.label}>YOUR SKIN</Text>
      <SkinPicker skin={skin} onPick={onSkin} />
      <Button3D label={playable ? 'Play solo' : 'Update the app to play'} tone="game" size="lg" disabled={!playable} onPress={onPlay} />
      <Text style={styles.small}>You + {BOTS_BY_LEVEL[level]} bots · about 2 minutes · counts for XP + leaderboard</Text>
    </Card>
  );
  const live = (
    <Card key="live" label="PLAY WITH FRIENDS · 2–8 LIVE">
      <Button3D
        label="Create room"
        tone="yellow"
        size="lg"
        loading={busy === 'create'}
        disabled={busy === 'join'}
        onPress={() => void create(() => TabletopApi.create(SNAKE_SHOWDOWN_ID, { fill: FILL, level }))}
      />
      <View style={styles.row}>
        <TypingInput
          aria-label="Room code"
          placeholder="ROOM CODE"
          placeholderTextColor={G.muted}
          autoCapitalize="characters"
          autoCorrect={false}
          returnKeyType="go"
          value={code}
          onChangeText={(typed) => setCode(roomCodeInput(typed))}
          onSubmitEditing={enterRoom}
          style={styles.code}
        />
        <Button3D label="Join" tone="ghost" loading={busy === 'join'} disabled={busy === 'create'} onPress={enterRoom} style={styles.join} />
      </View>
      <Text style={styles.small}>Everyone plays on their own phone · empty seats can be bots</Text>
    </Card>
  );
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop />
      <KeyboardScreen contentContainerStyle={[styles.page, { paddingTop: top + 4, paddingBottom: bottom + 24 }]}>
        <View style={styles.head}>
          <PressScale aria-label="Back" onPress={() => goBack('/(tabs)/play' as never)} style={styles.back}>
            <Icon name="chevron-left" size={26} color={G.text} />
          </PressScale>
          <FavouriteHeart tone="glassDark" />
        </View>
        <Animated.View entering={calm ? undefined : FadeInDown.duration(240)} style={styles.hero}>
          <SnakeMark skin={skin} size={132} />
          <View style={styles.words}>
            <Text {...fitOne(0.6)} style={styles.kicker}>
              BATTLE ROYALE · 2–10 SNAKES
            </Text>
            <Text {...fitLines(2, 0.6)} role="heading" style={styles.title}>
              {gameTitle(SNAKE_SHOWDOWN_ID)}
            </Text>
            <Text style={styles.tagline}>Eat. Grow. Last snake wins.</Text>
          </View>
        </Animated.View>
        {friends === '1' ? [live, solo] : [solo, live]}
        <Card label="CONTROLS">
          <ControlsSettings />
        </Card>
        <Pressable role="button" aria-label="How to play" aria-expanded={open} onPress={() => (haptic.tap(), setOpen(!open))} style={styles.toggle}>
          <Text style={styles.toggleText}>How to play</Text>
          <Text style={styles.toggleText}>{open ? '−' : '+'}</Text>
        </Pressable>
        {open && (
          <View style={styles.card}>
            {SNAKE_SHOWDOWN_HOW.map(([mark, text]) => (
              <View key={text} style={styles.step}>
                <Emoji e={mark} size={24} />
                <Text style={[GT.body, styles.words]}>{text}</Text>
              </View>
            ))}
          </View>
        )}
      </KeyboardScreen>
    </FocusScreen>
  );
}

const Card = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text style={GT.label}>{label}</Text>
    {children}
  </View>
);

/** Only for those who start before the arena has arrived. */
const Sweeping = () => (
  <FocusScreen statusBar="light" style={styles.wait}>
    <ActivityIndicator color={C.yellow} />
    <Text style={GT.body}>Sweeping the courtyard…</Text>
  </FocusScreen>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: G.bgBottom },
  wait: { alignItems: 'center', justifyContent: 'center', gap: 10, backgroundColor: '#0A0E22' },
  page: { gap: 12, paddingHorizontal: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginLeft: -6 },
  hero: { flexDirection: 'row', alignItems: 'center', gap: 6, marginVertical: -14, marginLeft: -8 },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 11, letterSpacing: 0.4, color: '#FFD25A' },
  title: { ...GT.displayL, fontSize: 30, lineHeight: 33 },
  tagline: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: G.muted },
  card: { gap: 10, padding: 14, borderRadius: GR.card, borderWidth: 1, borderColor: G.stroke, backgroundColor: 'rgba(22,37,44,0.86)' },
  row: { flexDirection: 'row', gap: 8 },
  small: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, textAlign: 'center', color: G.muted },
  code: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: 14,
    borderRadius: GR.button,
    backgroundColor: G.raised,
    fontFamily: F.black,
    fontSize: 18,
    letterSpacing: 3,
    color: G.text,
  },
  join: { width: 96 },
  toggle: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 14, borderRadius: GR.button, backgroundColor: G.surface },
  toggleText: { fontFamily: F.heavy, fontSize: 15, color: G.text },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
