export { BuzzPage as default } from '@/buzz/page/BuzzPage';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
