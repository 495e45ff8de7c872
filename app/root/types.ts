import type { Epic } from '../core/epic';
import type { NavState } from '../navigation/model';
import type { createServiceRegistry } from './serviceRegistry';

/**
 * Written out, not inferred: a type error in one slice then stays in that slice. Each slice joins when its feature is
 * built, grouped by the feature's place in the app.
 */
export interface RootState {
  // Navigation and lifecycle
  nav: NavState;
  // Service, notifications
  // Look and guides
  // Account and sign-in
  // Main screens and dashboard
  // Calendar and plans
  // Exercises and workouts
  // Messenger, groups, comments
  // Goals, habits, food, body, health
  // Photos and files
  // Appointments, products, payment
  // Clients, notes, tags
  // Settings and profile
}
export type ServiceRegistry = ReturnType<typeof createServiceRegistry>;
export type AppEpic = Epic<RootState, ServiceRegistry>;
