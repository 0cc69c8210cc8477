export { Colleges as default } from '@/buzz/colleges/Colleges';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
