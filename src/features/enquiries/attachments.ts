import type { EnquiryFile } from './types';

const ALLOWED_FILE_TYPES = ['jpg', 'jpeg', 'png', 'doc', 'docx', 'xls', 'xlsx', 'pdf', 'heif', 'heic'];

export const MOST_FILES = 5;
const MOST_BYTES = 10 * 1024 * 1024;

const extensionOf = ({ name }: EnquiryFile) => name.split('.').pop()!.toLowerCase();

/** What stands in the way of sending these files; nothing when they can go. */
export function problemOfFiles(files: EnquiryFile[]): string | undefined {
  if (files.some(file => !ALLOWED_FILE_TYPES.includes(extensionOf(file)))) return 'Invalid File Format';
  if (files.length > MOST_FILES) return 'Maximum Document Limit Reached';
  const total = files.reduce((sum, { size = 0 }) => sum + size, 0);
  return total > MOST_BYTES ? 'Total Upload Size cannot exceed 10MB in size' : undefined;
}

/** The storage refuses some names that phones give to files. */
export const hasSpecialCharacters = (name: string) => /[^A-Za-z0-9_.]/.test(name);

export const sizeText = ({ size = 0 }: EnquiryFile) => `${(size / 1024).toFixed(1)} Kb`;

/** Nobody chose a picture's name: the storage gets one that it takes. */
export function pictureName(filename: string | undefined, mime: string): string {
  const made = () => (Math.random().toString(36).slice(2) + Date.now().toString(36)).toUpperCase();
  return `${filename?.replace(/\.[^.]*$/, '').replace(/[^A-Za-z0-9_.]/g, '_') || made()}.${mime.split('/').pop()}`;
}
