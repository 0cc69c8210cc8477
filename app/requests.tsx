export { Requests as default } from '@/home/requests/Requests';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
