import {Alert} from 'react-native';

const AFTER_ALERT = 5000;
const AFTER_SILENCE = 3000;

/** Shows only one of several failures that come together, and none shortly after a failure that wasn't to be shown. */
export function alertGate() {
  let isOpen = false;
  let quietUntil = 0;
  const keepQuiet = (time: number) => {
    quietUntil = Math.max(quietUntil, Date.now() + time);
  };
  return (text: string, isTold = false) => {
    if (!isTold) return keepQuiet(AFTER_SILENCE);
    if (isOpen || Date.now() < quietUntil) return undefined;
    isOpen = true;
    const close = () => {
      isOpen = false;
      keepQuiet(AFTER_ALERT);
    };
    return Alert.alert('网络异常', text, [{text: '确定', onPress: close}], {onDismiss: close});
  };
}
