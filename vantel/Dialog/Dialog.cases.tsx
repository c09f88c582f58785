/*
 * Opens dialogs from buttons: a notice, a question, one with its own column of buttons, and one
 * with a long text.
 */
import {View} from 'react-native';
import {Text} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

export const alert = () => {
  const {Button, Dialog} = useKit();
  return <Button title="提示" onPress={() => Dialog.alert('明天起恢复服务')} />;
};

/**
 * Logs the answer at the press, and `onDisappear` only after the fade.
 */
export const confirm = ({log}: CaseProps) => {
  const {Button, Dialog} = useKit();
  return (
    <Button
      title="删除"
      onPress={() =>
        Dialog.confirm({
          content: '确定删除这条记录吗？',
          onOk: () => log('onOk'),
          onCancel: () => log('onCancel'),
          onDisappear: () => log('onDisappear'),
        })
      }
    />
  );
};

/**
 * Content that is an element gets no padding from the dialog, so it brings its own. The own
 * buttons replace the usual one, and the last has no action: it just closes.
 */
export const column = ({log}: CaseProps) => {
  const {Button, Dialog} = useKit();
  return (
    <Button
      title="三个按钮"
      onPress={() =>
        Dialog.alert({
          size: 'lg',
          title: '离开页面',
          content: <Text style={{padding: 16}}>填写的内容还没有保存</Text>,
          operationDirection: 'column',
          operationNodes: [
            {text: '保存', style: 'confirm', onPress: () => log('保存')},
            {text: '不保存', style: 'destructive', onPress: () => log('不保存')},
            {text: '取消', style: 'cancel'},
          ],
        })
      }
    />
  );
};

/**
 * The text has 2100 characters. The dialog limits it to half the window's height and lets it
 * scroll.
 */
export const longText = () => {
  const {Button, Dialog} = useKit();
  return (
    <View>
      <Button
        title="长文本"
        onPress={() => Dialog.alert({showTitle: false, content: '数据口径说明。'.repeat(300)})}
      />
    </View>
  );
};
