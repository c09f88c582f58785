import {Dialog, type DialogOptions} from 'vantel';

type Question = Pick<DialogOptions, 'title' | 'content'> & {
  /** Whether "取消" looks as likely as "确定". */
  hasEqualAnswers?: boolean;
};

/** Whether the user has confirmed the question; a dialog closed in any other way counts as no. */
export const ask = ({hasEqualAnswers = false, ...question}: Question): Promise<boolean> =>
  new Promise(resolve =>
    Dialog.confirm({
      ...question,
      operationNodes: [
        {text: '取消', style: hasEqualAnswers ? 'confirm' : 'cancel'},
        {text: '确定', style: 'confirm', onPress: () => resolve(true)},
      ],
      onDisappear: () => resolve(false),
    }),
  );
