export { League as default } from '@/games/boards/League';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
