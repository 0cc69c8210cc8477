/*
 * Lists every player's squad with its lots and money, and lets players vote for one that is not
 * theirs. The room's state decides what is shown: a press sends a vote through play, and the gold
 * border and the tick follow from votes.mine, not from local state.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { AUCTION, floor } from '@/games/auction-kit/auctionLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { PopIn } from '@/motion/PopIn';
import { Button3D } from '@/ui/Button3D';
import { fmt, lotWords, VOTE_MS } from '../auctionView';
import type { AuctionLiveRoom } from './useAuctionRoom';

/** Every squad on the table, and one vote for somebody else's. */
export function SquadVote({ live, bottom }: { live: AuctionLiveRoom; bottom: number }) {
  const { myId, play, offset } = live;
  const { players, purseStart, votes, voteEndsAt, settings, squad } = live.room!;
  const ipl = settings.mode === 'ipl';
  // Somebody who only watches is not among the players and gets no vote buttons.
  const mayVote = players.some(({ id }) => id === myId);
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 16 }]}>
      <Text accessibilityRole="header" style={floor.title}>
        Whose {ipl ? 'squad' : 'haul'} is the best?
      </Text>
      <TimerBar endsAt={voteEndsAt} totalMs={VOTE_MS} offset={offset} label={`${votes.count}/${votes.voters} voted`} />
      {players.map(({ id, name, rating, won, purse }, i) => {
        // A button needs three things: the squad is not one's own, the viewer plays, and something
        // was won, so an empty squad cannot be voted for. It stays after voting, and the other
        // squads keep theirs. Spent is derived: a start of 1000 with 340 left gives 660. The note
        // about unfilled places appears only in 'ipl' mode, for a squad that is begun but not
        // full.
        const [mine, voted] = [id === myId, votes.mine === id];
        return (
          <PopIn key={id} index={i}>
            <View style={[floor.card, styles.card, voted && styles.voted]}>
              <Text numberOfLines={2} style={floor.section}>
                {mine ? 'Your squad' : `${name}'s ${ipl ? 'squad' : 'haul'}`}
                {rating === null ? '' : `  ⭐ ${rating}`}
              </Text>
              <Text numberOfLines={3} style={floor.line}>
                {lotWords(won) || 'Bought nothing. Bold.'}
              </Text>
              <Text style={floor.dim}>
                Spent {fmt(settings.mode, purseStart - purse)} · {fmt(settings.mode, purse)} left
                {ipl && won.length > 0 && won.length < squad && ` · ${won.length} of ${squad} places filled, so fewer ⭐`}
              </Text>
              {!mine && mayVote && won.length > 0 && (
                <Button3D
                  label={voted ? 'VOTED ✓' : 'VOTE'}
                  accessibilityLabel={voted ? `You voted for ${name}` : `Vote for ${name}`}
                  tone={voted ? 'yellow' : 'dark'}
                  size="sm"
                  onPress={() => play({ type: 'vote', target: id })}
                />
              )}
            </View>
          </PopIn>
        );
      })}
    </ScrollView>
  );
}

/**
 * The border width belongs to every card, so a vote changes the border colour without moving the
 * content.
 */
const styles = StyleSheet.create({
  page: { gap: 10, paddingHorizontal: 12, paddingTop: 6 },
  card: { gap: 6, borderWidth: 2 },
  voted: { borderColor: AUCTION.gold },
});
