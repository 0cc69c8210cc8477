export { Blocked as default } from '@/settings/lists/Blocked';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
