export { Muted as default } from '@/settings/lists/Muted';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
