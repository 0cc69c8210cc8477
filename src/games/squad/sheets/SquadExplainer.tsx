import { StyleSheet, Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { F } from '@/ui/tokens';
import { G, GR, GT } from '../../rooms/lobby/gameLook';
import { SquadSheet } from './SquadSheet';

const SQUAD_STEPS = [
  { emoji: '🛋️', title: 'Make a squad', body: 'One tap. You get a squad with a fun name and a code.' },
  { emoji: '📲', title: 'Invite friends', body: 'Send it in Quipzy or on WhatsApp. Up to 8 of you.' },
  { emoji: '🎮', title: 'Hop between games together', body: 'Anyone picks a game, everyone gets a Join button. Game over? Pick the next one.' },
];

/** How squads work. */
export function SquadExplainer({ onClose, onStart }: { onClose: () => void; onStart: () => void }) {
  return (
    <SquadSheet title="How squads work" sub="Your hangout for multiplayer games" onClose={onClose}>
      {(close) => (
        <>
          {SQUAD_STEPS.map(({ emoji, title, body }) => (
            <View key={title} style={styles.step}>
              <Text aria-hidden allowFontScaling={false} style={styles.emoji}>
                {emoji}
              </Text>
              <View style={styles.words}>
                <Text style={styles.title}>{title}</Text>
                <Text style={styles.body}>{body}</Text>
              </View>
            </View>
          ))}
          <Text style={[GT.label, styles.note]}>Games stay free. No money, no dating, just your friends.</Text>
          <Button3D label="Start a squad" size="lg" onPress={() => close(onStart)} />
        </>
      )}
    </SquadSheet>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 12, borderRadius: GR.card, backgroundColor: G.raised },
  emoji: { width: 40, fontSize: 28, textAlign: 'center' },
  words: { flex: 1, gap: 2 },
  title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 20, color: G.text },
  body: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: G.muted },
  note: { textAlign: 'center', letterSpacing: 0 },
});
