import {getSSOError, nativeFetch} from '@library/common/http';
import {SSO_SMS_SEND_PATH, SSO_SMS_VERIFY_PATH} from '@library/common/http/paths';
import {LawsCheckbox, toastInvalidFeedback} from '@library/components/Laws';
import {usePageInFront, useRouteParams} from '@library/core/navigation';
import {useHostStore} from '@library/core/store';
import {useOneAtATime} from '@library/shared/data/useOneAtATime';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Toast} from 'vantel';
import {CodeInput} from '../components/CodeInput';
import {CodePage} from '../components/CodePage';
import {useCountdown} from '../components/useCountdown';
import {describeAnswer} from '../services/sessionToken';
import {actions} from '../store/loginSso';

const AFTER_AGREEING = 300;

/** A refusal in the service's own words, a lost connection in ours. */
const sendFailure = async (error: unknown) =>
  error instanceof Error ? getSSOError(error) : describeAnswer(error);

/** The second step of single sign-on: the code that the service sends to the user's phone. */
export function SMSVerify() {
  const {phone} = useRouteParams<'ostrel_app', 'SMSVerify'>();
  const {dispatch} = useHostStore();
  const {check: isInFront} = usePageInFront();
  const {left, start} = useCountdown();
  const [hasAgreed, setAgreed] = useState(false);
  const submitted = useRef('');
  const emptyBoxes = useRef(() => {});

  const send = async () => {
    Toast.loading({duration: 0});
    try {
      const {msg} = await nativeFetch(SSO_SMS_SEND_PATH, {method: 'POST'});
      Toast.success(msg);
      start();
      // Another code is on its way.
      submitted.current = '';
      emptyBoxes.current();
    } catch (error) {
      Toast.error(await sendFailure(error));
    }
  };
  const sendFirst = useEffectEvent(send);
  useEffect(() => {
    if (phone) void sendFirst();
  }, [phone]);

  const [verify] = useOneAtATime(async (code: string, clear: () => void = () => {}) => {
    if (!hasAgreed) return void toastInvalidFeedback();
    Toast.loading({duration: 0});
    try {
      const {msg} = await nativeFetch(SSO_SMS_VERIFY_PATH, {
        method: 'POST',
        headers: {'Content-Type': 'application/json'},
        body: JSON.stringify({token: code}),
      });
      // It is used up.
      submitted.current = '';
      // Who has left meanwhile is on another way in.
      if (!isInFront()) return Toast.remove();
      Toast.success(msg);
      dispatch(actions.verify());
    } catch (error) {
      Toast.error(await getSSOError(error));
      clear();
    }
  });
  const verifyAgain = useEffectEvent(verify);

  // A code that was typed before the terms were ticked needn't be typed again.
  useEffect(() => {
    if (!hasAgreed || !submitted.current) return;
    const timer = setTimeout(() => {
      // Typed once more, it may have been taken meanwhile.
      if (submitted.current) void verifyAgain(submitted.current);
    }, AFTER_AGREEING);
    return () => clearTimeout(timer);
  }, [hasAgreed]);

  return (
    <CodePage sentTo={`手机号 ${phone ?? ''}`} secondsLeft={left} onResend={send}>
      <CodeInput
        autoFocus
        submit={(code, clear) => {
          submitted.current = code;
          emptyBoxes.current = clear;
          void verify(code, clear);
        }}
      />
      <LawsCheckbox onCheckedChanged={setAgreed} />
    </CodePage>
  );
}
