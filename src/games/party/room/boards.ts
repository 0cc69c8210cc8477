/*
 * Ties each party mode to the component that plays it. The boards share `BoardProps`, so the room
 * screen can draw any of them alike, and the Record type refuses to compile while a mode lacks its
 * board.
 */
import type { ComponentType } from 'react';
import { BombBoard } from '../bomb/BombBoard';
import { DoodleBoard } from '../doodle/DoodleBoard';
import { ImposterBoard } from '../imposter/ImposterBoard';
import { NpatBoard } from '../npat/NpatBoard';
import type { PartyModeId } from '../partyModes';
import { TopTenBoard } from '../topten/TopTenBoard';
import { TransifyBoard } from '../transify/TransifyBoard';
import type { BoardProps } from './usePartyRoom';

export const BOARDS: Record<PartyModeId, ComponentType<BoardProps>> = {
  npat: NpatBoard,
  imposter: ImposterBoard,
  doodle: DoodleBoard,
  topten: TopTenBoard,
  transify: TransifyBoard,
  bomb: BombBoard,
};
