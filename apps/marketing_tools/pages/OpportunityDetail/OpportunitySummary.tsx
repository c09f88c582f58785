import {StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {ToolkitOpportunity} from '../../customers/types';

export function OpportunitySummary({opportunity}: {opportunity: ToolkitOpportunity}) {
  const looks = useTheme(summaryLooks);
  const {companyName, companyAddress} = opportunity;
  const industry = [opportunity.firstIndustryName, opportunity.secondIndustryName]
    .filter(Boolean)
    .join(' / ');
  const place = [opportunity.provinceName, opportunity.cityName].filter(Boolean).join('-');
  return (
    <View style={looks.texts}>
      <Text style={looks.name}>{companyName}</Text>
      {!!industry && <Text style={looks.line}>{industry}</Text>}
      {!!companyAddress && <Text style={looks.line}>{companyAddress}</Text>}
      {!!place && (
        <View style={looks.place}>
          <Icon name="location" size={14} color={looks.line.color} />
          <Text style={looks.line}>{place}</Text>
        </View>
      )}
    </View>
  );
}

const summaryLooks = (theme: Theme) => {
  const line = {fontSize: 14, lineHeight: 20, color: theme.color_text_content};
  return {
    line,
    ...StyleSheet.create({
      texts: {gap: 4},
      name: {fontSize: 17, fontWeight: theme.font_weight_semibold, color: theme.color_text_title},
      place: {flexDirection: 'row', alignItems: 'center', gap: 4},
    }),
  };
};
