import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import type { CouplesArtKind } from '../stage/togetherLook';

/** Phones from this height on have room for a game's picture above its question. */
export const ART_HEIGHT = 740;

/** And from this one on for a large one, and for larger words. */
export const GRAND_HEIGHT = 860;

export const ArtPlate = ({ kind }: { kind: CouplesArtKind }) => {
  const { height } = useWindowDimensions();
  return (
    <View style={styles.plate}>
      <CouplesGameArt kind={kind} size={height >= GRAND_HEIGHT ? 150 : 84} />
    </View>
  );
};

const styles = StyleSheet.create({ plate: { alignSelf: 'center', marginBottom: 6, padding: 10, borderRadius: 26, backgroundColor: '#FFFFFF' } });
