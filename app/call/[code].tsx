export { CallScreen as default } from '@/calls/CallScreen';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
