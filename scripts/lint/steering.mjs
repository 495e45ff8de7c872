// A late answer must not open or close what the person is looking at by then.

const STEPS = /^(navigate(To|Back)|replace(To|With)|resetTo|popToTop|backTo\w*|returnHome)$/;
const REQUEST = /\w(?<!Request)Service\.\w+\$?\(/;
/** What stands in these side by side does not wait for each other. */
const BESIDE = /^(merge|combineEpics)$/;

const nameOf = ({ name, property }) => property?.name ?? name ?? '';
const isFunction = ({ type }) => /^(Arrow)?Function/.test(type);

export const steering = {
  create: (context) => {
    const { text } = context.sourceCode;
    const watching = [...text.matchAll(/(\w+) = .*\b(?:watchTop|useIsOnTop)\(/g)].map(([, name]) => name);
    const watches = new RegExp(`\\b(${['watchTop', ...watching].join('|')})\\b`);
    const leaves = new RegExp(`if \\(.*${watches.source}.*\\) return`);
    const closing = new Set(
      [...text.matchAll(/(\w+) = \(\) => (?:void )?dispatch\(navigateBack\(/g)].map(([, name]) => name),
    );
    const steered = new Set([...text.matchAll(/\bsteer\(store, (\w+\$)/g)].map(([, name]) => name));
    const before = (node, end) => text.slice(node.range[0], end.range[0]);

    const isSafe = (node, from, step) => {
      if (node.type === 'CallExpression') return nameOf(node.callee) === 'steer';
      if (node.type === 'VariableDeclarator') return steered.has(nameOf(node.id));
      if (isFunction(node)) return leaves.test(before(node, step));
      const condition = node.test ?? (node.type === 'LogicalExpression' ? node.left : undefined);
      return condition !== undefined && condition !== from && watches.test(text.slice(...condition.range));
    };
    const isLate = (node, from, step) =>
      node.type === 'CallExpression'
        ? from !== node.callee &&
          !BESIDE.test(nameOf(node.callee)) &&
          (REQUEST.test(before(node, from)) || nameOf(node.callee) === 'then')
        : isFunction(node) && node.async && /\bawait /.test(before(node, step));

    return {
      CallExpression(step) {
        let comesLate = nameOf(step.callee) === 'then' && step.arguments.some(({ name }) => closing.has(name));
        if (!comesLate && !STEPS.test(nameOf(step.callee)) && !closing.has(step.callee.name)) return;
        for (let from = step, node = step.parent; node; from = node, node = node.parent) {
          if (isSafe(node, from, step)) return;
          comesLate ||= isLate(node, from, step);
        }
        if (comesLate)
          context.report({
            node: step,
            message:
              'The person may be elsewhere once the answer is there: give the request to steer of app/navigation; in a screen close with useLeave.',
          });
      },
    };
  },
};
