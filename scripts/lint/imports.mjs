import { relative } from 'node:path';

/** The checked file, seen from the top folder. */
export const fileOf = ({ cwd, filename }) => relative(cwd, filename);

const isOfTypes = ({ importKind, exportKind }) => importKind === 'type' || exportKind === 'type';

/** Calls `check(node, module, names)` for whatever is imported at run time, or handed on. */
export function forImports(check) {
  const visit = (node) => {
    const { source, specifiers = [] } = node;
    if (typeof source?.value !== 'string' || isOfTypes(node)) return;
    if (specifiers.length > 0 && specifiers.every(isOfTypes)) return;
    check(
      node,
      source.value,
      specifiers.flatMap(({ imported }) => imported?.name ?? []),
    );
  };
  return {
    ImportDeclaration: visit,
    ImportExpression: visit,
    ExportNamedDeclaration: visit,
    ExportAllDeclaration: visit,
  };
}
