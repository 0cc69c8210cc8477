/*
 * Shows the end of an auction: on request the premiere of the bought films first, then places,
 * awards, everyone's collection and the films left unsold. The switch between the two is local
 * state, set when the premiere reports that it is done. All figures come from the results handed
 * in; this code only words and arranges them. One collection at a time is unfolded.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { floor } from '@/games/auction-kit/auctionLook';
import { AwardRow } from '@/games/auction-kit/AwardRow';
import { SectionTitle } from '@/games/auction-kit/FloorCards';
import { RoomResult } from '@/games/rooms/page/RoomResult';
import { C } from '@/ui/tokens';
import { maFmt } from '../maMoney';
import type { MaResultMovie, MaResults } from '../maScore';
import { MoviePoster } from './MoviePoster';
import { Premiere } from './Premiere';
import { LeaderRow } from './LeaderRow';
import type { MovieAuctionLive } from './useMovieAuction';
import { VerdictChip } from './VerdictChip';

interface MovieResultProps {
  live: MovieAuctionLive;
  results: MaResults;
  /** Whoever saw the auction end sees its films come out first. */
  premiere: boolean;
  onLeave: () => void;
}

const films = (count: number) => `${count} ${count === 1 ? 'film' : 'films'}`;

/**
 * The order of the cases matters: with a single player, place 1 is also the last place, and
 * testing for the winner first gives the kinder line. Of four players, the fourth gets the one
 * about flops and the second the one about a solid studio.
 */
const headlineOf = (place: number, all: number) => {
  if (!place) return 'The hammer has spoken';
  if (place === 1) return 'The whole industry wants your number';
  return place === all ? 'Even flops get a second life on TV' : 'A solid studio. The sequel decides';
};

export function MovieResult({ live, results, premiere, onLeave }: MovieResultProps) {
  // The prop counts at mounting only. Once the premiere is over, a later change of it does not
  // bring the films back.
  const [seen, setSeen] = useState(!premiere);
  // Holds the id of the unfolded collection, one's own to begin with. Pressing another row moves
  // it there, and pressing the open row folds it.
  const [open, setOpen] = useState(live.myId);
  const { players, awards, unsold, draw } = results;
  const { myId } = live;
  // The applause belongs to the end of the premiere, whether it ran through or was skipped;
  // whoever starts at the table does not pass through here.
  const end = () => {
    setSeen(true);
    live.applaud();
  };
  // This return must stay below the hooks, so that their order is the same before and after the
  // premiere.
  if (!seen) return <Premiere results={results} myId={myId} onDone={end} />;
  // Undefined for someone who only watched; the line under the headline is then left out.
  const mine = players.find(({ id }) => id === myId);
  // In a draw, those who share first place get a headline of their own, and the others still get
  // the one for their place. In a collection's summary the bonuses are whatever the films do not
  // explain: a total of 120 with 100 from films reads as 20 in bonuses.
  return (
    <RoomResult
      live={live}
      emoji="🎬"
      accent={C.yellow}
      lamp="#5A3212"
      kicker="MOVIE AUCTION · FINAL"
      headline={draw && mine?.rank === 1 ? 'More studios than crowns' : headlineOf}
      sub={mine && `${mine.hits} ${mine.hits === 1 ? 'hit' : 'hits'} from ${films(mine.count)} · ${maFmt(mine.left)} left`}
      players={players.map(({ id, name, rank, total }) => ({ id, name, rank, score: total }))}
      onLeave={onLeave}
    >
      <View style={styles.more}>
        <SectionTitle>Awards</SectionTitle>
        {awards.map(({ id, emoji, label, userIds, detail }, i) => {
          // The reason is the part after the last ": ", so "Best buy: 12 points" leaves "12
          // points". The winners are listed apart from it, with one's own id turned into "You".
          const [names, why] = [userIds.map((user) => (user === myId ? 'You' : players.find((player) => player.id === user)?.name)), detail.slice(detail.lastIndexOf(': ') + 2)];
          // Shared awards read like "You & Kabir", in the order of userIds.
          return <AwardRow key={id} index={i} emoji={emoji} label={label} name={names.join(' & ')} detail={why} />;
        })}
        <SectionTitle>Collections</SectionTitle>
        {players.map(({ id, name, rank, total, count, movies, bonuses, remainingBonus, moviePoints }, i) => (
          <LeaderRow
            key={id}
            index={i}
            rank={rank}
            name={id === myId ? 'You' : name}
            meta={`${films(count)} · ${moviePoints} from films, ${total - moviePoints} in bonuses`}
            score={String(total)}
            expanded={open === id}
            onPress={() => setOpen(open === id ? '' : id)}
          >
            <View style={styles.films}>
              {movies.map((movie) => (
                <Film key={movie.movieId} movie={movie} />
              ))}
              {bonuses.map((bonus) => (
                <Text key={bonus.id} style={floor.line}>
                  ✨ {bonus.label} +{bonus.points}
                </Text>
              ))}
              {remainingBonus > 0 && <Text style={floor.line}>💰 Money left +{remainingBonus}</Text>}
            </View>
          </LeaderRow>
        ))}
        {unsold.length > 0 && <SectionTitle>Nobody wanted</SectionTitle>}
        {unsold.map(({ movieId, title, verdict, grossCr }) => (
          <View key={movieId} style={styles.film}>
            <Text numberOfLines={1} style={[floor.strong, styles.title]}>
              {title} · ₹{grossCr} Cr
            </Text>
            <VerdictChip v={verdict} small />
          </View>
        ))}
      </View>
    </RoomResult>
  );
}

/**
 * The price paid goes through maFmt, while the gross is already a number of crores and is printed
 * as it is.
 */
const Film = ({ movie: { title, year, posterUrl, verdict, grossCr, price, points } }: { movie: MaResultMovie }) => (
  <View style={styles.film}>
    <MoviePoster uri={posterUrl} title={title} width={34} round={7} />
    <View style={styles.title}>
      <Text numberOfLines={1} style={floor.strong}>
        {title} ({year})
      </Text>
      <Text numberOfLines={1} style={floor.dim}>
        {maFmt(price)} · took ₹{grossCr} Cr
      </Text>
      <VerdictChip v={verdict} small />
    </View>
    <Text style={floor.price}>+{points.total}</Text>
  </View>
);

/**
 * The `title` style takes the free width both in a bought film's row and in an unsold one's, which
 * keeps points and verdict at the right edge.
 */
const styles = StyleSheet.create({
  more: { gap: 8, paddingHorizontal: 12, paddingVertical: 14 },
  films: { gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  film: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 36 },
  title: { flex: 1, minWidth: 0, gap: 2 },
});
