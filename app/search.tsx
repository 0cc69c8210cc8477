export { Search as default } from '@/home/search/Search';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
