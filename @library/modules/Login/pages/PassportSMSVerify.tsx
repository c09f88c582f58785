import {PASSPORT_SEND_CODE, PASSPORT_SMS_LOGIN} from '@library/common/http/paths';
import {userInstance} from '@library/common/session';
import {usePageInFront, usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data/useOneAtATime';
import {useEffect} from 'react';
import {Toast} from 'vantel';
import {CodeInput} from '../components/CodeInput';
import {CodePage} from '../components/CodePage';
import {useCountdown} from '../components/useCountdown';
import {finishPassportLogin, hasNoAccess} from '../services/finishPassportLogin';
import {passportMessage} from '../services/passportError';
import {PassportRequest} from '../services/passportRequest';
import {beginWayIn} from '../services/waysIn';

export function PassportSMSVerify() {
  const {phone = '', onError} = useRouteParams<'ostrel_app', 'PassportSMSVerify'>();
  const {left, start} = useCountdown();
  const {check: isInFront} = usePageInFront();
  const {navigateNext, navigatePrev} = usePageNavigation<'ostrel_app'>();

  useEffect(() => {
    if (phone) start();
  }, [phone, start]);

  async function resend() {
    try {
      await PassportRequest.get(PASSPORT_SEND_CODE, {mobile: phone, type: 24});
      Toast.success('发送成功，请注意查收');
      start();
    } catch (error) {
      // If a web page has opened this one, `onError` is no function.
      if (typeof onError === 'function') onError(error, 'phone');
      else Toast.error(passportMessage(error));
    }
  }

  const [signIn] = useOneAtATime(async (code: string, clear: () => void) => {
    const isOvertaken = beginWayIn();
    try {
      const account = await PassportRequest.get(PASSPORT_SMS_LOGIN, {mix_mode: 0, mobile: phone, code});
      if (!isInFront()) return;
      const partner = {userId: account?.user_id, email: null, phone, loginType: 'phone'} as const;
      await finishPassportLogin(partner, '登录成功', isOvertaken);
      // A code is valid only once: if the app couldn't be opened, he begins anew.
      if (!userInstance.isSignedIn() && isInFront()) navigatePrev({routeName: 'LoginHome'});
    } catch (error) {
      if (isOvertaken() || !isInFront()) return;
      if (hasNoAccess(error)) return navigateNext({routeName: 'Forbidden'});
      Toast.error(passportMessage(error));
      clear();
    }
  });

  return (
    <CodePage sentTo={`+86 ${phone}`} secondsLeft={left} onResend={resend}>
      <CodeInput length={4} autoFocus submit={signIn} />
    </CodePage>
  );
}
