import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { CALL } from './callColors';

const COLORS = ['#12302B', '#0C1C20', CALL.base] as const;

/** The dark ground of a call without pictures. */
export const CallBackdrop = () => <LinearGradient colors={COLORS} style={StyleSheet.absoluteFill} />;
