export { CheckoutReturn as default } from '@/shop/CheckoutReturn';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
