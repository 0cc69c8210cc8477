/*
 * Runs one live room: it takes the code and mood from the route, opens the room through
 * useCoupleRoom and picks the stage for the current phase. The state v flows down to the stages,
 * and what the partners do goes back through the one tx. Reactions, header, safe word bar and
 * curtains lie around the stage, so they outlast a change of phase. Room sits inside two gates,
 * and its hooks start only when these render it.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSession } from '@/core/session/SessionProvider';
import { ReactionLayer } from '@/games/rooms/chat/ReactionLayer';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { cleanRoomCode } from '@/games/rooms/roomCodes';
import { FocusScreen } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { outOfReach } from '@/ui/layers/outOfReach';
import { useBackKey } from '@/ui/useBackKey';
import { SafeWordBar } from '../kit/AfterDarkShell';
import { Aura } from '../kit/Aura';
import { Bloom } from '../kit/Bloom';
import { Body } from '../kit/Body';
import { useCardLang } from '../kit/c2Lang';
import { C2ConsentScreen } from '../kit/ConsentWalk';
import { c2ConsentDone, loadConsent } from '../kit/consentStore';
import { CouplesGate } from '../kit/CouplesGate';
import { HowToButton } from '../kit/HowToButton';
import { Rise } from '../kit/Rise';
import { useCT, useSSheet } from '../kit/theme';
import { useCoupleHeat } from '../kit/useCoupleHeat';
import { useTogetherPalette } from '../stage/togetherLook';
import { AwayOverlay } from './AwayOverlay';
import { Consent } from './Consent';
import { DuoStage } from './duo/DuoStage';
import { roundPhase } from './duo/duoNames';
import { FloatingReactions, type FloatingReactionsHandle } from './FloatingReactions';
import { LiveTogether } from './LiveTogether';
import { Lobby } from './Lobby';
import { Over } from './Over';
import { Paused } from './Paused';
import { Play } from './Play';
import { isStoppable, isUnderWay } from './protocol';
import { ReconnectBanner } from './ReconnectBanner';
import { contextOf, titleOf } from './roomContext';
import { useCoupleRoom } from './useCoupleRoom';
import { usePartnerCues } from './usePartnerCues';
import { usePhaseCues } from './usePhaseCues';

/**
 * DuoStage draws these, but only with v.duo present; without it they fall through to Play.
 */
const DUO_PHASES: readonly string[] = ['answer', 'guess', 'result'];

/**
 * Wrapped once, outside any render: a component made anew each time would be a new type to React
 * and remount the room.
 */
const Gated = withRoomGate('couples', Room);

/** `/couples-room/<code>`: two partners, each on their own phone. */
export const CouplesRoomScreen = () => (
  <CouplesGate>
    <Gated />
  </CouplesGate>
);

