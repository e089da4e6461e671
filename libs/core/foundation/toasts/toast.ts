export enum ToastType {
  ALERT = 'alert',
  CONFIRM = 'confirm',
  WARN = 'warn',
}

export enum ToastImage {
  ZIBO = 'assets/images/toaster/toaster-zibo.svg',
  ZIBO_ASK = 'assets/images/toaster/toaster-zibo-ask.svg',
  ZIBO_NOT_OK = 'assets/images/toaster/toaster-zibo-not-ok.svg',
  ZIBO_OK = 'assets/images/toaster/toaster-zibo-ok.svg',
}

export interface ToastAction {
  /** A translation key. */
  text: string;
  callback?: () => void;
}

export interface Toast {
  /** Replaces an earlier toast with the same id, even a question. */
  id?: string;
  /** A translation key or a finished text. It may contain simple markup: names from the backend go through `escapeHtml`. */
  content: string;
  type?: ToastType;
  image?: string;
  /** In milliseconds. */
  time?: number | null;
  /** Replaces the toast on the screen if this number is higher, or the same and that toast asks no question. The default is 1. */
  priority?: number;
  /** For an unimportant toast: it is dropped if another one is on the screen, and any later one replaces it. */
  onlyAlone?: boolean;
  actions?: ToastAction[];
}
