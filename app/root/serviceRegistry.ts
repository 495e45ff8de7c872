import { createRequestService } from '../api/requestService';
import { serverConfig } from '../api/serverConfig';
import * as User from '../feature/account/selectors';
import * as WhiteLabel from '../feature/branding/selectors';
import { Enterprise } from '../feature/login/enterprise';
import { Splash } from '../feature/login/splash';
import * as Group from '../feature/settings/selectors';
import { Units } from '../feature/settings/units';
import { RouteNames } from '../navigation/routeNames';

/**
 * What every epic receives: the one request service, a service for each of the server's path families, and the shared
 * objects of the features. Created once; each entry joins when it is built. The mixed spelling of the keys is fixed.
 */
export function createServiceRegistry() {
  const RequestService = createRequestService(serverConfig);
  return {
    // Services
    // Shared objects
    WhiteLabel,
    Enterprise,
    User,
    Group,
    RouteNames,
    RequestService,
    Units,
    Splash,
  };
}
