export { AuctionRoomScreen as default } from '@/games/auction/screens/AuctionRoomScreen';
