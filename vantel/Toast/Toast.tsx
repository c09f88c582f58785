import type {ReactNode} from 'react';
import {Portal} from '../Portal/Portal';
import type {PortalHandle} from '../Portal/channel';
import type {ToastType, ToastViewProps} from './ToastView';

export type ToastOptions = {
  content?: string;
  /** Milliseconds that the toast stays; 0: until `Toast.remove()`. */
  duration?: number | null;
  /** The page below can't be used while the toast shows. */
  mask?: boolean;
  zIndex?: number;
  afterClose?: () => void;
  /** Right after `afterClose`. */
  onClose?: () => void;
  useIcon?: boolean;
  className?: string;
};

/** A notice about a form shows above that form, however high its drawer lies. */
const ABOVE_ALL = 2 ** 31 - 1;

/** Whichever version of the kit shows it. */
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
    /** With the number that showing it gave: only that one, not what has taken its place. */
    remove(key = current?.key) {
      if (!current || current.key !== key) return;
      Portal.remove(current.key, current.portalName);
      // One that was never drawn doesn't tell by itself that it is over.
      if (current.end) queueMicrotask(current.end);
    },
  };

  return Toast;
}
