import { create } from 'zustand';

export type AppDialogButton = {
  text?: string;
  style?: 'cancel' | 'destructive' | 'default';
  /** Runs after the dialog has closed. */
  onPress?: () => void;
};

export type AppDialog = {
  title: string;
  message?: string;
  /** An empty list means one default button. */
  buttons: AppDialogButton[];
};

type AppDialogState = {
  current: AppDialog | null;
  /** The dialogs that wait their turn, oldest first. */
  queue: AppDialog[];
  /** How many hosts are mounted. */
  hosts: number;
  show: (dialog: AppDialog) => void;
  close: () => void;
  _register: (delta: 1 | -1) => void;
};

export const useAppDialogStore = create<AppDialogState>((set) => ({
  current: null,
  queue: [],
  hosts: 0,
  show: (dialog) =>
    set(({ current, queue }) => (current ? { queue: [...queue, dialog] } : { current: dialog })),
  close: () => set(({ queue }) => ({ current: queue[0] ?? null, queue: queue.slice(1) })),
  _register: (delta) => set(({ hosts }) => ({ hosts: hosts + delta })),
}));

function isAppDialogHostMounted(): boolean {
  return useAppDialogStore.getState().hosts > 0;
}

export function isAppDialogShowing(title: string, message: string | undefined): boolean {
  const { current } = useAppDialogStore.getState();
  return current?.title === title && current.message === message;
}

/** Drops the dialog on screen and those that wait, without answering them. */
export function dismissAppDialogs(): void {
  useAppDialogStore.setState({ current: null, queue: [] });
}

/** Queues a dialog. False, with nothing queued, when there is no host to draw it. */
export function showAppDialog(dialog: AppDialog): boolean {
  if (!isAppDialogHostMounted()) return false;
  useAppDialogStore.getState().show(dialog);
  return true;
}
