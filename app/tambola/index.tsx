export { TambolaLobby as default } from '@/games/tambola/screens/TambolaLobby';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
