export { MovieAuctionRoomScreen as default } from '@/games/movie-auction/screens/MovieAuctionRoomScreen';
