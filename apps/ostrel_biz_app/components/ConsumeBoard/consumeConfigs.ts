import {type BizLineConfigTable, businessLineTags} from '../../store/businessLines';

type ConsumeConfig = {
  showFestival: boolean;
  customerNumLabel: string;
  showTendTypeSwitch: boolean;
  showDiagnose: boolean;
};

export const consumeConfigs: BizLineConfigTable<ConsumeConfig> = {
  default: {showFestival: true, customerNumLabel: '活跃客户', showTendTypeSwitch: false, showDiagnose: true},
  bizLines: [
    {
      bizLine: businessLineTags.CSM_OR_SELF_VIRTUAL_DEPT,
      config: {
        showFestival: false,
        customerNumLabel: '活跃企业',
        showTendTypeSwitch: true,
        showDiagnose: false,
      },
    },
  ],
};
