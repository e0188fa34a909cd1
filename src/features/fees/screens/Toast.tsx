import { ToastMessage } from '../../../kit/notices/ToastMessage';

export interface ToastContent {
  desc: string;
  toastMode: string;
}

/** Drawn on the page and in each window above it, so that the parent sees it wherever they are. */
export const Toast = ({ toast }: { toast?: ToastContent }) => (toast ? <ToastMessage {...toast} /> : null);
