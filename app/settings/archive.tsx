export { Archive as default } from '@/settings/lists/Archive';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
