import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useCallback, useEffect, useRef} from 'react';
import {Dialog} from 'vantel';
import {BrandHelp} from './BrandHelp';

/** Explains the brands' data in a dialog, which closes with its page. */
export function useBrandHelp(): () => void {
  const {navigateNext} = usePageNavigation<'ka'>();
  const {isInFront} = usePageInFront();
  const shown = useRef<number>(undefined);
  const close = useCallback(() => {
    if (shown.current !== undefined) Dialog.remove(shown.current);
    shown.current = undefined;
  }, []);
  useEffect(() => (isInFront ? close : undefined), [isInFront, close]);

  return () => {
    if (shown.current !== undefined) return;
    const openGuide = () => {
      close();
      navigateNext({routeName: 'BrandTips'});
    };
    shown.current = Dialog.alert({
      size: 'lg',
      title: '品牌数据说明',
      okText: '我知道了',
      content: <BrandHelp onGuide={openGuide} />,
      onDisappear: () => (shown.current = undefined),
    });
  };
}
