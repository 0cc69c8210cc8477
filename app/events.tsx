export { Events as default } from '@/events/list/Events';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
