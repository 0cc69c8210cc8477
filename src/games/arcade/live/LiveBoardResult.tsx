/*
 * Shows the end of a live board game and what the reader can do next. The places handed in are
 * joined with the people of the room to give ranks, and the headline, the share card and the win
 * or lose look are derived from those. Someone who holds a seat for the next game gets the rematch
 * dock; anybody else sees their place in the line and a button to leave.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { allTied } from '../../results/allTied';
import type { HeroRank } from '../../results/heroRanks';
import { ordinal } from '../../results/ordinal';
import { ResultHero } from '../../results/ResultHero';
import { RecordMatch } from '../../rooms/invites/RecordMatch';
import { RematchDock } from '../../rooms/lobby/RematchDock';
import { ResultScroll } from '../../rooms/page/ResultScroll';
import { useStanding } from '../../rooms/page/useStanding';
import type { LiveBase } from './liveBase';
import type { BoardRoomHandle } from './useBoardRoom';

interface LiveBoardResultProps<Room extends LiveBase> {
  game: 'xox' | 'boxes';
  /** In the catalogue. */
  gameId: string;
  live: BoardRoomHandle<Room>;
  room: Room;
  emoji: string;
  accent: string;
  kicker: string;
  /** Best first, by the ids of those who played. */
  places: readonly { id: string; rank: number; score: string }[];
  drawn: boolean;
  headline: string;
  sub?: string;
  rematchLabel?: string;
  onLeave: () => void;
  /** What the next game is to be. */
  children?: ReactNode;
}

/** How a live board ended, and the way into the next game. */
export function LiveBoardResult<Room extends LiveBase>(props: LiveBoardResultProps<Room>) {
  const { game, gameId, live, room, emoji, accent, kicker, drawn, headline, sub, rematchLabel, onLeave, children } = props;
  const { myId, code, send } = live;
  const { players: people, places } = useStanding({ players: [...room.seated, ...room.watching], places: props.places });
  // Those who left come last, so a person who is still in the room is found there first.
  const faces = [...people, ...room.former];
  // A place is kept even when its player is nowhere to be found: the name becomes "Left", and
  // avatar and mascot stay empty.
  const ranks = places.map(({ id, rank, score }): HeroRank => {
    const face = faces.find((person) => person.id === id);
    return { id, rank, score, name: id === myId ? 'You' : (face?.name ?? 'Left'), me: id === myId, avatar: face?.photo, mascot: face?.mascot };
  });
  // Undefined for someone who only watched, which also turns off the match record and the share
  // card below.
  const mine = ranks.find(({ me }) => me);
  const winner = ranks.find(({ rank }) => rank === 1);
  // A draw of others is none.
  const beaten = mine !== undefined && mine.rank > 1;
  // With ranks 1, 1, 3, 4 and `drawn` set, the player at rank 3 reads their ordinal "of 4", while
  // the two at rank 1 read DRAW. A watcher reads DRAW as well, since `beaten` needs a rank of
  // one's own.
  const big = drawn && beaten ? `${ordinal(mine.rank)} of ${ranks.length}` : drawn ? 'DRAW' : mine?.rank === 1 ? 'YOU WIN' : `${winner?.name ?? 'Nobody'} wins`;
  // Somebody seated now who has no place in the finished game, so they must have come in after it.
  const newcomer = room.seated.find(({ id }) => !props.places.some((place) => place.id === id));
  // Counts from 1; findIndex gives -1 for someone who isn't watching, which makes this 0.
  const inLine = room.watching.findIndex(({ id }) => id === myId) + 1;
  const podium = ranks.map(({ name, rank, score, me, avatar, mascot }) => ({ name, rank, score, me, avatar, mascot }));
  return (
    <>
      {mine && <RecordMatch game={game} code={code} games={room.games} />}
      <ResultScroll>
        <ResultHero
          share={mine ? { gameId, emoji, scoreLabel: 'score', rank: mine.rank, players: ranks.length, tied: allTied(ranks), podium, code, accent } : null}
          accent={accent}
          kicker={kicker}
          big={big}
          headline={headline}
          sub={sub}
          outcome={beaten ? 'lose' : 'win'}
          emoji={emoji}
          ranks={ranks}
        />
        {children}
      </ResultScroll>
      {room.seated.some(({ id }) => id === myId) ? (
        <RematchDock
          players={room.seated}
          rematch={room.rematch}
          me={myId}
          label={rematchLabel}
          onRematch={() => send({ type: 'rematch' })}
          onLeave={onLeave}
          onSettings={room.hostId === myId ? () => send({ type: 'lobby' }) : undefined}
        />
      ) : (
        <View style={styles.dock}>
          <Text {...dense} style={styles.line}>
            {mine && newcomer ? `${newcomer.name} takes your seat. ` : ''}
            {inLine > 1 ? `You’re number ${inLine} in line.` : 'You’re first in line.'}
          </Text>
          <Button3D label="Leave room" tone="ghost" onPress={onLeave} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  dock: { gap: 8, padding: 12 },
  line: { fontFamily: F.bold, fontSize: 14, lineHeight: 20, textAlign: 'center', color: 'rgba(255,255,255,0.85)' },
});
