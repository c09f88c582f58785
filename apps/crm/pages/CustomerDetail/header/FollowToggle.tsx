import {callGiven} from '@library/core/navigation';
import {useOneAtATime, useRequest} from '@library/shared/data';
import {failureText, isCancelled, surely} from '@library/shared/http';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, Toast} from 'vantel';
import type {CustomerId} from '../../../api/customers';
import {portalApi} from '../../../api/portal';

export type FollowToggleProps = {
  customerId: CustomerId;
  /** Called after the user has stopped following the customer. */
  onCancelFocus?: () => void;
};

const isOnList = async (customerId: CustomerId) =>
  (await portalApi.getFocusIdList()).includes(String(customerId));

export function FollowToggle({customerId, onCancelFocus}: FollowToggleProps) {
  const {
    data: wasFollowed,
    isLoading,
    error,
    reload,
  } = useRequest({
    request: () => isOnList(customerId),
    defaultData: false,
    trigger: [customerId],
  });
  const [changed, setChanged] = useState<boolean>();
  const isFollowed = changed ?? wasFollowed;
  const follow = surely(portalApi.focusCustomer, async (id, isWished) => (await isOnList(id)) === isWished);
  const [toggle, isChanging] = useOneAtATime(async () => {
    try {
      await follow(customerId, !isFollowed);
    } catch (failure) {
      if (!isCancelled(failure)) Toast.error(failureText(failure));
      setChanged(undefined);
      await reload();
      return;
    }
    setChanged(!isFollowed);
    if (isFollowed) callGiven(onCancelFocus);
  });
  const isUnknown = error !== undefined && changed === undefined;
  const color = isFollowed ? colors.grey_10 : colors.primary_6;
  const text = isFollowed ? '已关注' : '关注';
  return (
    <Pressable
      accessibilityRole="button"
      disabled={isLoading || isChanging}
      hitSlop={8}
      style={[styles.chip, isFollowed && styles.followed, (isLoading || isChanging) && styles.busy]}
      onPress={() => void (isUnknown ? reload() : toggle())}
    >
      {!isFollowed && !isUnknown && <Icon name="love" size={13} color={color} />}
      <Text style={[styles.text, {color}]}>{isUnknown ? '重试' : text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.primary_3,
    borderRadius: 6,
  },
  followed: {borderColor: colors.grey_7},
  busy: {opacity: 0.5},
  text: fonts.h7,
});
