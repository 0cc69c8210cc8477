export { Saved as default } from '@/settings/lists/Saved';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
