export { BuzzLiveRoom as default } from '@/calls/voice/BuzzLiveRoom';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
