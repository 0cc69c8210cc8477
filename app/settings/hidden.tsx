export { Hidden as default } from '@/settings/lists/Hidden';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
