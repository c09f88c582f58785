import {StyleSheet} from 'react-native';
import {Button, fonts, Text, type Theme, useTheme, View} from 'vantel';
import type {PlanRecord} from '../../api/plans';
import {CardTitle} from '../../components/CardTitle';
import {Metrics} from '../../components/Metrics';
import {OPT_STATUS_ENABLE, OPT_STATUS_FROZEN} from '../../plans/vocabulary';
import {extraMetrics, mainMetrics} from './planList';

export type PlanCardProps = {plan: PlanRecord; mayChange: boolean; onEdit: () => void};

export function PlanCard({plan, mayChange, onEdit}: PlanCardProps) {
  const looks = useTheme(cardLooks);
  const {adId, adName, status, optStatus} = plan;
  return (
    <>
      <View style={looks.head}>
        <Text style={optStatus === OPT_STATUS_ENABLE ? looks.running : looks.idle}>{status}</Text>
        <Button
          title="编辑"
          type="tint"
          size="mini"
          disabled={!mayChange || optStatus === OPT_STATUS_FROZEN}
          onPress={onEdit}
        />
      </View>
      <CardTitle title={adName} description={`ID: ${adId}`} />
      <Metrics metrics={mainMetrics} row={plan} />
      <Metrics look="small" columns={4} metrics={extraMetrics} row={plan} />
    </>
  );
}

const cardLooks = (theme: Theme) => {
  const text = fonts.h6;
  return StyleSheet.create({
    head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    running: {...text, color: theme.color_brand_primary},
    idle: {...text, color: theme.color_text_placeholder},
  });
};
