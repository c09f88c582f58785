import appEventBus from '@library/core/eventBus';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {call, tellFailure} from '@library/shared/http';
import type {ReactNode} from 'react';
import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import {bdApi, type GrayMap} from '../api/bd';

export type NavigatorSignInAPPProps = {
  /** 1 signs in, anything else signs out. */
  status: number;
  mode?: 'street' | 'reservation';
  businessType: string;
  data?: object;
  beforeNavigator?: () => void;
  /** Called when the visit is signed. */
  afterNavigator?: () => void;
  /** Asked for at the press if it is empty. */
  grayConfig?: GrayMap;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const noSwitches: GrayMap = {};

/** A button that opens the app in which a visit is signed. No page uses it yet. */
export function NavigatorSignInAPP({
  status,
  mode = 'street',
  businessType,
  data,
  beforeNavigator,
  afterNavigator,
  grayConfig = noSwitches,
  style,
  children,
}: NavigatorSignInAPPProps) {
  const {check: isPageInFront} = usePageInFront();
  const isSignIn = status === 1;
  const [open] = useOneAtATime(async () => {
    const isKnown = Object.keys(grayConfig).length > 0;
    const switches = isKnown ? grayConfig : (await call(bdApi.GetGrayConfig))?.grayMap;
    if (!isPageInFront()) return;
    beforeNavigator?.();
    appEventBus.appNavigate({
      appKey: 'signin',
      routeName: switches?.['nextSignin'] ? 'SigninBoard' : isSignIn ? 'SignIn' : 'SignOut',
      params: {type: isSignIn ? 'signin' : 'signout', businessType, mode, data, confirm: afterNavigator},
    });
  });
  return (
    <Pressable accessibilityRole="button" style={style} onPress={() => void open().catch(tellFailure)}>
      {children}
    </Pressable>
  );
}
