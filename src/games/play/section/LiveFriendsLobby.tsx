/*
 * Shows the games for friends on separate phones, grouped by liveGroups, with the squad card and a
 * hint about room codes below the grid.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { FocusScreen } from '@/ui/activity';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { SquadHeroCard } from '../../squad/hero/SquadHeroCard';
import { GameGridList } from '../grid/GameGridList';
import { GridEmpty } from '../grid/GridEmpty';
import { GridTop } from '../grid/GridTop';
import { GRID_SIDE } from '../grid/gridRows';
import { liveGroups } from './liveGroups';
import { readyGames } from './readyGames';

/** Rooms for friends, each on their own phone. */
export function LiveFriendsLobby() {
  const styles = useStyles();
  // Read once at mount, so the list stays put while the screen is open and a game that becomes
  // ready later appears at the next mount.
  const [games] = useState(() => readyGames('live'));
  // Derived from the same array that the header counts. liveGroups puts games it does not name
  // into a last group, so the count covers them too.
  const [groups] = useState(() => liveGroups(games));
  return (
    <FocusScreen>
      <GameGridList
        groups={groups}
        header={
          <GridTop
            kicker="PLAY WITH FRIENDS"
            title="Live with Friends"
            desc="Rooms for your squad. Open a game, share the code, play together. Player counts are on every tile."
            count={games.length}
          />
        }
        empty={<GridEmpty text="No live games right now." />}
        footer={
          <>
            <SquadHeroCard style={styles.squad} />
            <Text {...dense} style={styles.foot}>
              Got a room code? Open the matching game to join your friends.
            </Text>
          </>
        }
      />
    </FocusScreen>
  );
}

const useStyles = makeStyles((c) => ({
  squad: { width: '100%', maxWidth: 560, alignSelf: 'center', marginTop: 16, paddingHorizontal: GRID_SIDE },
  foot: { marginTop: 12, paddingHorizontal: GRID_SIDE, textAlign: 'center', fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
}));
