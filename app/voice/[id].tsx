export { Voice as default } from '@/calls/voice/Voice';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
