// Lint rules of our own, which `.oxlintrc.json` turns on.
import { clock } from './clock.mjs';
import { epics } from './epics.mjs';
import { layers } from './layers.mjs';
import { names } from './names.mjs';
import { requests } from './requests.mjs';
import { steering } from './steering.mjs';

export default { meta: { name: 'app' }, rules: { clock, epics, layers, names, requests, steering } };
