/*
 * Draws the page where a chit room is opened or joined, around one piece of state: the chosen
 * mode. The mode starts from the link's query and changes when a game card is picked. Title,
 * rules, tagline and the mode given to ChitApi.create all follow from it, while joining takes no
 * mode from here.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, Text } from 'react-native';
import { GameCards } from '@/games/rooms/lobby/GameCards';
import { PartyLobby } from '@/games/rooms/lobby/PartyLobby';
import { P } from '@/games/rooms/stage/stageLook';
import { F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { ChitApi } from '../ChitApi';
import { CHIT_GAMES } from '../chitGames';
import { CHIT_MODES, type ChitMode, isChitMode } from '../chitModes';

/**
 * Built once at load, in the order of CHIT_MODES, because the cards don't depend on anything in
 * the component.
 */
const GAMES = CHIT_MODES.map((id) => {
  const { emoji, title, players, blurb } = CHIT_GAMES[id];
  return { id, emoji, title, line: `${players} · ${blurb}` };
});

/** Where a chit room is opened or joined. */
export function ChitLobby() {
  const { mode: wanted } = useLocalSearchParams<{ mode?: string }>();
  // A link without a mode, or with an unknown one, falls back to 'kqtp', so the CHIT_GAMES lookup
  // below finds an entry.
  const [mode, setMode] = useKeyedState<ChitMode>(wanted, isChitMode(wanted) ? wanted : 'kqtp');
  const { title, players, blurb, how } = CHIT_GAMES[mode];
  return (
    <PartyLobby
      game="chits"
      mode={mode}
      title={title}
      header="Chit Games"
      subtitle="King Queen · Sita Rama · Jodi · Mayhem"
      kicker={`📜 LIVE CHIT GAMES · ${players.toUpperCase()}`}
      tagline={`${blurb} Everyone plays on their own phone. Your chit stays on your screen.`}
      how={how}
      create={() => ChitApi.create(mode)}
      join={ChitApi.join}
      footnote="🛡️ Points only, never money. Only your username is shown."
    >
      <GameCards game="chits" games={GAMES} value={mode} onChange={setMode} />
      <Text style={styles.hint}>Short on friends? Add bots in the room.</Text>
    </PartyLobby>
  );
}

const styles = StyleSheet.create({
  hint: { marginTop: 14, fontFamily: F.semi, fontSize: 13, textAlign: 'center', color: P.dim },
});
