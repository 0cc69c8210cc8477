export { Requests as default } from '@/home/Requests';
