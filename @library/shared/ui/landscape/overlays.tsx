import {isValidElement, type ReactElement, type ReactNode} from 'react';
import {
  type ActionSheet,
  type ActionSheetOption,
  type ActionSheetProps,
  type Dialog,
  type DialogOptions,
  Portal,
  type Toast,
} from 'vantel';
import type {ActionSheetPanel, DialogView, ToastView, ToastViewProps} from 'vantel/inner';
import {LandscapeContainer} from './LandscapeContainer';

/** The overlays of either version of the kit. */
export type OverlayKit = {
  Toast: Pick<typeof Toast, 'error' | 'info' | 'success'>;
  Dialog: Pick<typeof Dialog, 'alert' | 'confirm'>;
  ActionSheet: Pick<typeof ActionSheet, 'show'>;
  ToastView: typeof ToastView;
  DialogView: typeof DialogView;
  ActionSheetPanel: typeof ActionSheetPanel;
};

type DialogContent = DialogOptions | string | ReactElement;
type Kind = 'alert' | 'confirm' | (string & {});

const isOptions = (options: DialogContent): options is DialogOptions =>
  typeof options === 'object' && !isValidElement(options);

/** Adds the defaults to a dialog's options. */
export function formatOpts(given: DialogContent, kind: Kind) {
  const options = {
    title: '温馨提示',
    size: 'md',
    showTitle: true,
    operationNodes: [],
    operationDirection: 'row',
    okText: '确定',
    cancelText: '取消',
    ...(isOptions(given) ? given : {content: given}),
  } satisfies DialogOptions;
  const {okText, onOk, cancelText, onCancel} = options as DialogOptions;
  const nodes: DialogOptions['operationNodes'] = options.operationNodes;
  if (nodes && nodes.length > 0 && nodes.every(node => 'text' in node)) return options;
  const isKnown = kind === 'alert' || kind === 'confirm';
  const ok = {text: okText || '确定', style: isKnown ? 'confirm' : 'default', onPress: onOk};
  const cancel = {text: cancelText || '取消', style: 'cancel', onPress: onCancel};
  return {...options, operationNodes: kind === 'confirm' ? [cancel, ok] : [ok]};
}

const turned = (element: ReactNode) => <LandscapeContainer>{element}</LandscapeContainer>;

/** The kit's toasts, dialogs and action sheets for pages that may be turned. With `landscape` they are turned, too. */
export function landscapeOverlays(kit: OverlayKit) {
  const {Toast, Dialog, ActionSheet, ToastView, DialogView, ActionSheetPanel} = kit;

  function landSpaceShow(
    content: string,
    type: ToastViewProps['type'],
    {duration}: {duration?: number} = {},
  ) {
    const remove = () => Portal.remove(shown.key, shown.portalName);
    const toast = <ToastView type={type} content={content} duration={duration} onAnimationEnd={remove} />;
    // The toast lies above everything, and presses go through it.
    const shown = Portal.add(turned(toast), {zIndex: 2 ** 31 - 1, pointerEvents: 'none'});
  }

  const LandscapeToast = {
    landSpaceShow,
    error: (content: string, landscape = false) =>
      void (landscape ? landSpaceShow(content, 'error') : Toast.error(content)),
    info: (content: string, landscape = false) =>
      void (landscape ? landSpaceShow(content, 'info') : Toast.info(content)),
    success: (content: string, landscape = false, options: {duration?: number} = {}) =>
      void (landscape
        ? landSpaceShow(content, 'success', options)
        : Toast.success({content, duration: options.duration})),
  };

  const LandscapeActionSheet = {
    show<Option extends ActionSheetOption>(props: ActionSheetProps<Option>, landscape = false) {
      if (!landscape) return ActionSheet.show({...props});
      const remove = () => Portal.remove(shown.key, shown.portalName);
      const shown = Portal.add(turned(<ActionSheetPanel {...props} isFunctionCall remove={remove} />));
      ActionSheetPanel.INSTANCE_ID = shown.key;
      ActionSheetPanel.PORTAL_NAME = shown.portalName;
    },
  };

  const ask =
    (kind: 'alert' | 'confirm') =>
    (given: DialogContent, landscape = false) => {
      if (!landscape) return void Dialog[kind](given);
      const {showTitle, title, content, size, operationDirection, operationNodes, zIndex, onDisappear} =
        formatOpts(given, kind) as DialogOptions;
      const shown = Portal.add(
        turned(
          <DialogView
            title={showTitle ? title : undefined}
            {...{content, size, operationDirection, operationNodes}}
            onAnimationEnd={() => {
              Portal.remove(shown.key, shown.portalName);
              onDisappear?.();
            }}
          />,
        ),
        {zIndex},
      );
    };

  return {
    LandscapeToast,
    LandscapeActionSheet,
    LandSpaceDialog: {alert: ask('alert'), confirm: ask('confirm')},
  };
}
