import {useState} from 'react';
import type {CalendarProps, CalendarCoreProps} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

function Opened({log, ...props}: CaseProps & CalendarProps) {
  const {Button, Calendar} = useKit();
  const [visible, setVisible] = useState(false);
  const closing = (event: string) => (chosen?: Date | Date[]) => {
    log(event, chosen);
    setVisible(false);
  };
  return (
    <>
      <Button title="选择日期" onPress={() => setVisible(true)} />
      <Calendar
        {...props}
        visible={visible}
        onChange={closing('onChange')}
        onCancel={() => closing('onCancel')()}
        onMaskPress={() => closing('onMaskPress')()}
      />
    </>
  );
}

const quickSelect: CalendarCoreProps['quickSelect'] = ['today', 'week', 'month', 'lastMonth', 'bimonthly'];

export const range = (props: CaseProps) => <Opened {...props} quickSelect={quickSelect} />;
export const single = (props: CaseProps) => <Opened {...props} isRange={false} quickSelect={quickSelect} />;
export const weeks = (props: CaseProps) => <Opened {...props} mode="week" quickSelect={quickSelect} />;
export const months = (props: CaseProps) => <Opened {...props} mode="month" />;

export const core = ({log}: CaseProps) => {
  const {CalendarCore} = useKit();
  return (
    <CalendarCore
      minDate={new Date(Date.now() - 10 * 24 * 60 * 60 * 1000)}
      onChange={(...chosen) => log('onChange', ...chosen)}
    />
  );
};
