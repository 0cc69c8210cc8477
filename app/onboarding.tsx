export { Onboarding as default } from '@/auth/onboarding/Onboarding';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
