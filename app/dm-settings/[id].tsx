export { DmSettings as default } from '@/chat/screens/DmSettings';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
