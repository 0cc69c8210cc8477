export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
export { Shop as default } from '@/shop/tab/Shop';
