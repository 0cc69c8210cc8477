export { Compose as default } from '@/compose/Compose';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
