export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
export { Buzz as default } from '@/buzz/tab/Buzz';
