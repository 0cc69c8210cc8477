export { AboutYou as default } from '@/profile/about/AboutYou';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
