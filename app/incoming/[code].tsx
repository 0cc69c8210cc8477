export { IncomingRoute as default } from '@/calls/ringing/IncomingRoute';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
