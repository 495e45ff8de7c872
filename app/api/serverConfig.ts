const apiVersion = 'v03';
const httpScheme = 'https';
const domain = process.env.EXPO_PUBLIC_API_ENDPOINT ?? 'quellorand';
const domainUrl = `${domain}.com`;

export const serverConfig = {
  apiVersion,
  httpScheme,
  domain,
  domainUrl,
  /** Base of every operation's address. */
  host: `${httpScheme}://api.${domainUrl}/${apiVersion}`,
};
