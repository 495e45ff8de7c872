/** What a link into the app asks for: a notification's action and the ids that it needs, all as texts. */
export type DeepLinkAction = Record<string, string | undefined>;

const SCHEME = /quellorand:\/{2,}\??/;

interface LinkType {
  /** None where the link only says whose item is meant. */
  action?: string;
  idField: string;
}
const LINK_TYPES = new Map<string, LinkType>([
  ['workout', { action: 'dailyWorkout.open', idField: 'dailyWorkoutID' }],
  ['message', { action: 'msg.open', idField: 'threadID' }],
  ['group', { action: 'msg.open', idField: 'userGroupID' }],
  ['login', { action: 'login', idField: 'loginToken' }],
  ['user', { idField: 'userID' }],
]);

/** "action=msg.open&threadID=7". Values are taken as they stand. */
const parseQuery = (body: string): DeepLinkAction =>
  Object.fromEntries(body.split('&').map((pair) => pair.split('=', 2) as [string, string?]));

/** "message/7". Later types override the action of earlier ones. */
function parsePath(body: string): DeepLinkAction {
  const result: DeepLinkAction = {};
  const segments = body.split('/');
  segments.forEach((segment, i) => {
    const type = LINK_TYPES.get(segment.toLowerCase());
    const id = segments[i + 1];
    if (type?.action) result.action = type.action;
    if (type && id) result[type.idField] = id;
  });
  return result;
}

export const UriParser = {
  parse(url: string): DeepLinkAction {
    const match = SCHEME.exec(url);
    const body = match ? url.slice(match.index + match[0].length) : '';
    if (body.includes('=')) return parseQuery(body);
    return body.includes('/') ? parsePath(body) : {};
  },
};
