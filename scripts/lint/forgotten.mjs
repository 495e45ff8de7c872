// What was brought to a table that puts the parts together, and then forgotten there.
import { fileOf } from './imports.mjs';

const TABLES = {
  'app/root/epics.ts': 'rootEpics: the order counts',
  'app/root/serviceRegistry.ts': 'the registry',
  'app/root/slices.ts': 'the table of slices',
  'service/operations/index.ts': 'operations',
};

export const forgotten = {
  create: (context) => ({
    ImportSpecifier(node) {
      const table = TABLES[fileOf(context)];
      const isUnused = context.sourceCode.getDeclaredVariables(node)[0]?.references.length === 0;
      if (table && isUnused) context.report({ node, message: `Give ${node.local.name} its place below, in ${table}.` });
    },
  }),
};
