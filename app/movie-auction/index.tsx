export { MovieAuctionIntro as default } from '@/games/movie-auction/screens/MovieAuctionIntro';
