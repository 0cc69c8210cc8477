/*
 * Holds the colours and text styles that the pieces of the auction kit share. `floor` is built
 * from `AUCTION` and the app's own tokens, so a colour changed in `AUCTION` also reaches the
 * cards, kickers and prices.
 */
import { StyleSheet } from 'react-native';
import { F, radius } from '@/ui/tokens';

export const AUCTION = {
  bg: '#120A06',
  card: '#1F130C',
  card2: '#2A1A10',
  line: 'rgba(255,214,140,0.14)',
  gold: '#FFC23D',
  goldDeep: '#C98A12',
  dim: 'rgba(255,240,220,0.62)',
  red: '#FF4B4B',
  green: '#58CC02',
} as const;

/**
 * Twelve of them, as many as `auctionRoom` seats at most, so there is one for each player at a
 * full table.
 */
export const PADDLE_COLORS = [
  '#FF4B4B', '#1CB0F6', '#58CC02', '#CE82FF', '#FF9600', '#FF6FB5', '#00B8A9', '#FFC800', '#7C5CFF', '#E2557A', '#3AA0FF', '#9BC53D',
] as const; // prettier-ignore

/** What the floors of both auctions are set in. */
export const floor = StyleSheet.create({
  card: { padding: 12, borderRadius: radius.lg, borderWidth: 1, borderColor: AUCTION.line, backgroundColor: AUCTION.card },
  section: { marginTop: 8, fontFamily: F.display, fontSize: 17, lineHeight: 22, color: '#FFFFFF' },
  kicker: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.9, color: AUCTION.gold },
  title: { fontFamily: F.display, fontSize: 23, lineHeight: 27, letterSpacing: -0.4, color: '#FFFFFF' },
  line: { fontFamily: F.bold, fontSize: 13, lineHeight: 17, color: 'rgba(255,240,220,0.8)' },
  dim: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: AUCTION.dim },
  strong: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: '#FFFFFF' },
  price: { fontFamily: F.black, fontSize: 14, lineHeight: 18, color: AUCTION.gold },
});
