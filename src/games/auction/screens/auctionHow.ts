/*
 * Holds the fixed texts of the auction: the modes on offer, the short how-to and the full rules.
 */
import { type GameRules, type HowStep, playersLine } from '@/games/rooms/lobby/gameRules';
import type { AuctionMode } from '../auctionView';

/**
 * Shared by the entry form and the room settings, so a label changed here changes in both.
 */
export const MODES: readonly { value: AuctionMode; label: string }[] = [
  { value: 'ipl', label: '🏏 Cricketers' },
  { value: 'desi', label: '🥟 Desi packs' },
  { value: 'anything', label: '🎁 Your own lots' },
];

export const AUCTION_HOW: readonly HowStep[] = [
  ['🙋', 'Bid before the hammer falls'],
  ['🃏', 'Match one lost bid'],
  ['🗳️', 'Vote for the best squad'],
];

/**
 * These sentences state numbers, such as tenths and player limits, that are plain text here and do
 * not follow the game's logic by themselves.
 */
export const AUCTION_RULES: GameRules = {
  title: 'IPL Auction',
  players: playersLine(2, 12),
  steps: [
    ['💰', 'Everybody has the same purse and the same number of places.'],
    ['🙋', 'Each bid starts the clock again. Going once, going twice, sold.'],
    ['🏏', 'Cricketers: mind your roles and overseas seats. Each role that is missing costs a tenth.'],
    ['🃏', 'Once in a match you may take a lot that you lost, at its price.'],
    ['🗳️', 'The squad counts seven tenths, the votes of the others three. Of two players nobody votes.'],
  ],
};
