/*
 * Stacks the squad card, the invite inbox and a rail of recent matches. The rail gives way to a
 * hint when there is nothing to replay and the player has no squad.
 */
import { StyleSheet, View } from 'react-native';
import { InviteInbox } from '@/games/rooms/invites/InviteInbox';
import { MatchTile } from '@/games/rooms/invites/MatchTile';
import { useRecentMatches } from '@/games/rooms/invites/useRecentMatches';
import { SquadHeroCard } from '@/games/squad/hero/SquadHeroCard';
import { useSquad } from '@/games/squad/squadStore';
import { HRail } from '@/ui/HRail';
import { useTheme } from '@/ui/theme';
import { NoteRow } from './NoteRow';
import { SIDE } from './side';

/** Friends who wait in a room, and matches that can be played again. */
export function FriendsCard() {
  const { isDark } = useTheme();
  const matches = useRecentMatches(4);
  // A null code means no squad. Someone in a squad but without matches sees neither rail nor hint.
  const alone = useSquad(({ code }) => code === null);
  return (
    <View style={styles.block}>
      <View style={styles.side}>
        <SquadHeroCard compact />
      </View>
      <InviteInbox tone={isDark ? 'dark' : 'light'} style={styles.side} />
      {matches.length > 0 && (
        <HRail style={styles.rail}>
          {matches.map((match) => (
            <MatchTile key={match.id} m={match} />
          ))}
        </HRail>
      )}
      {matches.length === 0 && alone && (
        <View style={styles.side}>
          <NoteRow icon="crowd" size={22} text="No friend rooms right now. Start a squad above, or pick a live game below and share the code." />
        </View>
      )}
    </View>
  );
}

/**
 * The block has no side margin of its own: its children take it singly, while the rail pads its
 * content so that tiles can scroll to the screen's edge.
 */
const styles = StyleSheet.create({
  block: { gap: 12, marginBottom: 14 },
  side: { marginHorizontal: SIDE },
  rail: { gap: 8, paddingHorizontal: SIDE },
});
