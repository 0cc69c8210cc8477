/*
 * Lets a player choose an invented match or one of their own with an umpire, set its length, and
 * open or join a room. The selection is derived from the loaded matches until the player picks a
 * card or types a title; from then on the stored choice wins. PartyLobby gets create and join as
 * callbacks, and create turns the current selection into the request.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useLoad } from '@/core/cache/useLoad';
import { Segmented } from '@/games/rooms/lobby/Choice';
import { MATTE, s } from '@/games/rooms/lobby/matte';
import { PartyLobby } from '@/games/rooms/lobby/PartyLobby';
import { Skeleton } from '@/ui/Skeleton';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { CricketApi } from '../CricketApi';
import { type CricketMatch, fmtScore, OVERS } from '../cricketView';
import { CRICKET_HOW } from './cricketHow';

/**
 * The id names a match for 'live' and is empty for 'umpire', or while the matches are still
 * loading.
 */
type Selection = { kind: 'live' | 'umpire'; id: string };

/** The server invents as many. */
const EXPECTED = [1, 2, 3];
/**
 * The cast widens the values to number, to fit the overs state that the control sets.
 */
const LENGTHS = OVERS.map((value) => ({ value: value as number, label: `${value} ov` }));

/** Where a room of cricket calls is opened or joined. */
export function CricketLobby() {
  const { data, loading } = useLoad('cricket:matches', CricketApi.matches);
  // Null means that the player hasn't chosen yet, which leaves the default below free to follow
  // the loaded data.
  const [chosen, setChosen] = useState<Selection | null>(null);
  const [title, setTitle] = useState('');
  const [overs, setOvers] = useState(2);
  const first = data?.matches[0];
  // Without a choice this is the first match, a live one with an empty id while loading, or the
  // umpire's card if loading brought no match.
  const selected: Selection = chosen ?? (first || loading ? { kind: 'live', id: first?.id ?? '' } : { kind: 'umpire', id: '' });
  const name = (typed: string) => {
    setTitle(typed);
    // Matches that come late take nobody's own away.
    setChosen(selected);
  };
  // An empty id or a blank title is sent as undefined. So a room can be created before the matches
  // have arrived: the room then follows the first match, and an umpire's room without a title is
  // called 'Match'.
  const create = () =>
    CricketApi.create(selected.kind === 'live' ? { mode: 'live', matchId: selected.id || undefined, overs } : { mode: 'umpire', overs, title: title.trim() || undefined });
  // A placeholder is 69 high, like a card with single-line texts: 24 of padding, 4 of border, 2 of
  // gap, 21 for the name and 18 for the status. The list therefore keeps its height when the
  // matches replace them. The umpire's card doesn't depend on the data and can be chosen even if
  // loading fails.
  return (
    <PartyLobby
      game="cricket"
      title="Guess the Next Ball."
      subtitle="Everybody is an expert"
      kicker="🏏 LIVE · 2–50 PLAYERS · 3 MIN AN OVER"
      tagline="Everybody in the room is an expert. Prove it, ball by ball: follow a match, or let the host be the umpire of the one on your TV."
      how={CRICKET_HOW}
      create={create}
      join={(code) => CricketApi.join(code)}
      footnote="🛡️ For fun only: no money, no bets, just bragging rights."
    >
      <Text accessibilityRole="header" style={s.label}>
        Which match?
      </Text>
      <View role="radiogroup" aria-label="Which match?" style={styles.list}>
        {loading && EXPECTED.map((place) => <Skeleton key={place} h={69} r={radius.md} tone="dark" />)}
        {data?.matches.map((match) => (
          <MatchCard key={match.id} match={match} selected={selected} onSelect={setChosen} />
        ))}
        <PressScale
          role="radio"
          aria-label="Your own match, with an umpire"
          aria-checked={selected.kind === 'umpire'}
          feedback="tick"
          scaleTo={0.97}
          onPress={() => setChosen({ kind: 'umpire', id: '' })}
          style={[styles.card, selected.kind === 'umpire' && styles.on]}
        >
          <Text style={styles.name}>The one on your TV</Text>
          <Text style={styles.status}>The host is the umpire</Text>
        </PressScale>
      </View>
      {(loading || data?.provider) && <Text style={[styles.status, styles.note]}>Scores: {data?.provider ?? '…'}</Text>}
      {selected.kind === 'umpire' && (
        <TypingInput
          aria-label="Name of the match"
          placeholder="Terrace final"
          placeholderTextColor="rgba(255,255,255,0.6)"
          maxLength={60}
          value={title}
          onChangeText={name}
          style={styles.field}
        />
      )}
      <Segmented label="Overs" value={overs} options={LENGTHS} onChange={setOvers} />
    </PartyLobby>
  );
}

interface MatchCardProps {
  match: CricketMatch;
  selected: Selection;
  /**
   * Gets the whole selection, so the state setter can be passed in directly.
   */
  onSelect: (selection: Selection) => void;
}

/**
 * The last line joins score and status but drops empty parts first, so a match without a score
 * shows no stray separator.
 */
function MatchCard({ match: { id, name, status, started, score }, selected, onSelect }: MatchCardProps) {
  const on = selected.kind === 'live' && selected.id === id;
  return (
    <Animated.View entering={FadeIn.duration(160)}>
      <PressScale role="radio" aria-label={`${name}. ${status}`} aria-checked={on} feedback="tick" scaleTo={0.97} onPress={() => onSelect({ kind: 'live', id })} style={[styles.card, on && styles.on]}>
        <View style={styles.row}>
          {started && <View style={styles.dot} />}
          <Text numberOfLines={2} style={[styles.name, styles.fill]}>
            {name}
          </Text>
        </View>
        <Text numberOfLines={2} style={styles.status}>
          {[fmtScore(score), status].filter(Boolean).join(' · ')}
        </Text>
      </PressScale>
    </Animated.View>
  );
}

/**
 * The selected style changes colours only. The border is 2 wide on every card, so choosing one
 * moves nothing.
 */
const styles = StyleSheet.create({
  list: { gap: 8 },
  card: { gap: 2, padding: 12, borderRadius: radius.md, borderWidth: 2, borderColor: MATTE.line, backgroundColor: MATTE.card },
  on: { borderColor: MATTE.accent, backgroundColor: '#1D3319' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1, minWidth: 0 },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: '#FF4B4B' },
  name: { fontFamily: F.black, fontSize: 16, lineHeight: 21, color: '#FFFFFF' },
  status: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: MATTE.dim },
  note: { marginVertical: 8 },
  field: { height: 50, marginBottom: 8, paddingHorizontal: 14, borderRadius: radius.md, backgroundColor: MATTE.card, fontFamily: F.heavy, fontSize: 16, color: '#FFFFFF' },
});
