import { within } from '../async';
import { NO_ANSWER } from '../http';
import { log } from '../log';
import { putFile, type PickedContent } from '../../platform/upload';

/** The storage's answer, whatever its status, or the failure of the transfer. */
export type UploadReply = { respInfo: { status: number } } | Error;

/** Long enough for a large file on a slow line; the parent waits for it. */
const PATIENCE = 90_000;

/** Sends a local file to a presigned address, which carries its own signature. Never raises. */
export async function s3FileUploadBlob(
  url: string,
  file: PickedContent,
  contentType: string,
): Promise<UploadReply> {
  const sent = putFile(url, file, contentType).catch(e => void log(`Upload: ${e.message}`, {}, 'error'));
  const status = await within(PATIENCE, sent);
  return status ? { respInfo: { status } } : new Error(NO_ANSWER);
}

export const isUploaded = (reply: UploadReply | undefined): boolean =>
  !!reply && 'respInfo' in reply && reply.respInfo.status >= 200 && reply.respInfo.status < 300;
