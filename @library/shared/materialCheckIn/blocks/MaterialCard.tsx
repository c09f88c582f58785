import {useEmitterState} from '@library/core/store';
import {InfoRows} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Tag, Text, type Theme, useTheme, View} from 'vantel';
import {BusinessLineType, type MaterialOwner} from '../api';
import {useCheckInApp} from '../context';

type Row = readonly [title: string, value: unknown];
type Card = {name: string | null | undefined; rows: readonly Row[]};

const shopCard = ({poiName, poiId, companyName, uid, customerType}: MaterialOwner, isOwn: boolean): Card => ({
  name: poiName,
  rows: [
    ['POI ID', poiId],
    ['公司名称', companyName],
    [isOwn && customerType === 1 ? '商户ID' : 'UID', uid],
  ],
});

const customerCard = ({customerId, customerName, activityId, activityName}: MaterialOwner): Card => ({
  name: customerName || activityName,
  rows: [customerId ? ['客户 ID', customerId] : ['活动 ID', activityId]],
});

/** The shop, or the customer and activity, that the material is for. */
export function MaterialCard({owner, isForOther = false}: {owner: MaterialOwner; isForOther?: boolean}) {
  const looks = useTheme(cardLooks);
  const {line, hasAdLine} = useCheckInApp();
  const {type} = useEmitterState(line);
  if (type !== BusinessLineType.INNOVATION && type !== BusinessLineType.AD)
    return <View style={looks.card} />;
  const {name, rows} = type === BusinessLineType.AD ? customerCard(owner) : shopCard(owner, hasAdLine);
  return (
    <View style={looks.card}>
      <View style={looks.head}>
        <Text numberOfLines={2} style={looks.name}>
          {name}
        </Text>
        {isForOther && <Tag>代入店</Tag>}
      </View>
      <InfoRows
        rows={rows.map(([title, value]) => ({label: `${title}：`, value: String(value ?? '')}))}
        labelWidth={72}
        missing=""
        gap={2}
        labelStyle={looks.title}
        valueStyle={looks.value}
      />
    </View>
  );
}

const cardLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_tag, lineHeight: theme.line_height_tag};
  return StyleSheet.create({
    card: {gap: theme.padding_sm, padding: theme.padding_lg, backgroundColor: theme.color_bg_white},
    head: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    name: {
      flexShrink: 1,
      fontWeight: '500',
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      color: theme.color_text_title,
    },
    title: text,
    value: {...text, color: theme.color_text_content},
  });
};
