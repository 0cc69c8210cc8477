export { Dm as default } from '@/chat/screens/Dm';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
