export { Search as default } from '@/home/Search';
