// The phone's own toast, drawn by the system above every app.
let shown: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

export const ToastAndroid = {
  SHORT: 2000,
  LONG: 3500,
  show(message: string, duration: number) {
    shown?.remove();
    clearTimeout(timer);
    const toast = document.createElement('div');
    toast.className = 'system-toast';
    toast.setAttribute('role', 'status');
    toast.textContent = message;
    document.body.append(toast);
    shown = toast;
    timer = setTimeout(() => toast.remove(), duration);
  },
};
