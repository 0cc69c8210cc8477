export { CallsScreen as default } from '@/calls/history/CallsScreen';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
