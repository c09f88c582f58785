import {FormRow} from '@library/shared/ui';
import {TooltipLabel} from './TooltipLabel';

export const tooltipLabel = () => (
  <FormRow
    label={<TooltipLabel label="子账号" tooltip="商家在手机上登录所用的账号" />}
    content="晨光面馆"
    right={null}
  />
);
