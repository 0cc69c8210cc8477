export { ScanTickets as default } from '@/events/door/ScanTickets';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
