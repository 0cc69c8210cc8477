import { memo } from 'react';
import type { BoardProps } from '../room/usePartyRoom';
import { Fill } from './Fill';
import { Review } from './Review';

/** A letter, four words, and a quarrel over whether an ant is a thing. */
export const NpatBoard = memo(function NpatBoard(props: BoardProps) {
  const { games, round, phase } = props.room;
  return phase === 'fill' ? <Fill key={`${games}/${round}`} {...props} /> : <Review {...props} />;
});
