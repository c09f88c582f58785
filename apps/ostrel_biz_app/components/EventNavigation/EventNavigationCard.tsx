import {useInnerNet} from '@library/common/innerNet';
import type {HomeCardProps} from '@library/components/ConfigurableView';
import {InnerNetWrapper} from '@library/components/InnerNetWrapper';
import {useToday} from '@library/core/today';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {useSaleInfo} from '../../home/saleInfo';
import {ActivityNoteSection} from './ActivityNoteSection';
import {ReportShareSection} from './ReportShareSection';

type NotesProps = HomeCardProps & {employeeId: number | undefined};

function Notes({employeeId, style}: NotesProps) {
  const looks = useTheme(cardLooks);
  const [visible, setVisible] = useState({activityList: true, reportList: true});
  // What has failed to load is asked for again, also where nothing is to be seen.
  const isSeen = visible.activityList || visible.reportList;
  return (
    <View testID="事件导航" style={isSeen ? [looks.card, style] : looks.hidden}>
      <InnerNetWrapper type="card" vpnNode="cn">
        <Text style={looks.title}>事件导航</Text>
        <View style={looks.sections}>
          <ActivityNoteSection onKnown={hasRows => setVisible(old => ({...old, activityList: hasRows}))} />
          <ReportShareSection
            employeeId={employeeId}
            onKnown={hasRows => setVisible(old => ({...old, reportList: hasRows}))}
          />
        </View>
      </InnerNetWrapper>
    </View>
  );
}

/** Leads those who work with customers to what they can act on. With nothing to show it isn't there. */
export function EventNavigationCard(props: HomeCardProps) {
  const {isInnerNet} = useInnerNet();
  const {saleInfo, saleInfoLoading} = useSaleInfo({isInnerNetwork: isInnerNet});
  const today = useToday();
  if (saleInfoLoading || !saleInfo.isFrontLine) return null;
  // What ends soon and what can be sent is another thing on each day.
  return <Notes key={today.getTime()} {...props} employeeId={saleInfo.employeeId} />;
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {padding: 12, borderRadius: 14, backgroundColor: theme.white},
    hidden: {display: 'none'},
    title: {
      marginBottom: 8,
      fontSize: theme.font_size_h3,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    sections: {gap: 8},
  });
