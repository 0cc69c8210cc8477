/*
 * Lists how a room finished, in the same rows that boards use. Order and ranks are taken as given,
 * with no sorting here, and a line of text stands in when there are no rows.
 */
import { Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { Avatar } from '@/ui/Avatar';
import { medalOf } from './gameBoard';
import type { StandingRow } from './lastStandings';
import { BoardRow } from './pieces/BoardRow';
import { useBoardStyles } from './pieces/useBoardStyles';

/** How a room finished, in place of a board. */
export function Standings({ rows }: { rows: readonly StandingRow[] }) {
  const styles = useBoardStyles();
  return (
    <>
      <Text style={[styles.note, { marginBottom: 16 }]}>This game ranks rooms, not scores. Here is how this session finished.</Text>
      {rows.map(({ id, rank, name, me, score }) => {
        const medal = medalOf(rank);
        // A place without a medal colour shows the player's avatar instead, drawn from the name
        // alone.
        const face = medal ? <Icon name={rank === 1 ? 'crown' : 'medal'} weight="fill" size={20} color={medal} /> : <Avatar seed={name} size={30} />;
        // A missing score must become empty text, or `String` would print "undefined".
        return <BoardRow key={id} rank={rank} name={me ? 'You' : name} me={me} value={score ? String(score) : ''} avatar={face} fade={false} />;
      })}
      {!rows.length && <Text style={styles.note}>No standings for this session.</Text>}
    </>
  );
}
