export { PostDetail as default } from '@/feed/detail/PostDetail';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
