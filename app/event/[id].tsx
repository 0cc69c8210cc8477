export { PlanDetail as default } from '@/events/detail/PlanDetail';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
