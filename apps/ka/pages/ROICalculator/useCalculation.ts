import {tellFailure} from '@library/shared/http';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {useEffect, useRef, useState} from 'react';
import {Toast} from 'vantel';
import {generalApi, type RoiResult} from '../../app/api';
import {saleCoreCollector} from '../../events';
import {type Figures, profitRateOf, requestOf} from './inputs';

const {collectROICalculatorSubmit} = saleCoreCollector.reporters({
  collectROICalculatorSubmit: {source: 'ROI 计算器', func_type: 'ROI_Calculator_Submit', ext_info: {}},
});

const remove = ({current}: {current: number | undefined}) => {
  if (current !== undefined) Toast.remove(current);
};

/** The service calculates. What it answers goes with the page, as does the toast that would stay for ever. */
export function useCalculation() {
  const [result, setResult] = useState<RoiResult>({});
  const {check: isInFront} = usePageInFront();
  const toast = useRef<number>(undefined);
  useEffect(() => () => remove(toast), []);

  const [calculate, isCalculating] = useOneAtATime(async (figures: Figures) => {
    toast.current = Toast.loading({content: '计算中', duration: 0});
    try {
      const {data} = await generalApi.getROICalculation(requestOf(figures));
      collectROICalculatorSubmit();
      setResult({product_profit_rate: profitRateOf(figures), ...data});
      remove(toast);
    } catch (error) {
      console.log('ROICalculator', error);
      setResult({});
      remove(toast);
      if (isInFront()) tellFailure(error);
    }
  });
  return {result, calculate, isCalculating};
}
