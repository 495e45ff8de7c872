export { storage as largeStorage } from '../storage/index.scripted';