function Room() {
  const { code: typed = '', heat } = useLocalSearchParams<{ code?: string; heat?: string }>();
  const code = cleanRoomCode(typed);
  const myId = useSession().me?.id ?? '';
  const { bg } = useCT();
  const together = useTogetherPalette();
  const below = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const calm = useCalm();
  // A handle instead of state, so an emoji can fly without redrawing the room. It is null until
  // the layer is mounted, hence the optional calls.
  const floating = useRef<FloatingReactionsHandle>(null);
  const { path, view: v, offset, lost, closed, back, leaveNow, tx } = useCoupleRoom(code, myId, (emoji) => floating.current?.fire(emoji));
  useBackKey(true, back);
  const [lang, setLang] = useCardLang();
  const [safe] = useState(() => loadConsent()?.safe ?? 'pause');
  // Read once on mount; finishing the walk sets it to true and brings the room back.
  const [agreed, setAgreed] = useState(c2ConsentDone);
  const room = v && contextOf(v, myId, tx);
  const partnerAway = !!v?.away.some(({ id }) => id !== myId);
  // Only cups carries its level into the sound, so level 2 gives 3. Any other game gives 1, the
  // value that useCoupleHeat also restores on leaving.
  useCoupleHeat(v?.duo?.game === 'cups' ? v.duo.level + 1 : 1);
  usePhaseCues(v, myId);
  usePartnerCues(room?.partner?.id, partnerAway);

  // The mood that the host chose before there was a room.
  const mood = Number(heat);
  // Holds only for the host, in the lobby before the first turn of a tgGame, while the room is
  // still at heat 1. Without heat in the route, mood is NaN, and NaN > 1 is false, so nothing is
  // sent.
  const unset = room?.isHost === true && v?.phase === 'lobby' && v.tgGame !== null && v.turn === 1 && mood > 1 && v.heat === 1;
  // Unset can become true again when the host turns the heat back to 1 by hand; this mark keeps
  // the old mood from overruling that choice.
  const moodSaid = useRef(false);
  // As an effect event it sees the current mood and tx, yet neither has to be a dependency that
  // runs the effect again.
  const sayMood = useEffectEvent(() => {
    if (!moodSaid.current) tx({ type: 'settings', heat: mood });
    moodSaid.current = true;
  });
  useEffect(() => {
    if (unset) sayMood();
  }, [unset]);

  const phase = v && roundPhase(v);
  // Also sets the background, aura and header scrim, so that they change together with the stage.
  const tg = v?.tg && phase === 'together';
  const stops = v !== null && isStoppable(v);

  // One's own emoji flies only when tx says yes, so the phone doesn't show a reaction that wasn't
  // taken.
  const react = (emoji: string) => {
    if (tx({ type: 'react', e: emoji })) floating.current?.fire(emoji);
  };
  // Stays until the first view arrives. After that the order counts: a round together is asked
  // first, and Play takes what no other branch has claimed.
  let main = <Opening />;
  if (room) {
    if (tg) main = <LiveTogether v={room.v} myId={myId} tx={tx} onHub={leaveNow} />;
    else if (phase === 'lobby') main = <Lobby {...room} lang={lang} setLang={setLang} />;
    else if (phase === 'consent') main = <Consent {...room} safe={safe} />;
    else if (phase === 'over') main = <Over {...room} onLeave={leaveNow} />;
    else if (room.v.duo && DUO_PHASES.includes(phase ?? '')) main = <DuoStage v={room.v} myId={myId} tx={tx} lang={lang} path={path} />;
    else main = <Play {...room} lang={lang} onReact={react} />;
  }
  // Adult rooms need the walk, and so do v3 rooms with a tgGame from heat 2 on; at heat 1 they
  // don't. A closed room doesn't ask for it any more.
  const needsWalk = !!v && !agreed && !closed && (v.adult || (v.v3 && v.heat >= 2 && v.tgGame !== null));
  // This return has to stay below all hooks, since React needs the same ones in each render. The
  // room's hook also keeps running while the walk is read.
  if (needsWalk) return <C2ConsentScreen onDone={() => setAgreed(true)} />;
  // Either this or a pause puts the stage out of reach; the safe word bar and the header lie
  // outside that wrapper.
  const stalled = partnerAway && !!v && isUnderWay(v);
  const paused = v?.phase === 'paused';
  // No view yet counts as the lobby, so the header can show the room code before there is a title.
  const inLobby = !v || v.phase === 'lobby';
  return (
    <FocusScreen style={{ backgroundColor: tg ? together.bg : bg }}>
      <Aura intensity={tg ? 0.6 : 0.85} />
      <View {...outOfReach(stalled || paused)} style={[styles.fill, !stops && { paddingBottom: bottom + 10 }]}>{main}</View>
      {stops && <SafeWordBar safe={safe} onPause={() => tx({ type: 'pause' })} />}
      <ReactionLayer path={path} bottom={below + 200} seats={2} rise={260} seatOf={(id) => v?.seats.indexOf(id)} />
      <FloatingReactions ref={floating} reduce={calm} />
      <GlassHeader
        title="Play together"
        subtitle={inLobby ? `Room ${code}` : titleOf(v)}
        fav={false}
        scrim={tg ? together.bg : bg}
        onBack={back}
        right={v ? <HowToButton game={v.tgGame ?? v.game} /> : undefined}
      />
      {room && stalled && <AwayOverlay v={room.v} myId={myId} offset={offset} onEnd={() => tx({ type: 'end' })} />}
      {room && paused && <Paused {...room} />}
      {lost && <ReconnectBanner top={below - 6} />}
    </FocusScreen>
  );
}

function Opening() {
  const s = useSSheet();
  return (
    <Body>
      <Rise live style={[s.card, styles.opening]}>
        <Bloom size={120} />
        <Text style={[s.body, s.centred]}>Opening your private room…</Text>
      </Rise>
    </Body>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, minHeight: 0 }, opening: { marginTop: 40 } });
