export { Search as default } from '@/home/search/Search';
