export { Challenge as default } from '@/games/boards/Challenge';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
