/** iOS drops a window that is to open while another one fades away: it never shows, and the app seems dead. */
export const windowPause = 500;
