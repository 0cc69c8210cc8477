/*
 * Draws the end of a party match: the standing, a result to share, the cards to keep and a dock
 * for what comes next. Two sets of people run through it. `players`, those who took part, decides
 * rank, tie, headline and share, while `room.seats` and `room.watchers`, those here now, decide
 * whether and with whom to go on. The host's buttons send 'start' or 'lobby' to the room; a seated
 * player asks the host instead, and those asks are kept under `path` until this screen's cleanup.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { allTied, TIED } from '@/games/results/allTied';
import { fmtScore } from '@/games/results/fmtScore';
import { isLast } from '@/games/results/isLast';
import { ResultHero } from '@/games/results/ResultHero';
import type { ResultShare } from '@/games/results/resultRecord';
import { RecordMatch } from '@/games/rooms/invites/RecordMatch';
import { G } from '@/games/rooms/lobby/gameLook';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { isSeated } from '@/games/rooms/exit/isSeated';
import { faceIn } from '@/games/rooms/page/faceIn';
import { ResultScroll } from '@/games/rooms/page/ResultScroll';
import { useStanding } from '@/games/rooms/page/useStanding';
import { whoIsLeft } from '@/games/rooms/page/whoIsLeft';
import { whoPlayed } from '@/games/rooms/page/whoPlayed';
import { withThoseGone } from '@/games/rooms/page/withThoseGone';
import { AskHostRematch } from '@/games/rooms/rematch/AskHostRematch';
import { HostRematchCue } from '@/games/rooms/rematch/HostRematchCue';
import { rematchAsks } from '@/games/rooms/rematchAsks';
import { P } from '@/games/rooms/stage/stageLook';
import { Button3D } from '@/ui/Button3D';
import { C, F } from '@/ui/tokens';
import { guardDoubleTap } from '@/ui/touch/DoubleTapGuard';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { SaveDeckButton } from '../../community-deck/SaveDeckButton';
import { modeMeta } from '../partyModes';
import { LAMPS } from './lamps';
import type { PartyRoom } from './usePartyRoom';

interface FinalProps {
  room: PartyRoom;
  me: string;
  path: string;
  /**
   * The two frames sent from this screen ignore the returned flag, so a press that fails to send
   * shows nothing here.
   */
  send: (frame: Record<string, unknown>) => boolean;
  onLeave: () => void;
}

/**
 * `shared` matters for first place only. Ranks 2 and 3 get the podium line however few played, and
 * all others, the 0 of somebody without a place included, get the last one.
 */
const roastOf = (rank: number, shared: boolean) => {
  if (rank === 1) return shared ? 'Joint champions. Split the trophy.' : 'Undisputed champion. Screenshot it. 👑';
  return rank === 2 || rank === 3 ? 'Podium! Respect. 🔥' : 'Participation trophy unlocked. Rematch? 😅';
};

