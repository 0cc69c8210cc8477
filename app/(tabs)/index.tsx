export { Home as default } from '@/home/Home';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
