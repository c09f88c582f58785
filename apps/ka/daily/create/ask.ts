import {Dialog, type DialogOptions} from 'vantel';

/** The answer to a question; however it is taken away, there is one. */
export const ask = (question: DialogOptions): Promise<boolean> =>
  new Promise(resolve =>
    Dialog.confirm({...question, onOk: () => resolve(true), onDisappear: () => resolve(false)}),
  );
