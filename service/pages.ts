import { text as readText } from 'node:stream/consumers';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Data } from './data';
import type { Account, Connection } from './data/accounts';
import type { Steering } from './steering';

const page = (title: string, content: string) => `<!doctype html>
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<body style="font: 17px/1.5 system-ui; max-width: 24em; margin: 3em auto; padding: 0 1em">
<h1 style="font-size: 1.4em">${title}</h1>${content}`;

/** The pages on which a user links an outside service: they ask, then lead to the page that ends the flow. */
function linkPage(data: Data, name: string, query: URLSearchParams) {
  const isWithings = name === 'withingsLink.ashx';
  const connection: Connection = isWithings
    ? 'withingsConnected'
    : query.get('appID') === '1'
      ? 'fitbitConnected'
      : 'mfpConnected';
  const user: Account | undefined = data.account(Number(query.get(isWithings ? 'user' : 'userID')));
  const token = query.get(isWithings ? 'loginToken' : 'token') ?? '';
  if (!user || data.sessions.userOfConnection(token) !== user.id) return page('This link has expired', '');

  const links = query.get('mode') !== 'unlink';
  const end = isWithings ? 'QDZTi_Withings' : 'QDZTI_MFP';
  const answer = query.get('answer');
  if (answer === 'yes') {
    user.settings[connection] = links;
    user.synced[connection] = data.clock.stamp();
    if (connection === 'fitbitConnected') user.fitbitExpired = false;
  }
  if (answer !== null) return { location: `${end}${answer === 'yes' ? 'Success' : 'Fail'}` };
  const link = (value: string, label: string) => `<p><a href="?${query}&answer=${value}">${label}</a>`;
  return page(
    links ? 'Share your data with Quellorand?' : 'Stop sharing your data?',
    link('yes', links ? 'Allow' : 'Disconnect') + link('no', 'Cancel'),
  );
}

/** The pages of version 1: usage events, and those that the app opens in a web view or browser. */
export async function answerPage(
  data: Data,
  steering: Steering,
  name: string,
  query: URLSearchParams,
  request: IncomingMessage,
  response: ServerResponse,
) {
  if (name === 'usage.ashx') {
    const extraParams = await readText(request);
    const headers = request.headers as Record<string, string>;
    const userID = Number(query.get('userID')) || null;
    const body = { ...Object.fromEntries(query), extraParams };
    const time = data.clock.now().format('HH:mm:ss.SSS');
    steering.record({ time, operation: name, method: request.method ?? '', userID, headers, body, status: 200 });
    response.writeHead(200, { 'content-type': 'application/json' }).end('{}');
    return;
  }
  const isLink = ['oAuthConnect.ashx', 'withingsLink.ashx'].includes(name);
  const isEnd = /^QDZTI_(MFP|Withings)(Success|Fail)$/i.test(name);
  const answer = isLink
    ? linkPage(data, name, query)
    : page(isEnd ? (name.endsWith('Success') ? 'Done' : 'Nothing was changed') : `There is no page ${name}`, '');
  if (typeof answer === 'string')
    response.writeHead(isLink || isEnd ? 200 : 404, { 'content-type': 'text/html; charset=utf-8' }).end(answer);
  else response.writeHead(302, answer).end();
}
