import { InteractionManager, VirtualizedList } from 'react-native';

export { FlatList, SectionList } from 'react-native';

/**
 * Lists add rows when the browser is idle, and a wheel that turns can keep it from ever being so: the list would end too
 * early. With a deadline, in milliseconds, a timer takes the place of idleness.
 */
InteractionManager.setDeadline(16);

interface ListMethods {
  componentDidUpdate: (...args: unknown[]) => void;
  _maybeCallOnEdgeReached: () => void;
}
const methods = VirtualizedList.prototype as unknown as ListMethods;
const { componentDidUpdate } = methods;
/** The last rows may be drawn after the last turn of the wheel: then, too, a list asks whether its end is reached. */
methods.componentDidUpdate = function (...args) {
  componentDidUpdate.apply(this, args);
  this._maybeCallOnEdgeReached();
};
