export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
export { PlaySectionScreen as default } from '@/games/play/section/PlaySectionScreen';
