import {openLink} from '@library/common/links/openLink';
import {Container} from '@library/components';
import {PrivacyURL, ProfileURL} from '@library/components/Laws';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, Text} from 'vantel';

type Paragraph = string | {bold: string} | {link: string; url: string};

/** Short versions of the documents. The full texts are web pages of the maker. */
const agreement: readonly Paragraph[] = [
  '欢迎使用Pellumo。Pellumo为Norrvik的销售、渠道及生活服务人员提供客户管理、拜访、数据与学习服务。',
  {bold: '一、账号'},
  '您须使用公司分配的账号登录，并对账号下的行为负责。请勿将账号、密码或验证码提供给他人。',
  {bold: '二、数据与保密'},
  '您在应用中看到的客户信息与经营数据属于公司机密信息，仅可用于履行您的工作职责，不得截图外传或以其他方式披露。',
  {bold: '三、服务变更与终止'},
  '您的权限随岗位变化而变化。离职或合作终止后，您的账号将被停用。',
  {link: '查看完整的《用户协议》', url: ProfileURL},
];

const privacy: readonly Paragraph[] = [
  '我们重视您的个人信息。本政策说明Pellumo收集哪些信息、用于什么目的，以及您如何管理它们。',
  {bold: '一、我们收集的信息'},
  '账号与组织信息，用于登录与权限管理；设备标识，用于安全保障与消息推送；位置信息，仅在您进行拜访签到或选择地址时，经您授权后收集；相机与相册，仅在您扫码或上传图片时使用。',
  {bold: '二、信息的使用与保存'},
  '信息仅用于提供与改进服务，并按照法律要求的期限保存。未经您的同意，我们不会向公司以外的第三方提供您的个人信息，法律另有规定的除外。',
  {bold: '三、您的权利'},
  '您可以在系统设置中随时关闭授权，也可以联系我们查询、更正或删除您的个人信息。',
  {link: '查看完整的《隐私政策》', url: PrivacyURL},
];

const LegalText = ({title, paragraphs}: {title: string; paragraphs: readonly Paragraph[]}) => (
  <Container useBackHeader style={styles.page}>
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={styles.title}>{title}</Text>
      {paragraphs.map(paragraph => {
        if (typeof paragraph === 'string') {
          return (
            <Text key={paragraph} style={styles.text}>
              {paragraph}
            </Text>
          );
        }
        const isLink = 'url' in paragraph;
        const text = isLink ? paragraph.link : paragraph.bold;
        return (
          <Text
            key={text}
            accessibilityRole={isLink ? 'link' : undefined}
            style={[styles.text, isLink ? styles.link : styles.bold]}
            onPress={isLink ? () => void openLink(paragraph.url) : undefined}
          >
            {text}
          </Text>
        );
      })}
    </ScrollView>
  </Container>
);

export const PolicyTerms = () => <LegalText title="用户协议" paragraphs={agreement} />;
export const ServiceTerms = () => <LegalText title="隐私政策" paragraphs={privacy} />;

const styles = StyleSheet.create({
  page: {backgroundColor: colors.white},
  content: {paddingTop: 32, paddingHorizontal: 16, paddingBottom: 50},
  title: {marginBottom: 12, color: colors.grey_11, fontSize: 18, fontWeight: '500'},
  text: {color: colors.grey_10, fontSize: 16, lineHeight: 28},
  bold: {color: colors.grey_11, fontWeight: '600'},
  link: {color: colors.primary_6},
});
