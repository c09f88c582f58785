import {useEffect} from 'react';
import {useDispatch} from 'react-redux';
import {type BizLineConfigTable, businessLineTags, configFor} from '../../store/businessLines';
import {dataBoardActions, ECostTrendType} from '../../store/dataBoard';

type ConsumeConfig = {
  showFestival: boolean;
  customerNumLabel: string;
  showTendTypeSwitch: boolean;
  showDiagnose: boolean;
};

const consumeConfigs: BizLineConfigTable<ConsumeConfig> = {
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

/** The settings of the scope's business line. Where there is only the hourly trend, another choice ends. */
export function useConsumeConfig(businessLines: readonly string[]): ConsumeConfig {
  const dispatch = useDispatch();
  const config = configFor(businessLines, consumeConfigs);
  const {showTendTypeSwitch: hasTypes} = config;
  useEffect(() => {
    if (!hasTypes) dispatch(dataBoardActions.updateCostTrendType(ECostTrendType.hour));
  }, [dispatch, hasTypes]);
  return config;
}
