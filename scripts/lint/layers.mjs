// Which folder may import what at run time. Types may be imported from anywhere.
import { dirname, join } from 'node:path';
import { fileOf, forImports } from './imports.mjs';

export const FEATURES = ['feature', 'lifecycle', 'live', 'navigation', 'notifications'];

/** From the top down: each may use those below it, and what all may use. */
const LAYERS = [
  { folders: FEATURES, reason: 'app/root puts the features together: they know nothing of it.' },
  // An alert may close the screen below it.
  { folders: ['base'], also: ['navigation'], reason: 'All features stand on app/base: it knows none of them.' },
  { folders: ['ui'], reason: 'app/ui serves every feature and knows none.' },
  { folders: ['api'], reason: 'app/api knows the service, not the features or screens.' },
  { folders: ['core'], reason: 'app/core would serve any app: it may use app/platform alone.' },
  { folders: ['platform'], reason: 'app/platform is the lowest layer: it uses nothing of the app.' },
];
const FOR_ALL = ['assets'];

export const isStateOrEffects = (path) => /\/(\w*[rR]educers?|\w*[eE]pics|\w+Epic)(\/|$)/.test(path);

/** A feature, or another folder of `app`. */
const partOf = (path) => path.split('/', path.startsWith('app/feature/') ? 3 : 2).join('/');

/** Why the file may not import the module, or undefined. Paths begin at the top folder. */
function refuse(file, module) {
  const [top, folder] = file.split('/');
  const [otherTop, other] = module.split('/');
  if (top === 'service')
    return otherTop === 'service' ? undefined : 'The service is another program: it shares only types with the app.';
  const level = LAYERS.findIndex(({ folders }) => folders.includes(folder));
  if (top !== 'app' || level < 0) return undefined;
  const layer = LAYERS[level];
  const allowed = [...LAYERS.slice(level).flatMap(({ folders }) => folders), ...(layer.also ?? []), ...FOR_ALL];
  if (otherTop !== 'app' || !allowed.includes(other)) return layer.reason;
  if (FEATURES.includes(folder) && isStateOrEffects(module) && partOf(file) !== partOf(module))
    return "Only app/root knows a feature's reducer and epics: use its actions, selectors, model or components.";
  return undefined;
}

export const layers = {
  create: (context) =>
    forImports((node, name) => {
      const file = fileOf(context);
      const report = (message) => message && context.report({ node, message });
      if (name.startsWith('../../../'))
        report('Imports that climb so far, or into another feature, start with "@/", the folder app.');
      if (name.startsWith('@/')) report(refuse(file, name.replace('@', 'app')));
      else if (name.startsWith('.')) report(refuse(file, join(dirname(file), name)));
    }),
};
