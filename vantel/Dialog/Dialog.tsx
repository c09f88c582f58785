/*
 * Turns a call such as `Dialog.confirm` into a dialog drawn through `Portal`. `show` settles the
 * title and the buttons, adds the view, and returns the portal's key. An answered dialog first
 * fades out and then removes itself by that key, while `remove` takes it away without a fade.
 */
import {isValidElement, type ReactElement, type ReactNode} from 'react';
import {Portal} from '../Portal/Portal';
import type {DialogOperationNode, DialogViewProps} from './DialogView';

export type DialogOptions = Pick<
  DialogViewProps,
  | 'title'
  | 'content'
  | 'size'
  | 'operationDirection'
  | 'operationNodes'
  | 'closesOnBack'
  | 'closesOnMaskPress'
> & {
  showTitle?: boolean;
  okText?: string;
  onOk?: () => void;
  cancelText?: string;
  onCancel?: () => void;
  zIndex?: number;
  /** Called when the dialog has faded out. */
  onDisappear?: () => void;
};

type Buttons = (options: DialogOptions) => readonly DialogOperationNode[];

/**
 * `||` rather than a default value, so that an empty label also becomes the usual one.
 */
const okButton: Buttons = ({okText, onOk}) => [{text: okText || '确定', style: 'confirm', onPress: onOk}];
const cancelButton: Buttons = ({cancelText, onCancel}) => [
  {text: cancelText || '取消', style: 'cancel', onPress: onCancel},
];

/**
 * A React element is an object too, so it has to be ruled out before an object counts as options.
 */
const isOptions = (argument: DialogOptions | ReactNode): argument is DialogOptions =>
  typeof argument === 'object' && argument !== null && !isValidElement(argument);

/** Dialogs above everything, which are opened by a function. It gives the dialog's key. */
export function makeDialog(DialogView: (props: DialogViewProps) => ReactNode) {
  function show(argument: DialogOptions | ReactNode, builtButtons: Buttons): number {
    const options = isOptions(argument) ? argument : {content: argument};
    const {title = '温馨提示', showTitle = true, operationNodes = [], zIndex, onDisappear} = options;
    // One button without a `text` key is enough to bring back the built ones. Only the key is
    // checked, not what it holds.
    const isComplete = operationNodes.length > 0 && operationNodes.every(node => 'text' in node);

    // The callback can read `shown` because it runs after the fade, long after `add` has returned.
    // The dialog is removed before `onDisappear`, so that a failing callback doesn't leave it
    // standing.
    const shown = Portal.add(
      <DialogView
        title={showTitle ? title : undefined}
        content={options.content}
        size={options.size}
        operationDirection={options.operationDirection}
        closesOnBack={options.closesOnBack}
        closesOnMaskPress={options.closesOnMaskPress}
        operationNodes={isComplete ? operationNodes : builtButtons(options)}
        onAnimationEnd={() => {
          Dialog.remove(shown.key);
          onDisappear?.();
        }}
      />,
      {zIndex},
    );
    return shown.key;
  }

  const Dialog = {
    alert: (options: DialogOptions | string | ReactElement) => show(options, okButton),
    // Cancel comes first and so stands on the left in a row.
    confirm: (options: DialogOptions | string | ReactElement) =>
      show(options, given => [...cancelButton(given), ...okButton(given)]),
    /** Removes the dialog at once, without running any of its actions. */
    remove: (key: number) => Portal.remove(key),
  };

  return Dialog;
}
