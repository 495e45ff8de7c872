// A request that fails ends its effect for good, unless the failure ends inside the request's own stream.

/** These hand a failure on. Whatever else of ours a request is given to ends it. */
const PASSING =
  /^(from|defer|of|concat|merge|forkJoin|combineLatest|zip|race|iif|\w+Map(By)?|paced(By)?|expand|checkConnectionBefore|forShownUser|inTurn|steer|while\w+)$/;

const nameOf = ({ name, property }) => property?.name ?? name ?? '';
const isPipe = ({ type, callee }) => type === 'CallExpression' && nameOf(callee) === 'pipe';
const isOfActions = (node) => isPipe(node) && nameOf(node.callee.object) === 'action$';

/** With "orFail" and the like, or by trying again. */
const endsFailure = ({ arguments: operators }) =>
  operators.some((operator) => /^(or[A-Z]|retry$)/.test(nameOf(operator.callee ?? operator)));

/** Whether a failure of what stands here would reach the effect itself: up the code, and on from each use of a name. */
function endsEffect(start, variablesOf, seen = new Set()) {
  if (seen.has(start)) return false;
  seen.add(start);
  let isAwaited = false;
  for (let from = start, node = from.parent; node; from = node, node = from.parent) {
    if (isOfActions(node)) return true;
    // It fails the whole function that waits for it.
    if (node.type === 'AwaitExpression') isAwaited = true;
    if (/Function/.test(node.type)) isAwaited = false;
    if (isAwaited && node.type === 'TryStatement') return false;
    if (isAwaited) continue;
    const isGivenAway = node.type === 'CallExpression' && node.callee !== from && !PASSING.test(nameOf(node.callee));
    if (isPipe(node) ? endsFailure(node) : isGivenAway) return false;
    if (node.type === 'VariableDeclarator')
      return variablesOf(node).some(({ references }) =>
        references.some(({ identifier, init }) => !init && endsEffect(identifier, variablesOf, seen)),
      );
  }
  return false;
}

export const requests = {
  create: (context) => ({
    CallExpression(request) {
      const { callee } = request;
      const isOfService = callee.type === 'MemberExpression' && /^(?!Request)\w*Service$/.test(nameOf(callee.object));
      if (isOfService && endsEffect(request, (node) => context.sourceCode.getDeclaredVariables(node)))
        context.report({
          node: request,
          message:
            'If this request fails, its effect ends for good: pipe it through orFail of app/base/effects, or send a change with changeAtService.',
        });
    },
  }),
};
