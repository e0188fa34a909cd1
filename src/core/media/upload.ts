import { NO_ANSWER } from '../http';
import { log } from '../log';
import { putFile, type PickedContent } from '../../platform/upload';

/** The storage's answer, whatever its status, or the failure of the transfer. */
export type UploadReply = { respInfo: { status: number } } | Error;

/** Sends a local file to a presigned address, which carries its own signature. Never raises. */
export async function s3FileUploadBlob(
  url: string,
  file: PickedContent,
  contentType: string,
): Promise<UploadReply> {
  try {
    return { respInfo: { status: await putFile(url, file, contentType) } };
  } catch (failure) {
    log(`Upload: ${(failure as Error).message}`, {}, 'error');
    return new Error(NO_ANSWER);
  }
}

export const isUploaded = (reply: UploadReply | undefined): boolean =>
  !!reply && 'respInfo' in reply && reply.respInfo.status >= 200 && reply.respInfo.status < 300;
