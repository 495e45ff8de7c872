import type { ServerResponse } from 'node:http';

/** "/NAME.com/PAGE": the business's website, apart from its API. */
export const SITE_PATH = /^\/[\w-]+(?:\.[\w-]+)+\/(.*)$/;

const TERMS = `<p>These terms are a sample. They say what a real business would ask you to agree to.
<ol><li>Your trainer sees the workouts, meals and measures that you enter.
<li>You can have your data deleted at any time.
<li>Ask a doctor before you start to train hard.</ol>`;

/** A page without a text still tells which one was asked for. */
export function answerSite(name: string, response: ServerResponse): void {
  const asked = decodeURIComponent(name).replace(/[^\w /-]/g, '');
  const [title, content] = name === 'terms' ? ['Terms of service', TERMS] : [`Page "${asked}"`, ''];
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(`<!doctype html>
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<body style="font: 17px/1.5 system-ui; max-width: 32em; margin: 2em auto; padding: 0 1em">
<h1 style="font-size: 1.4em">${title}</h1>${content}`);
}
