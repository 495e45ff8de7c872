// A lint rule: which folder may import what at run time. Types may be imported from anywhere.
import { dirname, join, relative } from 'node:path';

/**
 * Paths are taken relative to this folder, so the result doesn't depend on where the linter is
 * started.
 */
const TOP = join(import.meta.dirname, '..');
const FEATURES = ['feature', 'lifecycle', 'live', 'navigation', 'notifications'];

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

/**
 * Single names that are refused although their module may be imported. Each entry applies to files
 * in its folders, and isForEffects narrows it to reducers and epics.
 */
const NAMES = [
  {
    from: 'react-native',
    names: ['Alert', 'FlatList', 'Platform', 'RefreshControl', 'ScrollView', 'SectionList', 'Switch', 'Text'],
    folders: [...FEATURES, 'base', 'ui', 'api', 'core'],
    instead:
      "Alerts: app/platform/alert. The phone's system: os of app/platform/os. In app/ui/components: texts are a Label, lists and pages that scroll stand in scrolling.tsx, ThemedRefreshControl in motion, ThemedSwitch.",
  },
  {
    from: 'rxjs',
    names: ['catchError'],
    folders: FEATURES,
    instead: 'A failure ends in orFail of app/base/effects: it also records our own mistakes.',
  },
  {
    from: '@/navigation/selectors',
    names: ['topRoute'],
    folders: FEATURES,
    isForEffects: true,
    instead: 'What closes or changes a screen asks watchTop of app/navigation: another one may be open by then.',
  },
];

/**
 * The name must fill the path part to its end: loginEpic and userReducer match, epicsHelper
 * doesn't.
 */
const isStateOrEffects = (path) => /\/(\w*[rR]educers?|\w*[eE]pics|\w+Epic)(\/|$)/.test(path);

/** A feature, or another folder of `app`. */
const partOf = (path) => path.split('/', path.startsWith('app/feature/') ? 3 : 2).join('/');

/** Why the file may not import the module, or undefined. Paths begin at the top folder. */
function refuse(file, module) {
  const [top, folder] = file.split('/');
  const [otherTop, other] = module.split('/');
  // Only imports by path come here, so the service may still use packages.
  if (top === 'service')
    return otherTop === 'service' ? undefined : 'The service is another program: it shares only types with the app.';
  // A folder that no layer lists, such as app/root, gives -1 and may import anything.
  const level = LAYERS.findIndex(({ folders }) => folders.includes(folder));
  if (top !== 'app' || level < 0) return undefined;
  const layer = LAYERS[level];
  // A layer may use itself and those after it in the list: for ui these are ui, api, core and
  // platform, and then assets. An entry in "also" opens a folder from higher up.
  const allowed = [...LAYERS.slice(level).flatMap(({ folders }) => folders), ...(layer.also ?? []), ...FOR_ALL];
  if (otherTop !== 'app' || !allowed.includes(other)) return layer.reason;
  // Features may use one another, but not these files. Parts are compared, so app/feature/a may
  // import its own epics and not those of app/feature/b.
  if (FEATURES.includes(folder) && isStateOrEffects(module) && partOf(file) !== partOf(module))
    return "Only app/root knows a feature's reducer and epics: use its actions, selectors, model or components.";
  return undefined;
}

const imports = {
  create(context) {
    const file = relative(TOP, context.filename);
    const check = (node, names = []) => {
      const name = node.source?.value;
      // An export of local names has no source, and a computed import() has no fixed text; neither
      // can be checked. Types are gone at run time.
      if (typeof name !== 'string' || node.importKind === 'type' || node.exportKind === 'type') return;
      // Covers statements in which each name is marked as a type; a single value among them brings
      // the check back. The length matters because "every" is true for an empty list, which would
      // let a bare import through.
      if (names.length > 0 && names.every(({ importKind }) => importKind === 'type')) return;
      // Silent without a message, so the undefined of an allowed import can be passed straight in.
      const report = (message) => message && context.report({ node, message });
      if (name.startsWith('../../../'))
        report('Imports that climb so far, or into another feature, start with "@/", the folder app.');
      // "@/ui/label" becomes app/ui/label, and a relative path is joined to the file's folder, so
      // both reach refuse in the same form. Other names are packages.
      if (name.startsWith('@/')) report(refuse(file, name.replace('@', 'app')));
      else if (name.startsWith('.')) report(refuse(file, join(dirname(file), name)));
      // Compares the module as it is written. Default and namespace imports carry no imported
      // name, hence the optional access.
      for (const rule of NAMES)
        if (
          rule.from === name &&
          rule.folders.includes(file.split('/')[1]) &&
          (!rule.isForEffects || isStateOrEffects(file))
        )
          for (const { imported } of names) if (rule.names.includes(imported?.name)) report(rule.instead);
    };
    // Only import declarations pass their names; for import() and re-exports the path alone is
    // judged.
    return {
      ImportDeclaration: (node) => check(node, node.specifiers),
      ImportExpression: (node) => check(node),
      ExportNamedDeclaration: (node) => check(node),
      ExportAllDeclaration: (node) => check(node),
    };
  },
};

export default { meta: { name: 'layers' }, rules: { imports } };
