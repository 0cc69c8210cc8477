export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
export { PlaySearch as default } from '@/games/play/PlaySearch';
