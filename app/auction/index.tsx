export { AuctionLobby as default } from '@/games/auction/screens/AuctionLobby';
