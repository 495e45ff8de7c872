// What is drawn stands still if it reads the clock itself.

const FUNCTIONS = ['ArrowFunctionExpression', 'FunctionDeclaration', 'FunctionExpression'];
/** What they are given runs at once. */
const LOOPS = ['every', 'filter', 'find', 'flatMap', 'map', 'reduce', 'some'];

const isClock = ({ arguments: given, callee }) =>
  given.length === 0 &&
  (['Date', 'dayjs', 'getCurrentDate', 'getTimeStamp'].includes(callee.name) ||
    (callee.object?.name === 'Date' && callee.property.name === 'now'));

/** The component or hook whose drawing runs the node. One that waits for an event may read the clock. */
function isDrawn(node) {
  let at = node.parent;
  while (at && !FUNCTIONS.includes(at.type)) at = at.parent;
  if (!at) return false;
  if (LOOPS.includes(at.parent.callee?.property?.name)) return isDrawn(at);
  // Around it may stand `memo`.
  const owner = at.parent.type === 'CallExpression' ? at.parent.parent : at.parent;
  return /^(use)?[A-Z]/.test(at.id?.name ?? owner.id?.name ?? '');
}

export const clock = {
  create(context) {
    const check = (node) => {
      if (isClock(node) && isDrawn(node))
        context.report({ node, message: 'It would stand still: useToday and useNow (app/ui/components) go on.' });
    };
    return { CallExpression: check, NewExpression: check };
  },
};
