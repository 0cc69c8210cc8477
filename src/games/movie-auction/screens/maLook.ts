/*
 * Extends the shared auction look with one more colour, `pink`.
 */
import { AUCTION } from '../../auction-kit/auctionLook';

export const MA = { ...AUCTION, pink: '#FF6FB5' } as const;
