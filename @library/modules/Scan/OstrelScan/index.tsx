import {collectScanPageFlashClick, collectScanPagePhotoClick} from '@library/common/analytics';
import {ScanComponent, type ScanComponentHandle} from '@library/components/ScanComponent';
import appEventBus from '@library/core/eventBus';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useEffect, useRef} from 'react';
import {colors} from 'vantel';
import {dispatchCode} from './dispatch';
import {stopWaiting} from './settings';

const openHistory = () =>
  appEventBus.appNavigate({
    appKey: 'ostrel_app',
    routeName: 'EScanHistory',
    params: {keepOstrelScan: true},
  });

/** The home page's scanner, which opens the pages for scanned codes. */
export function OstrelScan() {
  const {navigatePrev} = usePageNavigation<'ostrel_app'>();
  const {isInFront, check} = usePageInFront();
  const scanner = useRef<ScanComponentHandle>(null);
  const wasCovered = useRef(false);

  useEffect(() => {
    if (!isInFront) {
      wasCovered.current = true;
      scanner.current?.stopScan();
      scanner.current?.pausePreview();
      return;
    }
    // At the first time the scanner starts by itself.
    if (wasCovered.current) {
      scanner.current?.resumePreview();
      scanner.current?.startScan();
    }
    return stopWaiting;
  }, [isInFront]);

  return (
    <ScanComponent
      ref={scanner}
      title="扫一扫"
      tips="请将二维码放入框中"
      rightNodes={[{iconType: 'history', text: '历史记录', iconColor: colors.white, handler: openHistory}]}
      onFlashLightClick={collectScanPageFlashClick}
      onPhotoScanClick={collectScanPagePhotoClick}
      onScanCodeRead={code =>
        void dispatchCode(code, {
          scanner: scanner.current,
          isInFront: check,
          close: () => navigatePrev(-1),
        })
      }
    />
  );
}
