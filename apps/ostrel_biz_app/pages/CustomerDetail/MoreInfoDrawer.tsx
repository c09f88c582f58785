import {BottomSheet} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import type {SearchCompanyRecord} from './companyApi';

type MoreInfoDrawerProps = {company: SearchCompanyRecord; visible: boolean; onClose: () => void};

/** A company's industry, tags and field of business. */
export function MoreInfoDrawer({company, ...sheet}: MoreInfoDrawerProps) {
  const {companyTags, industry, secondIndustry, exyInfoVO} = company;
  return (
    <BottomSheet {...sheet} title="更多信息" cancelText="关闭" height={window => window * 0.63}>
      <ScrollView contentContainerStyle={styles.content}>
        {Array.isArray(companyTags) && companyTags.length > 0 && (
          <View style={styles.chips}>
            {companyTags.map(tag => (
              <Text key={tag} style={styles.chip}>
                {tag}
              </Text>
            ))}
          </View>
        )}
        <Text style={styles.label}>所属行业</Text>
        <Text style={styles.text}>
          {industry && secondIndustry ? `${industry}, ${secondIndustry}` : '暂无'}
        </Text>
        <Text style={styles.label}>经营范围</Text>
        <Text style={styles.text}>{exyInfoVO?.businessScope || '暂无'}</Text>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: {padding: 16},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 16},
  chip: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    fontSize: 12,
    lineHeight: 20,
    color: colors.primary_6,
    backgroundColor: colors.primary_1,
  },
  label: {fontSize: 15, lineHeight: 24, fontWeight: '500', color: colors.grey_11},
  text: {marginTop: 4, marginBottom: 16, ...fonts.h5, color: colors.grey_10},
});
