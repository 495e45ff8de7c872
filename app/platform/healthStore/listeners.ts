/*
 * Keeps who listens to which event and hands samples to those who match. Each `createListeners`
 * call has a list of its own. Listeners run synchronously in order of registration, and one added
 * twice hears twice.
 */
import type { HealthEvent, HealthEvents } from './types';

type Listener<Event extends HealthEvent> = (event: { data: HealthEvents[Event][] }) => void;

/** Who hears of which event. */
export function createListeners() {
  const all: { event: HealthEvent; listener: Listener<never> }[] = [];
  const addListener = <Event extends HealthEvent>(event: Event, listener: Listener<Event>): void =>
    void all.push({ event, listener });
  const tell = <Event extends HealthEvent>(event: Event, data: HealthEvents[Event][]): void =>
    all.forEach((one) => one.event === event && one.listener({ data: data as never[] }));
  return { addListener, tell };
}
