export { Requests as default } from '@/home/requests/Requests';
