export { CollegeRequest as default } from '@/buzz/colleges/CollegeRequest';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
