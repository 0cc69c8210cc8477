import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MarkPulse } from '@/art/MarkPulse';

/** On most phones the game is there before anybody could read this. */
const PATIENCE_MS = 250;

/** While a game's code is on its way. */
export function GameComing() {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.screen}>{late && <MarkPulse size={48} label="Loading game" />}</View>;
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
