/*
 * Promises the next round only while one is left and the reader has a seat; otherwise it promises
 * the next game.
 */
import { Text } from 'react-native';
import { ks } from '@/games/rooms/stage/stageLook';
import type { PanelProps } from './useChitRoom';

/** For whoever came after the chits were dealt. */
export function Watching({ room: { seats, round, rounds }, me }: Pick<PanelProps, 'room' | 'me'>) {
  const soon = round < rounds && seats.some(({ id }) => id === me);
  return <Text style={ks.body}>You’re watching. You play from the next {soon ? 'round' : 'game'} on.</Text>;
}
