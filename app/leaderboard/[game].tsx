export { GameLeaderboard as default } from '@/games/boards/GameLeaderboard';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
