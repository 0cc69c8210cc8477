export { PointsLeaderboard as default } from '@/games/boards/points/PointsLeaderboard';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
