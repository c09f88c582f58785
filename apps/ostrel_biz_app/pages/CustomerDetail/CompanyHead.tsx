import {copyText} from '@library/common/nativeServices';
import {openLink} from '@library/common/links';
import {errorReport} from '@library/common/monitoring';
import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {StatusTag} from '@library/shared/ui';
import {colors, fonts, Icon, type IconName, Text, Toast, View} from 'vantel';
import {companyStatusColorMap, JudgeStatusMap} from '../../components/statusColors';
import type {SearchCompanyRecord} from './companyApi';
import {capitalOf, regionOf} from './companyTexts';
import {MoreInfoDrawer} from './MoreInfoDrawer';
import {collectScopeBizPress} from './tracking';

async function call(phone: string) {
  try {
    if (!(await openLink(`tel:${phone}`))) Toast.info(`暂不支持拨打该电话，请手动拨打${phone}`);
  } catch (error) {
    errorReport(error, {position: 'CustomerDetail call'});
  }
}

const plain = {color: colors.grey_10, backgroundColor: colors.grey_1};

/** A company's data in the register, and ways to reach it. */
export function CompanyHead({company}: {company: SearchCompanyRecord}) {
  const {companyName = '', logo = '', operName, phone, email, judgeStatus = 0, exyInfoVO} = company;
  const [isOpen, setOpen] = useState(false);
  const toggle = (opens: boolean) => () => {
    void collectScopeBizPress(companyName);
    setOpen(opens);
  };
  const judgement = Object.hasOwn(JudgeStatusMap, judgeStatus) ? JudgeStatusMap[judgeStatus] : undefined;
  const registered = exyInfoVO?.formatCompanyStatus ?? '';
  const facts = [
    ['法定代表人', operName],
    ['成立日期', exyInfoVO?.regTime],
    ['注册资本', capitalOf(company)],
  ] as const;

  return (
    <View style={styles.head}>
      <View style={styles.line}>
        <Logo text={logo} />
        <View style={styles.titles}>
          <Text style={styles.name}>{companyName}</Text>
          <View style={styles.tags}>
            {judgement && (
              <StatusTag
                text={judgement.name}
                fallback={{color: colors.white, backgroundColor: judgement.color}}
              />
            )}
            {Object.hasOwn(companyStatusColorMap, registered) && (
              <StatusTag text={registered} table={companyStatusColorMap} />
            )}
            <StatusTag text={regionOf(company)} fallback={plain} />
          </View>
        </View>
      </View>
      <View style={styles.facts}>
        {facts.map(([label, value], at) => (
          <View key={label} style={[styles.fact, at > 0 && styles.divided]}>
            <Text style={styles.label}>{label}</Text>
            <Text numberOfLines={1} style={styles.value}>
              {value || '暂无信息'}
            </Text>
          </View>
        ))}
      </View>
      <View style={styles.buttons}>
        <SmallButton icon="phone" text="拨打电话" onPress={phone ? () => void call(phone) : undefined} />
        <SmallButton
          icon="email"
          text="复制邮箱"
          onPress={email ? () => void copyText(email, '已复制公司邮箱到剪贴板') : undefined}
        />
        <SmallButton text="所属行业、经营范围" onPress={toggle(true)}>
          <Icon name="right" size={10} color={colors.primary_6} />
        </SmallButton>
      </View>
      <MoreInfoDrawer company={company} visible={isOpen} onClose={toggle(false)} />
    </View>
  );
}

function Logo({text}: {text: string}) {
  const letters = [...text];
  const below = letters.slice(2, 6);
  return (
    <View style={styles.logo}>
      <Text style={styles.letters}>{letters.slice(0, 2)}</Text>
      {below.length > 0 && <Text style={[styles.letters, below.length > 2 && styles.small]}>{below}</Text>}
    </View>
  );
}

type SmallButtonProps = {icon?: IconName; text: string; onPress?: () => void; children?: ReactNode};

/** A pale button has nothing to do. */
const SmallButton = ({icon, text, onPress, children}: SmallButtonProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={!onPress}
    style={[styles.button, !onPress && styles.off]}
    onPress={onPress}
  >
    {icon && <Icon name={icon} size={12} color={onPress ? colors.primary_6 : colors.grey_8} />}
    <Text style={[styles.buttonText, !onPress && styles.offText]}>{text}</Text>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  head: {padding: 16, paddingBottom: 12},
  line: {flexDirection: 'row', gap: 10},
  logo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    borderRadius: 6,
    backgroundColor: colors.primary_6,
  },
  letters: {fontSize: 13, lineHeight: 17, fontWeight: '500', color: colors.white},
  small: {fontSize: 9, lineHeight: 13},
  titles: {flex: 1, gap: 6},
  name: {fontSize: 17, lineHeight: 24, fontWeight: '500', color: colors.grey_11},
  tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 6},
  facts: {flexDirection: 'row', marginTop: 16},
  fact: {flex: 1, gap: 4, paddingHorizontal: 8, alignItems: 'center'},
  divided: {borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.grey_5},
  label: {...fonts.h7, color: colors.grey_9},
  value: {fontSize: 14, lineHeight: 20, color: colors.grey_11},
  buttons: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 16},
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: colors.primary_1,
  },
  buttonText: {...fonts.h7, color: colors.primary_6},
  off: {backgroundColor: colors.grey_1},
  offText: {color: colors.grey_8},
});
