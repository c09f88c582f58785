import {appLogin, keptSession, resumeSession, userInstance} from '@library/common/session';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useEmitterState} from '@library/core/store';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {useOneAtATime} from '@library/shared/data/useOneAtATime';
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import {Button, colors, Text, View} from 'vantel';

/** Tells the user why the app doesn't open although his session is still valid, and tries again. */
export function KeptSession() {
  const kept = useEmitterState(keptSession);
  const {isInFront, check} = usePageInFront();
  const {navigatePrev} = usePageNavigation<'ostrel_app'>();
  const comeToFront = useEffectEvent(() => {
    if (!check()) navigatePrev({routeName: 'LoginHome'});
  });
  // From another page of the sign-in, such as that for a code that was used already, the user can't go on.
  useEffect(() => {
    if (kept) comeToFront();
  }, [kept]);
  const [tryAgain, isTrying] = useOneAtATime(async () => {
    if (kept) await appLogin(userInstance.getToken(), kept.isAuditor);
  });
  const isWaiting = !!kept && isInFront && !isTrying;
  useEffect(() => {
    if (!isWaiting) return;
    let isHere = true;
    const end = tryUntilThere(async () => {
      await resumeSession(() => isHere && check());
      return !keptSession.value;
    });
    return () => {
      isHere = false;
      end();
    };
  }, [isWaiting, check]);

  if (!kept) return null;
  return (
    <View style={styles.box}>
      <Text style={styles.reason}>{kept.reason}</Text>
      <Text style={styles.hint}>您的登录仍然有效，恢复后将自动进入</Text>
      <Button type="outline" size="sm" title="重试" loading={isTrying} onPress={() => void tryAgain()} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {alignItems: 'center', gap: 12, paddingHorizontal: 24},
  reason: {color: colors.grey_11, fontSize: 16, textAlign: 'center'},
  hint: {color: colors.grey_8, fontSize: 13, textAlign: 'center'},
});
