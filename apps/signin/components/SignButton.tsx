import {usePageNavigation} from '@library/core/navigation';
import type {StyleProp, ViewStyle} from 'react-native';
import {Button, View} from 'vantel';
import type {Activity, ActivityStatus} from '../api';
import {useBusinessLine} from '../businessLine';

/** The next step of a planned visit. */
export const due = {
  WAIT_SIGN_IN: {text: '立即签到', page: 'SignIn'},
  WAIT_SIGN_OUT: {text: '立即签退', page: 'SignOut'},
  FINISHED: undefined,
  CLOSED: undefined,
} as const satisfies Record<ActivityStatus, unknown>;

type Props = {
  activity: Activity;
  status: ActivityStatus | undefined;
  size?: 'sm';
  style: StyleProp<ViewStyle>;
};

/** Opens the next step of a planned visit, signing in or out. A finished visit has no button. */
export function SignButton({activity, status, size, style}: Props) {
  const line = useBusinessLine();
  const {navigateNext} = usePageNavigation<'signin'>();
  const next = status && due[status];
  if (!next) return null;
  const params = {
    businessType: line ?? '',
    mode: 'reservation' as const,
    data: {...activity, entityId: activity.entityIdStr || activity.entityId},
  };
  return (
    <View style={style}>
      <Button size={size} title={next.text} onPress={() => navigateNext({routeName: next.page, params})} />
    </View>
  );
}
