import {openLink} from '@library/common/links';
import {StyleSheet} from 'react-native';
import {colors, Icon, Text} from 'vantel';
import {webStyle} from 'vantel/inner';
import {settings} from '../../settings';

const Link = ({text, url}: {text: string; url: string}) => (
  <Text
    accessibilityRole="link"
    style={styles.link}
    onPress={() => {
      openLink(url).catch(error => console.warn('The page did not open', error));
    }}
  >
    {text}
  </Text>
);

const Warning = () => (
  <>
    <Icon name="attention-filled" size={14} color={colors.warning_6} style={styles.icon} />{' '}
  </>
);

export const MobileDescription = () => (
  <Text>
    该手机号已超过3次申请注册授权
    <Link text="增加次数特批" url={settings.registrationApproval} />
  </Text>
);

export const CompanyNameDescription = () => (
  <Text>
    <Warning />
    未查到该公司信息，请在7天内到
    <Link text="天眼查" url={settings.companyInformationSite} />
    更新该公司信息，或更换入驻主体。
  </Text>
);

export const CompanyNameAlreadyInPublic = () => (
  <Text>
    <Warning />
    该客户已在客户公海
  </Text>
);

const styles = StyleSheet.create({
  link: {color: colors.primary_6},
  icon: webStyle({display: 'inline', verticalAlign: 'middle'}),
});