/** How the game ended; the same people are one tap from the next one. */
export function Final({ room, me, path, send, onLeave }: FinalProps) {
  const { bottom } = useSafeAreaInsets();
  const { code, hostId, games } = room;
  const { players: all, seats } = useStanding(room);
  const players = withThoseGone(whoPlayed(all, room), room);
  // Has no setup, just a cleanup for leaving the screen or for a new `code` or `games`. The
  // cleanup still sees the old values: once `games` goes from 1 to 2 it looks for a key ending in
  // '-1', and asks already stored under '-2' are left alone.
  useEffect(
    () => () => {
      // Those after a newer match, which this phone has slept through, stay.
      if (rematchAsks.get(path).key === `${code}-${games}`) rematchAsks.reset(path);
    },
    [path, code, games],
  );
  const { id: mode, title, emoji } = modeMeta(room.mode);
  const mine = players.find(({ id }) => id === me);
  // 0 stands for no place. No real rank equals it, so every `rank === 1` test below fails for
  // somebody who didn't play.
  const rank = mine?.rank ?? 0;
  const faceOf = (id: string) => faceIn({ seats, former: room.former }, id);
  // A match needs two.
  const deserted = players.length === 1;
  // Whoever has come to watch plays the next one.
  const here = room.seats.length + room.watchers;
  // Counts the people here now, not those in the standing: four may have played, but with one seat
  // and one watcher left a minimum of 3 isn't met.
  const tooFew = here < room.minPlayers;
  // Also when most of them have left.
  const undecided = deserted || players.every(({ score }) => score === 0);
  // Where both are asked, `undecided` comes before this, so a board full of zeros reads 'GAME
  // OVER' and not 'DRAW'.
  const tied = allTied(players);
  const accent = rank === 1 && !undecided ? C.yellow : P.accent;
  // The order matters: `players[0]!` is only reached when there is exactly one player. An empty
  // list counts as undecided, because `every` holds for it, and so never gets as far as `roastOf`.
  const roast = deserted ? whoIsLeft(me, players[0]!) : undecided ? `Nobody scored this time${tooFew ? '' : '. Another go?'}` : roastOf(rank, players.filter((player) => player.rank === 1).length > 1);
  // Null without a place or without a decided match, so there is nothing to share then. The podium
  // is simply the first three entries and relies on `players` being sorted best first. Second
  // place with 40 points gets the headline '#2 · 40 pts'.
  const share: ResultShare | null = mine && !undecided
    ? {
        gameId: `party-${mode}`,
        gameName: title,
        emoji,
        score: mine.score,
        rank,
        players: players.length,
        tied,
        podium: players.slice(0, 3).map(({ id, name, rank, score }) => ({ name, rank, score, me: id === me, avatar: faceOf(id)?.photo, mascot: faceOf(id)?.mascot })),
        headline: tied ? TIED : rank === 1 ? `${title} champ · ${mine.score} pts` : `#${rank} · ${mine.score} pts`,
        code,
        accent,
      }
    : null;
  const isHost = hostId === me;
  // Seats only. Watchers count towards a new match but can't be waited for, so with no seat taken
  // the lines about waiting and playing on disappear.
  const present = room.seats.map(({ id }) => id);
  // One person here in all, whether seated or watching.
  const alone = here === 1;
  // A match that ends under a busy finger isn't left by it.
  const pointerEvents = useArrivalTouch();
  // For the hero, a place between first and last counts as 'draw', and somebody without a place
  // has no outcome. In the dock, the host check comes first, then whether `me` has a seat: the
  // host can start, a watcher is told they may play, and a seated player can ask. The line about
  // too few people is left out when `deserted`, since the headline already says who is left.
  return (
    <View style={styles.screen}>
      <RecordMatch game="party" code={code} games={room.games} />
      <RoomBackdrop lamp={LAMPS[mode]} />
      <ResultScroll>
        <ResultHero
          share={share}
          accent={accent}
          kicker={`${title.toUpperCase()} · RESULTS`}
          big={undecided ? 'GAME OVER' : tied ? 'DRAW' : rank === 1 ? 'YOU WIN' : mine ? `#${rank} of ${players.length}` : 'GAME OVER'}
          headline={roast}
          outcome={undecided ? 'draw' : rank === 1 ? 'win' : mine && isLast(rank, players) ? 'lose' : mine ? 'draw' : undefined}
          emoji={emoji}
          ranks={players.map(({ id, name, score, rank: place }) => ({
            id,
            rank: place,
            name: id === me ? 'You' : name,
            score: fmtScore(score),
            me: id === me,
            avatar: faceOf(id)?.photo,
            mascot: faceOf(id)?.mascot,
          }))}
        />
        <View style={styles.keep}>
          <SaveDeckButton
            kind="party"
            gameType={mode === 'doodle' ? 'act_it_out' : 'guess_title'}
            title={`Our ${title}`}
            cards={room.cards}
            players={players.length}
            emoji={emoji}
          />
        </View>
      </ResultScroll>
      <View style={[styles.dock, { paddingBottom: Math.max(bottom, 2), pointerEvents }]}>
        {tooFew && !deserted && <Text style={styles.left}>{alone ? 'Everybody else has left' : 'Too few are left to play on'}</Text>}
        {isHost ? (
          <HostRematchCue path={path} me={me} here={present}>
            <Button3D
              label="Play again"
              size="lg"
              disabled={tooFew}
              icon={<Icon name="reroast" size={21} color="#081216" weight="bold" />}
              onPress={() => send({ type: 'start' })}
            />
          </HostRematchCue>
        ) : !isSeated(me, room.seats) ? (
          present.length > 0 && <Text style={styles.left}>You play if they go on</Text>
        ) : (
          <AskHostRematch path={path} me={me} here={present} send={send} hostName={room.seats.find(({ id }) => id === hostId)?.name} />
        )}
        <View style={styles.row}>
          {isHost ? (
            <Quiet label="Change game" hint="Pick a different party game" onPress={() => send({ type: 'lobby' })} />
          ) : (
            <Text style={styles.note}>{present.length > 0 && 'Waiting for the host to start a rematch…'}</Text>
          )}
          <Quiet label="Leave room" onPress={onLeave} />
        </View>
      </View>
    </View>
  );
}

/**
 * `hint` replaces the visible label for screen readers: 'Change game' is announced as 'Pick a
 * different party game'. Without one the text itself is the name.
 */
function Quiet({ label, hint, onPress }: { label: string; hint?: string; onPress: () => void }) {
  // The guard is raised before `onPress`, so it is already up when the press brings another
  // screen.
  const press = () => {
    // The lobby's start button comes to lie there.
    guardDoubleTap();
    onPress();
  };
  return (
    <Pressable role="button" aria-label={hint} onPress={press} style={styles.quiet}>
      <Text style={styles.quietText}>{label}</Text>
    </Pressable>
  );
}

/**
 * The dock's bottom padding is set where it is drawn, as it depends on the safe area and is never
 * below 2. The quiet buttons are at least 44 high to stay easy to hit despite their small text.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: G.bgBottom },
  keep: { paddingHorizontal: 6, paddingBottom: 8 },
  dock: { paddingHorizontal: 12, paddingTop: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 14, minHeight: 44, paddingHorizontal: 6 },
  left: { paddingBottom: 8, fontFamily: F.heavy, fontSize: 14, textAlign: 'center', color: P.dim },
  note: { flex: 1, fontFamily: F.semi, fontSize: 12.5, color: P.dim },
  quiet: { minHeight: 44, justifyContent: 'center' },
  quietText: { fontFamily: F.heavy, fontSize: 13, color: 'rgba(255,255,255,0.78)' },
});
