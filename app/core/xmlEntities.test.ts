import { decode } from './xmlEntities';

test.each([
  ['Tom &amp; Ann&apos;s &lt;b&gt; &quot;day&quot;', 'Tom & Ann\'s <b> "day"'],
  ['5 &#8364; or &#x20AC; &#x1F600;', '5 € or € 😀'],
  ['&amp;lt; once only', '&lt; once only'],
  ['&nbsp; &#x110000; & &;', '&nbsp; &#x110000; & &;'],
])('%s', (text, decoded) => expect(decode(text)).toBe(decoded));
