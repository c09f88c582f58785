import {settings} from '@library/common/config';
import {WebView, type WebViewHandle} from '@library/components/Webview';
import {DeviceUtils} from '@platform/device';
import {useRef} from 'react';

export type CaptchaWebViewProps = {verifyData: object; onSuccess: (result: object) => void};

/** Draws the captcha in an empty page of the script's own host: it may store something there. */
const drawing = (asked: object) => `(() => {
const {captchaHost, src, integrity, ...given} = ${JSON.stringify(asked)};
const tell = message => ReactNativeWebView.postMessage(JSON.stringify(message));
window.captchaHost = captchaHost;
document.title = '安全验证';
document.body.style.margin = 0;
document.body.innerHTML = '<div id="captcha"></div>';
const script = Object.assign(document.createElement('script'), {src, integrity, crossOrigin: 'anonymous'});
script.onload = () =>
  renderCaptcha({...given, ele: 'captcha', onSuccess: tell, onClose: () => tell({type: 'close'})});
script.onerror = () => document.body.append('加载失败');
document.body.append(script);
})();`;

/** The captcha, as a web page. */
export function CaptchaWebView({verifyData, onSuccess}: CaptchaWebViewProps) {
  const webView = useRef<WebViewHandle>(null);
  const {captchaHost, captchaPage, captchaScript: src, captchaIntegrity: integrity} = settings;
  async function draw() {
    const {aid, iid, device_id: did, app_name} = await DeviceUtils.getDeviceInfo();
    const device = {aid: Number(aid), iid, did, fp: did, app_name};
    const asked = {captchaHost, src, integrity, ...device, verify_data: verifyData};
    webView.current?.injectJavaScript(drawing(asked));
  }
  return (
    <WebView
      ref={webView}
      source={{uri: captchaPage}}
      isChosenByApp
      needsNoServices
      onLoad={() => void draw()}
      onMessage={({nativeEvent}) => {
        let result: {code?: number; type?: string} | null = null;
        try {
          result = JSON.parse(nativeEvent.data);
        } catch {
          // The message isn't from the captcha.
        }
        if (result?.code === 200 || result?.type === 'close') onSuccess(result);
      }}
    />
  );
}
