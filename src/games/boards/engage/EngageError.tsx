import { Text } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { Card } from '@/ui/Card';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';

/** In place of quests and league when neither the server nor the phone has any. */
export function EngageError({ onRetry }: { onRetry: () => void }) {
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <Text style={styles.words}>Quests and leagues are offline right now.</Text>
      <Button3D label="Retry" tone="white" size="sm" onPress={onRetry} />
    </Card>
  );
}

const useStyles = makeStyles((c) => ({
  card: { alignItems: 'center', gap: 12 },
  words: { fontFamily: F.semi, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textMuted },
}));
