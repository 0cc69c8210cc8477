import { StyleSheet, View } from 'react-native';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import type { CouplesArtKind } from '../stage/togetherLook';

/** Phones from this height on have room for a game's picture above its question. */
export const ART_HEIGHT = 740;

export const ArtPlate = ({ kind }: { kind: CouplesArtKind }) => (
  <View style={styles.plate}>
    <CouplesGameArt kind={kind} size={84} />
  </View>
);

const styles = StyleSheet.create({ plate: { alignSelf: 'center', marginBottom: 6, padding: 10, borderRadius: 26, backgroundColor: '#FFFFFF' } });
