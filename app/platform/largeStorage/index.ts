/** For what the first screens do not need. A phone's own store bears it all. */
export { storage as largeStorage } from '../storage';
