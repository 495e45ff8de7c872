export { DrawnMap as PlaceMap } from './DrawnMap';
