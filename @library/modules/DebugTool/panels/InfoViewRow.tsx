import {openDialog} from '../widgets/dialogs';
import {copyText} from '@library/common/nativeServices';
import {JsonView} from '../widgets/JsonView';
import {ActionRow} from '../widgets/rows';

type InfoViewRowProps = {title: string; read: () => string | Promise<string>; size?: 'md' | 'lg'};

/** Shows a piece of information about the phone or the user, which can be copied. */
export function InfoViewRow({title, read, size = 'lg'}: InfoViewRowProps) {
  const show = async () => {
    const text = await read();
    openDialog({
      title: 'AppInfo 查看',
      size,
      content: <JsonView text={text} />,
      operationNodes: [
        {text: '取消', style: 'cancel'},
        {text: '一键复制', style: 'confirm', onPress: () => void copyText(text)},
      ],
    });
  };
  return <ActionRow title={title} action="点击查看" onPress={() => void show()} />;
}
