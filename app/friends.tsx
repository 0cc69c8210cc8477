export { Messages as default } from '@/chat/screens/Messages';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
