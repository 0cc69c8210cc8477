export { GuessRoomScreen as default } from '@/games/guess/screens/GuessRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
