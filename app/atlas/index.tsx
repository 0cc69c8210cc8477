export { AtlasLobby as default } from '@/games/atlas/screens/AtlasLobby';
