export { CreateChannel as default } from '@/channels/create/CreateChannel';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
