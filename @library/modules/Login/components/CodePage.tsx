import {Container} from '@library/components';
import {useOneAtATime} from '@library/shared/data/useOneAtATime';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';

export type CodePageProps = {
  /** The receiver of the code: "手机号 138****0001". */
  sentTo: string;
  secondsLeft: number;
  onResend: () => Promise<void>;
  children: ReactNode;
};

/** The page for typing a code from a text message. */
export function CodePage({sentTo, secondsLeft, onResend, children}: CodePageProps) {
  const [resend] = useOneAtATime(onResend);
  return (
    <Container useBackHeader style={styles.page}>
      <View style={styles.content}>
        <Text style={styles.title}>验证码已发送至手机：</Text>
        <Text style={styles.phone}>
          {`${sentTo}，`}
          <Text style={styles.hint}>请输入验证码</Text>
        </Text>
        <View style={styles.resend}>
          {secondsLeft > 0 ? (
            <Text style={styles.hint}>{`${secondsLeft}秒后重新发送`}</Text>
          ) : (
            <Pressable accessibilityRole="button" hitSlop={10} onPress={() => void resend()}>
              <Text style={styles.again}>重新发送</Text>
            </Pressable>
          )}
        </View>
        {children}
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: {backgroundColor: colors.white},
  content: {padding: 24, gap: 12},
  title: {color: colors.grey_11, fontSize: 24, fontWeight: '500'},
  phone: {color: colors.grey_11, fontSize: 16},
  hint: {color: colors.grey_9, fontSize: 14},
  resend: {height: 32, justifyContent: 'center'},
  again: {color: colors.primary_6, fontSize: 14},
});
