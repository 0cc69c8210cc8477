/*
 * Draws the invitation card of the squad's lobby, with the code to read out, a button for friends
 * in the app, and two ways to share a link. The words follow the number of members.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { F } from '@/ui/tokens';
import { CodeTiles } from '../../rooms/invites/CodeTiles';
import { G, GR, GT } from '../../rooms/lobby/gameLook';
import type { SquadView } from '../squadView';
import { shareSquad, shareSquadOnWhatsApp } from './squadShare';

interface InviteCardProps {
  view: SquadView;
  /**
   * The parent decides what inviting opens, whereas sharing needs only the view and is started
   * here.
   */
  onInvite: () => void;
}

/** The ways into the squad. */
export function InviteCard({ view, onInvite }: InviteCardProps) {
  const { code, members, max } = view;
  // With one or two members the card explains how many are needed. From three on it counts the
  // seats instead.
  const few = members.length < 3;
  // With a `max` of 8, five members give "3 seats left." and seven give "1 seat left."
  const left = max - members.length;
  return (
    <View style={styles.card}>
      <View>
        <Text accessibilityRole="header" style={GT.title}>
          {few ? 'Invite your friends' : 'Bring more friends'}
        </Text>
        <Text style={styles.sub}>{few ? 'Most games need 2 or more. Up to 8 in a squad.' : `${left} ${left === 1 ? 'seat' : 'seats'} left.`}</Text>
      </View>
      <CodeTiles code={code} />
      <Button3D label="Invite Quipzy friends" tone="yellow" size="lg" onPress={onInvite} />
      <View style={styles.row}>
        <Button3D
          label="WhatsApp"
          tone="ghost"
          accessibilityLabel="Share the squad link on WhatsApp"
          onPress={() => void shareSquadOnWhatsApp(view)}
          style={styles.half}
        />
        <Button3D label="Share link" tone="ghost" accessibilityLabel="Share the squad link" onPress={() => void shareSquad(view)} style={styles.half} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 14, borderRadius: GR.card, backgroundColor: G.surface },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  sub: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: G.muted },
});
