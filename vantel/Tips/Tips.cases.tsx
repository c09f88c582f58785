import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Tips} = useKit();
  return (
    <View style={{gap: 8}}>
      <Tips text="部分数据延迟，请稍后查看" />
      <Tips
        type="warning"
        color="red"
        text="这是一段很长的提示文字，会在两行之后被截断。这是一段很长的提示文字，会在两行之后被截断。"
      />
      <Tips type="grey" text="没有颜色" detailsText="详情" />
    </View>
  );
};

export const details = ({log}: CaseProps) => {
  const {Tips} = useKit();
  return (
    <Tips type="info" text="可以查看详情" showDetailsIcon onDetailsPress={() => log('onDetailsPress')} />
  );
};

export const close = ({log}: CaseProps) => {
  const {Tips} = useKit();
  return <Tips type="success" text="可以关闭" closable onClose={() => log('onClose')} />;
};
