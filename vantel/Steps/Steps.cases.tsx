import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Steps} = useKit();
  return (
    <Steps current={2} stepHighlight>
      <Steps.Step title="提交申请" content="张伟 05-12 10:00" />
      <Steps.Step title="主管审批" content="李娜 05-12 11:30" />
      <Steps.Step title="财务审批" content="进行中" />
      <Steps.Step title="完成" />
      不显示
    </Steps>
  );
};
