// Epics that were brought to the list of all, and then forgotten.
import { fileOf } from './imports.mjs';

export const epics = {
  create: (context) => ({
    ImportSpecifier(node) {
      const isForgotten = context.sourceCode.getDeclaredVariables(node)[0]?.references.length === 0;
      if (isForgotten && fileOf(context) === 'app/root/epics.ts')
        context.report({ node, message: `Give ${node.local.name} its place in rootEpics below: the order counts.` });
    },
  }),
};
