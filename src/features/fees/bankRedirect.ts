import { AppConstants } from '../../core/constants/app';

/** Where the parent lets the school see the accounts. */
export const bankAddress = (template: string, client: { clientID: string; redirectURI: string }): string =>
  template
    .replace(AppConstants.OCBC_CLIENT_ID_KEY, () => client.clientID)
    .replace(AppConstants.OCBC_REDIRECT_URL_KEY, () => client.redirectURI);

function decoded(text = ''): string {
  const plain = text.replace(/\+/g, ' ');
  try {
    return decodeURIComponent(plain);
  } catch {
    return plain;
  }
}

/** What the bank gives the parent to take back to the school; nothing at any other address. */
export function readRedirect(address: string, redirectURI: string) {
  const start = address.indexOf('?');
  if (!redirectURI || !address.startsWith(redirectURI) || start < 0) return undefined;
  const fields = new Map(
    address
      .slice(start + 1)
      .split('#')[0]
      .split('&')
      .map(pair => {
        const [name, ...value] = pair.split('=');
        return [decoded(name), decoded(value.join('='))];
      }),
  );
  const code = fields.get('code');
  return code ? { code, sessionToken: fields.get('sessionToken') ?? '' } : undefined;
}
