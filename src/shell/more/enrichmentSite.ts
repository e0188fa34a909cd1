import { Config } from '../../core/config';
import { checkIfJson } from '../../core/text';

/** The site's own id of the child that it shows; 0 until it has told. */
export const enrichmentAddress = (path: string, childID: number): string =>
  `${Config.ENRICHMENT_WEBVIEW_URL}/${path}?isFromParentApp=true${childID > 0 ? `&childID=${childID}` : ''}`;

interface SiteMessage {
  isFinishedExchangeToken: boolean;
  epChildID: number;
  files: string[];
}

/** What the site tells the app. What isn't there, or makes no sense, changes nothing. */
export function readSiteMessage(text: string): SiteMessage {
  const message = checkIfJson(text) || {};
  const files = checkIfJson(message.listfilesUrl);
  return {
    isFinishedExchangeToken: !!message.isFinishedExchangeToken,
    epChildID: Number(message.epChildID) || 0,
    files: Array.isArray(files) ? files.filter(file => /^https?:/i.test(file)) : [],
  };
}
