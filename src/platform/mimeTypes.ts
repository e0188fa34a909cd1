const OFFICE = 'application/vnd.openxmlformats-officedocument';

const TYPES: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  heic: 'image/heic',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  avi: 'video/x-msvideo',
  pdf: 'application/pdf',
  txt: 'text/plain',
  csv: 'text/csv',
  zip: 'application/zip',
  doc: 'application/msword',
  docx: `${OFFICE}.wordprocessingml.document`,
  xls: 'application/vnd.ms-excel',
  xlsx: `${OFFICE}.spreadsheetml.sheet`,
  ppt: 'application/vnd.ms-powerpoint',
  pptx: `${OFFICE}.presentationml.presentation`,
};

/** Android opens a saved file with the app for its type, and numbers a second one before its ending only when they agree. */
export const mimeTypeOf = (fileName: string): string =>
  TYPES[fileName.split('.').pop()!.toLowerCase()] ?? 'application/octet-stream';
