import { InteractionManager } from 'react-native';

export { FlatList, SectionList } from 'react-native';

/**
 * Lists add rows when the browser is idle, and a wheel that turns can keep it from ever being so: the list would end too
 * early. With a deadline, in milliseconds, a timer takes the place of idleness.
 */
InteractionManager.setDeadline(16);
