export { HostPlan as default } from '@/events/host/HostPlan';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
