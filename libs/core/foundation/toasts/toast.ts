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
  /** Translation key. */
  text: string;
  callback?: () => void;
}

export interface Toast {
  /** Takes the place of the former one with the same id, which is out of date. */
  id?: string;
  /** A translation key or a finished text; may carry simple markup. */
  content: string;
  type?: ToastType;
  image?: string;
  /** Milliseconds. */
  time?: number | null;
  /** A toast gives way to a higher one, and to a newer equal unless it asks something. */
  priority?: number;
  /** A nicety: dropped where another toast shows, and never in the way of one. */
  onlyAlone?: boolean;
  actions?: ToastAction[];
}
