/*
 * Shows the pick with the most votes as a card with a start button. The votes pass through
 * `topVotes`, the first winner is looked up as a pick, and its voters become the avatars. Starting
 * goes through the lobby's shared `onStart`, so the button reacts to starts made elsewhere on the
 * page.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { GR, GT } from '../../rooms/lobby/gameLook';
import { AvatarStack } from '../AvatarStack';
import { GameBadge } from '../GameBadge';
import { pickById } from '../squadPicks';
import { myVote, topVotes } from '../squadView';
import type { LobbyProps } from './lobbyProps';

/** What most of the squad want. */
export function UpNext({ view: { votes, members, activity }, me, starting, onStart }: LobbyProps) {
  // `picks` holds several ids when they share the top count. Two picks with two votes each read
  // "UP NEXT · 2 VOTES · TIE", and the first of them is the one shown and started.
  const { picks, count } = topVotes(votes);
  // Null both when nobody has voted and when the id belongs to no known pick.
  const pick = picks[0] ? pickById(picks[0]) : null;
  // Hidden while a game runs, and back once it has ended. Past this line `pick` is set, and
  // `votes[pick.id]` below relies on the pick having the same id as the key it was voted under.
  if (!pick || (activity && !activity.ended)) return null;
  return (
    <View style={styles.card}>
      <GameBadge pick={pick} />
      <View style={styles.words}>
        <Text style={[GT.label, styles.kicker]}>
          UP NEXT · {count} {count === 1 ? 'VOTE' : 'VOTES'}
          {picks.length > 1 && ' · TIE'}
        </Text>
        <Text numberOfLines={2} style={styles.name}>
          {pick.name}
        </Text>
        <View style={styles.row}>
          <AvatarStack members={members.filter(({ id }) => votes[pick.id]!.includes(id))} size={20} ring="#234A0D" />
          <Text {...dense} style={styles.line}>
            {myVote(votes, me) === pick.id ? 'You voted for this' : 'Squad pick'}
          </Text>
        </View>
      </View>
      <Button3D
        label="Start"
        accessibilityLabel={`Start ${pick.name}, the squad's top vote`}
        loading={starting === pick.id}
        disabled={starting !== null}
        onPress={() => onStart(pick)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, borderRadius: GR.card, backgroundColor: '#234A0D' },
  kicker: { fontSize: 11, letterSpacing: 0, color: '#B8F28A' },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.display, fontSize: 18, lineHeight: 21, color: '#FFFFFF' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  line: { flexShrink: 1, fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: 'rgba(255,255,255,0.8)' },
});
