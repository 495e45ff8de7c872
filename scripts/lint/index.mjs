// Lint rules of our own, which `.oxlintrc.json` turns on.
import { clock } from './clock.mjs';
import { forgotten } from './forgotten.mjs';
import { layers } from './layers.mjs';
import { names } from './names.mjs';
import { requests } from './requests.mjs';
import { steering } from './steering.mjs';
import { waiting } from './waiting.mjs';

export default { meta: { name: 'app' }, rules: { clock, forgotten, layers, names, requests, steering, waiting } };
