// What is waited for is known by its name, not by a flag that the feature turns on and off.
import { fileOf } from './imports.mjs';
import { isStateOrEffects } from './layers.mjs';

const FLAG = /(busy|fetching|loading|pending|progress|refreshing|saving|sending|waiting)$/i;
/** The queue of requests has only one at work. */
const QUEUE = /^app\/live\//;

export const waiting = {
  create: (context) => ({
    TSPropertySignature({ key, typeAnnotation, parent }) {
      const file = fileOf(context);
      const isFlag = typeAnnotation?.typeAnnotation.type === 'TSBooleanKeyword' && FLAG.test(key.name);
      const isOfState = isStateOrEffects(file) || parent.parent.id?.name.endsWith('State');
      if (isFlag && isOfState && !QUEUE.test(file))
        context.report({
          node: key,
          message:
            'The end of one would put out the indicator of another: put whileBusy of app/base/busy around the work, or let loadPages load the list.',
        });
    },
  }),
};
