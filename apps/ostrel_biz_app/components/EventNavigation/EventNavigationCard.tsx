import {useInnerNet} from '@library/common/innerNet';
import type {HomeCardProps} from '@library/components/ConfigurableView';
import {InnerNetWrapper} from '@library/components/InnerNetWrapper';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {useSaleInfo} from '../../home/saleInfo';
import {ActivityNoteSection} from './ActivityNoteSection';
import {ReportShareSection} from './ReportShareSection';

/** Leads those who work with customers to what they can act on. With nothing to show it isn't there. */
export function EventNavigationCard({style}: HomeCardProps) {
  const looks = useTheme(cardLooks);
  const {isInnerNet} = useInnerNet();
  const {saleInfo, saleInfoLoading} = useSaleInfo({isInnerNetwork: isInnerNet});
  const [visible, setVisible] = useState({activityList: true, reportList: true});
  if (saleInfoLoading || !saleInfo.isFrontLine || !(visible.activityList || visible.reportList)) return null;
  return (
    <View testID="事件导航" style={[looks.card, style]}>
      <InnerNetWrapper type="card" vpnNode="cn">
        <Text style={looks.title}>事件导航</Text>
        <View style={looks.sections}>
          <ActivityNoteSection onKnown={hasRows => setVisible(old => ({...old, activityList: hasRows}))} />
          <ReportShareSection
            employeeId={saleInfo.employeeId}
            onKnown={hasRows => setVisible(old => ({...old, reportList: hasRows}))}
          />
        </View>
      </InnerNetWrapper>
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {padding: 12, borderRadius: 14, backgroundColor: theme.white},
    title: {
      marginBottom: 8,
      fontSize: theme.font_size_h3,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    sections: {gap: 8},
  });
