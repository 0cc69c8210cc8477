export { PartyRoomScreen as default } from '@/games/party/room/PartyRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
