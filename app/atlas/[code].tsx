export { AtlasRoomScreen as default } from '@/games/atlas/screens/AtlasRoomScreen';
