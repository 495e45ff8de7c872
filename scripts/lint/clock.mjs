// What is drawn stands still if it reads the clock itself.

const FUNCTIONS = ['ArrowFunctionExpression', 'FunctionDeclaration', 'FunctionExpression'];
/** What they are given runs at once, or whenever the component is drawn. */
const AT_ONCE = /^(every|filter|find|flatMap|map|reduce|some|useMemo|useAppSelector)$/;

const isClock = ({ arguments: given, callee }) =>
  given.length === 0 &&
  (['Date', 'dayjs', 'getCurrentDate', 'getTimeStamp'].includes(callee.name) ||
    ['Date.now', 'dayjs.utc'].includes(`${callee.object?.name}.${callee.property?.name}`));

/**
 * Whether the node runs while a component or hook is drawn, there or in a function that is called there. One that waits
 * for an event may read the clock.
 */
function isDrawn(node, variablesOf, seen = new Set()) {
  let at = node.parent;
  while (at && !FUNCTIONS.includes(at.type)) at = at.parent;
  if (!at || seen.has(at)) return false;
  seen.add(at);
  const { callee } = at.parent;
  if (AT_ONCE.test(callee?.property?.name ?? callee?.name)) return isDrawn(at, variablesOf, seen);
  // Around it may stand `memo`.
  const around = at.parent.type === 'CallExpression' ? at.parent.parent : at.parent;
  const owner = at.id ? at : around;
  const name = owner.id?.name ?? '';
  if (/^(use)?[A-Z]/.test(name)) return true;
  const uses = variablesOf(owner).flatMap((variable) => (variable.name === name ? variable.references : []));
  return uses.some(
    ({ identifier }) => identifier.parent.callee === identifier && isDrawn(identifier, variablesOf, seen),
  );
}

export const clock = {
  create(context) {
    const variablesOf = (node) => context.sourceCode.getDeclaredVariables(node);
    const check = (node) => {
      if (isClock(node) && isDrawn(node, variablesOf))
        context.report({ node, message: 'It would stand still: useToday and useNow (app/ui/components) go on.' });
    };
    return { CallExpression: check, NewExpression: check };
  },
};
