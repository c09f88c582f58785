import {collectOperation} from '@library/shared/localLife';
import {Highlight} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Button, colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {Expiry} from '../../components/Expiry';
import {MapSheet} from '../../components/MapSheet';
import type {Lead} from './api';
import {type Sea, statusOf} from './seas';
import {useClaim} from './useClaim';

const BRAND = ['#7B65FF', '#AE9FFF'] as const;
const GOOD_SHOP = ['#9A99E3', '#C2C4ED'] as const;
/** The colours of a level by its priority, as a gradient from right to left. */
const levels = new Map<number | undefined, readonly [string, string]>([
  [40, ['#FC4F4F', '#FF6F1E']],
  [30, ['#FF8A1E', '#FFB930']],
  [20, ['#D0A48C', '#E8C3A8']],
  [13, GOOD_SHOP],
  [12, GOOD_SHOP],
  [11, GOOD_SHOP],
]);
const LEFT_BY_MERCHANT = 2;

export const levelsOf = ({brandName, aggregatedTag, createType}: Lead) =>
  [
    {text: brandName, shades: BRAND},
    {
      text: aggregatedTag?.tagId ? aggregatedTag.fullTagName : '',
      shades: levels.get(aggregatedTag?.priority) ?? BRAND,
    },
    {text: createType === LEFT_BY_MERCHANT ? '商家端留资' : '', shades: BRAND},
  ].flatMap(({text, shades}) => (text ? [{text, shades}] : []));

export type LeadCardProps = {sea: Sea; lead: Lead; searchValue?: string};

export function LeadCard({sea, lead, searchValue = ''}: LeadCardProps) {
  const looks = useTheme(cardLooks);
  // `undefined` until the sheet is first opened: mounting one for each card would be slow.
  const [isMapOpen, openMap] = useState<boolean>();
  const claim = useClaim();
  const {poiName, poiAddress = '', poiLatitude = '', poiLongitude = '', distance} = lead;
  const status = statusOf(sea, lead);
  const shownLevels = levelsOf(lead);
  const chips = [
    {text: status.text, look: looks[status.tone]},
    {text: lead.poiCategoryName, look: looks.plain},
    {text: lead.sourceName, look: looks.plain},
    {text: lead.businessDistrictName, look: looks.district},
  ].filter(({text}) => text);
  return (
    <View style={looks.card}>
      <View style={looks.row}>
        <Highlight
          match="first"
          numberOfLines={1}
          text={poiName ?? ''}
          word={searchValue}
          style={looks.title}
        />
        {sea.isMine && <Expiry time={lead.protectionExpireTime} />}
      </View>
      {shownLevels.length > 0 && (
        <View style={[looks.chips, looks.levels]}>
          {shownLevels.map(({text, shades: [right, left]}, at) => (
            <View
              key={at}
              style={[looks.chip, webStyle({backgroundImage: `linear-gradient(to left, ${right}, ${left})`})]}
            >
              <Text numberOfLines={1} style={looks.level}>
                {text}
              </Text>
            </View>
          ))}
        </View>
      )}
      {chips.length > 0 && (
        <View style={looks.chips}>
          {chips.map(({text, look}, at) => (
            <Text key={at} numberOfLines={1} style={[looks.chip, look]}>
              {text}
            </Text>
          ))}
        </View>
      )}
      <View style={looks.row}>
        {distance ? (
          <View style={looks.distance}>
            <Icon name="location" size={12} color={looks.faint.color} />
            <Text style={looks.faint}>{distance}</Text>
            <View style={looks.divider} />
          </View>
        ) : null}
        <Text numberOfLines={1} style={looks.address}>
          {poiAddress}
        </Text>
        <Pressable
          accessibilityRole="button"
          hitSlop={8}
          style={looks.way}
          onPress={() => {
            openMap(true);
            collectOperation({fromPage: sea.label, type: '导航'});
          }}
        >
          <Text style={looks.link}>导航</Text>
        </Pressable>
      </View>
      {!sea.isMine && (
        <Button
          type="outline"
          title="认领"
          style={looks.button}
          textStyle={looks.buttonText}
          onPress={() => void claim(lead)}
        />
      )}
      {isMapOpen !== undefined && (
        <MapSheet
          visible={isMapOpen}
          destination={{name: poiAddress ?? '', lat: poiLatitude, lon: poiLongitude}}
          onClose={() => openMap(false)}
        />
      )}
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      gap: 8,
      marginHorizontal: 12,
      padding: 12,
      borderRadius: 10,
      backgroundColor: theme.color_bg_white,
    },
    row: {flexDirection: 'row', alignItems: 'center', gap: 4},
    title: {flex: 1, fontSize: 15, fontWeight: '500', color: theme.color_text_title},
    faint: {fontSize: 12, color: colors.grey_10},
    chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 4},
    // The height of two lines.
    levels: {maxHeight: 44, overflow: 'hidden'},
    chip: {
      maxWidth: '100%',
      paddingHorizontal: 6,
      paddingVertical: 2,
      borderRadius: 4,
      overflow: 'hidden',
      fontSize: 11,
      lineHeight: 16,
    },
    level: {fontSize: 11, lineHeight: 16, fontWeight: '500', color: theme.color_bg_white},
    plain: {color: colors.grey_10, backgroundColor: colors.grey_2},
    own: {color: theme.color_brand_primary, backgroundColor: colors.primary_1},
    won: {color: colors.success_6, backgroundColor: colors.success_1},
    district: {color: theme.color_brand_primary, backgroundColor: colors.grey_2},
    distance: {flexDirection: 'row', alignItems: 'center', gap: 4},
    divider: {width: StyleSheet.hairlineWidth, height: 10, backgroundColor: theme.color_text_placeholder},
    address: {flexShrink: 1, maxWidth: '75%', fontSize: 12, color: colors.grey_10},
    way: {marginLeft: 'auto'},
    link: {fontSize: 12, color: theme.color_brand_primary},
    button: {alignSelf: 'flex-end', width: 68, height: 28, paddingHorizontal: 0},
    buttonText: {fontSize: 12},
  });
