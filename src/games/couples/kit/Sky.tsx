import { StyleSheet } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { ON_THE_ROOF, ROOFTOP } from './rooftop';

/** The two on their roof: they get whatever height a page leaves. */
export const Sky = () => <Image source={ROOFTOP} contentFit="cover" contentPosition={ON_THE_ROOF} style={styles.sky} {...HIDDEN_ART} />;

const styles = StyleSheet.create({ sky: { flexGrow: 1, flexBasis: 88, width: '100%', maxHeight: 340, borderRadius: 22 } });
