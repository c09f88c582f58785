import type {ReactNode} from 'react';
import {Portal} from '../Portal/Portal';
import type {PortalHandle} from '../Portal/channel';
import type {ToastType, ToastViewProps} from './ToastView';

export type ToastOptions = {
  content?: string;
  /** Milliseconds after which the toast disappears; with 0 it stays until `Toast.remove()`. */
  duration?: number | null;
  /** The page below can't be used while the toast shows. */
  mask?: boolean;
  zIndex?: number;
  afterClose?: () => void;
  /** Called right after `afterClose`. */
  onClose?: () => void;
  useIcon?: boolean;
  className?: string;
};

/** Above all drawers, so that a notice about the form in one can be read. */
const ABOVE_ALL = 2 ** 31 - 1;

/** The toast on the screen, which both versions of the kit share. */
let current: (PortalHandle & {end?: () => void}) | undefined;

/** The short notice in the middle of the screen. One shows at a time: a new one takes the old one's place. */
export function makeToast(ToastView: (props: ToastViewProps) => ReactNode) {
  function show(type: ToastType, argument: unknown, forced: ToastOptions = {}): number {
    const given: ToastOptions =
      typeof argument === 'string' ? {content: argument} : typeof argument === 'object' ? {...argument} : {};
    const {
      content,
      duration = 800,
      mask = false,
      zIndex = ABOVE_ALL,
      afterClose,
      onClose,
      useIcon = true,
      className,
    } = {...given, ...forced};

    Toast.remove();
    let isOver = false;
    const end = () => {
      if (isOver) return;
      isOver = true;
      Portal.remove(shown.key, shown.portalName);
      afterClose?.();
      onClose?.();
    };
    const shown = Portal.add(
      <ToastView
        type={type}
        content={content}
        duration={duration ?? 0}
        useIcon={useIcon}
        className={className}
        onAnimationEnd={end}
      />,
      {zIndex, pointerEvents: mask ? 'auto' : 'none'},
    );
    current = {...shown, ...((duration ?? 0) > 0 && {end})};
    return shown.key;
  }

  const Toast = {
    show: (argument?: string | ToastOptions) => show('info', argument, {useIcon: false}),
    info: (argument?: string | ToastOptions) => show('info', argument),
    success: (argument?: string | ToastOptions) => show('success', argument),
    error: (argument?: string | ToastOptions) => show('error', argument),
    loading: (argument: string | ToastOptions = 'loading...') => show('loading', argument),
    /** Removes the toast. With the key that its opening gave, it leaves a newer toast alone. */
    remove(key = current?.key) {
      if (!current || current.key !== key) return;
      Portal.remove(current.key, current.portalName);
      // A toast that was never drawn doesn't call `end` itself.
      if (current.end) queueMicrotask(current.end);
    },
  };

  return Toast;
}
