export { CreateBuzz as default } from '@/buzz/create/CreateBuzz';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
