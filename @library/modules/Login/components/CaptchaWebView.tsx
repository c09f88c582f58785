import {settings} from '@library/common/config';
import {DeviceUtils} from '@platform/device';
import {HtmlPage} from '@platform/HtmlPage';

export type CaptchaWebViewProps = {verifyData: object; onSuccess: (result: object) => void};

const attribute = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;');

const page = `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<body style="margin:0"><div id="captcha"></div>
<script>var captchaHost = ${JSON.stringify(settings.captchaHost).replaceAll('<', '\\u003c')};</script>
<script src="${attribute(settings.captchaScript)}" crossorigin integrity="${attribute(settings.captchaIntegrity)}"></script>
<script>
const tell = message => parent.postMessage(JSON.stringify(message), '*');
addEventListener('message', event => {
  if (event.source !== parent) return;
  try {
    const {aid, iid, device_id: did, app_name, verify_data} = JSON.parse(event.data);
    const device = {aid: Number(aid), iid, did, fp: did, app_name};
    renderCaptcha({...device, verify_data, ele: 'captcha', onSuccess: tell, onClose: () => tell({type: 'close'})});
  } catch {}
});
</script>`;

/** The captcha, as a page in a frame. */
export const CaptchaWebView = ({verifyData, onSuccess}: CaptchaWebViewProps) => (
  <HtmlPage
    title="安全验证"
    html={page}
    onLoad={async post => {
      const device = await DeviceUtils.getDeviceInfo();
      post(JSON.stringify({...device, verify_data: verifyData}));
    }}
    onMessage={message => {
      let result: {code?: number; type?: string} | null = null;
      try {
        result = JSON.parse(message);
      } catch {
        // The message isn't from the captcha.
      }
      if (result?.code === 200 || result?.type === 'close') onSuccess(result);
    }}
  />
);
