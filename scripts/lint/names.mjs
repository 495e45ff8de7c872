// What has a better way of our own.
import { fileOf, forImports } from './imports.mjs';
import { FEATURES, isStateOrEffects } from './layers.mjs';

const NAMES = [
  {
    from: /^react-native$/,
    names: /^(Alert|FlatList|Modal|Platform|Pressable|RefreshControl|ScrollView|SectionList|Switch|Text)$/,
    folders: [...FEATURES, 'base', 'ui', 'api', 'core'],
    instead:
      "Alerts: app/platform/alert. What is pressed: Touchable of app/ui/components, or Pressable of app/platform. The phone's system: os of app/platform/os. In app/ui/components: texts are a Label, lists and pages that scroll stand in scrolling.tsx, ThemedRefreshControl in motion, ThemedSwitch. What covers a screen: PageModal, BottomModal, or Layer in a Portal.",
  },
  {
    from: /^rxjs$/,
    names: /^catchError$/,
    folders: FEATURES,
    instead: 'A failure ends in orFail of app/base/effects: it also records our own mistakes.',
  },
  {
    from: /^@\/api\//,
    names: /^(create\w*Service|answersOf)$/,
    folders: [...FEATURES, 'base', 'ui'],
    instead:
      'Only effects ask the service. A screen dispatches an action; the epic that waits for it finds the API services in its third argument.',
  },
  {
    from: /^@\/navigation\/selectors$/,
    names: /^topRoute$/,
    folders: FEATURES,
    isForEffects: true,
    instead: 'What closes or changes a screen asks watchTop of app/navigation: another one may be open by then.',
  },
];

export const names = {
  create: (context) =>
    forImports((node, module, imported) => {
      const file = fileOf(context);
      for (const { from, names: refused, folders, isForEffects, instead } of NAMES)
        if (from.test(module) && folders.includes(file.split('/')[1]) && (!isForEffects || isStateOrEffects(file)))
          for (const name of imported) if (refused.test(name)) context.report({ node, message: instead });
    }),
};
