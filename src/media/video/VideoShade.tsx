/*
 * Darkens the top and bottom of a video with a vertical gradient and leaves a clear band between.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { vc } from '../videoStyles';

/**
 * Each stop belongs to the colour at the same index, so both colour lists need four entries.
 */
const STOPS = [0, 0.22, 0.58, 1] as const;
const CLEAR = 'rgba(0,0,0,0)';
const SOFT = ['rgba(0,0,0,0.22)', CLEAR, CLEAR, 'rgba(0,0,0,0.5)'] as const;
const STRONG = ['rgba(0,0,0,0.45)', CLEAR, CLEAR, 'rgba(0,0,0,0.7)'] as const;

/** Lets white controls be read on a bright video. */
export const VideoShade = ({ strong = false }: { strong?: boolean }) => (
  <LinearGradient colors={strong ? STRONG : SOFT} locations={STOPS} style={[vc.cover, vc.untouched]} />
);
