export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
export { Play as default } from '@/games/play/Play';
