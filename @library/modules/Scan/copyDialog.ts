import {Clipboard} from '@library/common/nativeServices';
import {Dialog} from 'vantel';

/** Shows the scanned text in a dialog, with a button that copies it. */
export const showCopyDialog = (text: string) =>
  Dialog.confirm({
    title: '识别结果',
    content: text,
    okText: '复制',
    onOk: () => void Clipboard.setString(text).catch(() => {}),
    cancelText: '取消',
  });
