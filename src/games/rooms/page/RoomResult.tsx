import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { allTied, TIED } from '@/games/results/allTied';
import { fmtScore } from '@/games/results/fmtScore';
import { isLast } from '@/games/results/isLast';
import { ordinal } from '@/games/results/ordinal';
import { ResultHero, type ResultHeroProps } from '@/games/results/ResultHero';
import type { ResultShare } from '@/games/results/resultRecord';
import { RecordMatch } from '../invites/RecordMatch';
import { G } from '../lobby/gameLook';
import { RematchDock } from '../lobby/RematchDock';
import { RoomBackdrop } from '../lobby/RoomBackdrop';
import { faceIn } from './faceIn';
import type { Gathering, GameRoom } from './useGameRoom';
import { ResultScroll } from './ResultScroll';
import { useStanding } from './useStanding';
import { whoIsLeft } from './whoIsLeft';
import { whoPlayed } from './whoPlayed';
import { withThoseGone } from './withThoseGone';

interface RoomResultProps extends Pick<ResultHeroProps, 'kicker' | 'sub' | 'stats' | 'accent'> {
  live: Pick<GameRoom<never>, 'myId' | 'code' | 'game' | 'isHost' | 'send'> & { room: Pick<Gathering, 'seats' | 'former' | 'watchers' | 'rematch' | 'placed' | 'games'> | null };
  /** As for `RoomPage`. */
  gameId?: string;
  /** Of a game that isn't in the catalogue. */
  gameName?: string;
  emoji: string;
  /** Told one's own place, 0 for somebody who didn't play, and of how many. Who has left the result still holds a place. */
  headline: string | ((place: number, all: number) => string);
  /** Best first. Equal points share a place, unless there is a `rank`. */
  players: readonly { id: string; name: string; rank?: number; score: number; tag?: string }[];
  /** How a score is written; grouped digits unless said. */
  format?: (score: number) => string;
  lamp?: string;
  /** There is something to smile about, although somebody else won. */
  happy?: boolean | ((place: number) => boolean);
  onLeave: () => void;
  /** The game's own story, under the places. */
  children?: ReactNode;
}

/** How a match in a live room ended, and the way into the next one. */
export function RoomResult({ live, gameId, gameName, emoji, players: present, format = fmtScore, accent, lamp, headline, happy = false, onLeave, children, ...words }: RoomResultProps) {
  const { room, myId, code, game, isHost, send } = live;
  const { players: all, seats } = useStanding({ players: present, seats: room?.seats ?? [] });
  const [alone] = useState(() => seats.length < 2);
  if (!room) return null;
  const played = whoPlayed(all, room);
  const ranked = played.map((player) => ({ ...player, rank: player.rank ?? played.findIndex(({ score }) => score === player.score) + 1 }));
  const players = withThoseGone(ranked, room);
  const mine = players.find(({ id }) => id === myId);
  const place = mine?.rank ?? 0;
  // A match needs two, or one and an umpire.
  const unrivalled = players.length === 1;
  const deserted = unrivalled && alone;
  const tied = allTied(players);
  // In words, a shared last place is the last one.
  const told = isLast(place, players) ? players.length : place;
  const smiles = place < 2 || (typeof happy === 'function' ? happy(told) : happy);
  const faceOf = (id: string) => faceIn({ seats, former: room.former }, id);
  const podium = players.slice(0, 3).map(({ id, name, rank, score }) => ({ name, rank, score: format(score), me: id === myId, avatar: faceOf(id)?.photo, mascot: faceOf(id)?.mascot }));
  const share: ResultShare | null = mine ? { gameId: gameId ?? game, gameName, emoji, score: format(mine.score), rank: mine.rank, players: players.length, tied, podium, code, accent } : null;
  return (
    <View style={styles.screen}>
      <RecordMatch game={game} code={code} games={room.games} />
      <RoomBackdrop lamp={lamp} />
      <ResultScroll>
        <ResultHero
          {...words}
          headline={deserted ? whoIsLeft(myId, players[0]!) : tied ? TIED : typeof headline === 'function' ? headline(told, players.length) : headline}
          share={share}
          accent={accent}
          big={unrivalled ? 'GAME OVER' : tied ? 'DRAW' : place === 1 ? 'YOU WIN' : place ? `${ordinal(place)} of ${players.length}` : 'GAME OVER'}
          outcome={smiles ? 'win' : 'lose'}
          emoji={emoji}
          ranks={players.map(({ id, name, rank, score, tag }) => ({
            id,
            rank,
            name: id === myId ? 'You' : name,
            score: format(score),
            me: id === myId,
            tag: faceOf(id)?.bot ? 'BOT' : tag,
            avatar: faceOf(id)?.photo,
            mascot: faceOf(id)?.mascot,
          }))}
        />
        {children}
      </ResultScroll>
      <RematchDock
        players={room.seats}
        rematch={room.rematch}
        watchers={room.watchers}
        me={myId}
        onRematch={() => send({ type: 'rematch' })}
        onLeave={onLeave}
        onSettings={isHost ? () => send({ type: 'lobby' }) : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: G.bgBottom },
});
