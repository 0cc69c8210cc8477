export { TambolaRoomScreen as default } from '@/games/tambola/screens/TambolaRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
