import {openLink} from '@library/common/links';
import {StyleSheet} from 'react-native';
import {colors, Dialog, fonts, Text, View} from 'vantel';
import {settings} from '../settings';

type LinkProps = {text: string; address: string};

const NoticeLink = ({text, address}: LinkProps) => (
  <Text accessibilityRole="link" style={styles.link} onPress={() => void openLink(address)}>
    {text}
  </Text>
);

/** Tells why a customer can't be reported that sanctions or export controls forbid, and where to object. */
export const showComplianceNotice = (appealUrl?: string) =>
  Dialog.confirm({
    showTitle: false,
    size: 'lg',
    content: (
      <View style={styles.content}>
        <Text style={styles.title}>
          命中制裁合规风险限制提醒
          <NoticeLink text="（合规详情）" address={settings.complianceDocument} />
        </Text>
        <Text style={styles.text}>
          您报备的客户没有通过制裁或出口管制名单，请重新提交其他客户或点击
          <NoticeLink text="链接" address={appealUrl || settings.complianceDocument} />
          申诉。
        </Text>
      </View>
    ),
    operationNodes: [{text: '关闭', style: 'confirm'}],
  });

const text = fonts.h5;
const styles = StyleSheet.create({
  content: {gap: 8, padding: 20},
  title: {...text, fontWeight: '500', color: colors.grey_11},
  text: {...text, color: colors.grey_10},
  link: {...text, color: colors.primary_6},
});
