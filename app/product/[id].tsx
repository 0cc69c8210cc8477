export { ProductScreen as default } from '@/shop/product/ProductScreen';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
