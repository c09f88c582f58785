import {useToday} from '@library/core/today';
import {openLink} from '@library/common/links';
import {RichText} from '@library/components/RichText';
import {timeLabel} from '@library/shared/dates';
import {Image, Pressable, StyleSheet} from 'react-native';
import {colors, Icon, type IconName, Text, type Theme, useTheme, View} from 'vantel';
import type {LocalMessage, MessageItem} from './api';

/** The icons for names that some messages have in place of a picture's address. */
const icons: Readonly<Record<string, IconName>> = {
  'order-company-grey.png': 'client-single',
  'location-spot.png': 'location',
  'order-time.png': 'time',
  'contact.png': 'phone',
  'order-remark.png': 'edit-pan',
};

function Item({name, item}: {name: string; item: MessageItem}) {
  const {value, url = ''} = typeof item === 'string' ? {value: item} : (item ?? {});
  const hasIcon = name.endsWith('_icon') && typeof item !== 'string';
  const icon = hasIcon && Object.hasOwn(icons, url) ? icons[url] : undefined;
  const isPicture = hasIcon && /^https?:\/\//.test(url);
  return (
    <View style={styles.item}>
      {icon && <Icon name={icon} size={12} color={colors.grey_9} />}
      {isPicture && <Image source={{uri: url}} resizeMode="contain" style={styles.picture} />}
      {!icon && !isPicture && <Text style={styles.label}>{name}</Text>}
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

type Props = {message: LocalMessage; isRead: boolean; canOpen: boolean; onPress: () => void};

export function MessageCard({message, isRead, canOpen, onPress}: Props) {
  const looks = useTheme(cardLooks);
  // The card's times depend on the day, but the list only draws rows again whose message has changed.
  useToday();
  const {message_group_name, receive_time, content, ext_info} = message;
  return (
    <Pressable accessibilityRole="button" style={styles.card} onPress={onPress}>
      <View style={styles.head}>
        {!isRead && <View accessibilityRole="image" accessibilityLabel="未读" style={styles.dot} />}
        <Text numberOfLines={1} style={styles.title}>
          {message_group_name}
        </Text>
        {!!receive_time && (
          <Text style={styles.label}>
            {timeLabel(receive_time, {
              names: ['今天', '昨天'],
              thisYear: 'M-D HH:mm',
              otherYears: 'M-D HH:mm',
              separator: '',
            })}
          </Text>
        )}
      </View>
      <RichText html={content ?? ''} onLinkPress={url => void openLink(url)} />
      {Object.entries(ext_info?.items ?? {}).map(([name, item]) => (
        <Item key={name} name={name} item={item} />
      ))}
      {canOpen && (
        <View style={styles.footer}>
          <Text style={looks.open}>查看</Text>
        </View>
      )}
    </Pressable>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({open: {fontSize: 14, textAlign: 'center', color: theme.color_brand_primary}});

const styles = StyleSheet.create({
  card: {padding: 12, borderRadius: 8, gap: 8, backgroundColor: colors.white},
  head: {flexDirection: 'row', alignItems: 'center', gap: 6},
  dot: {width: 6, height: 6, borderRadius: 3, backgroundColor: colors.danger_6},
  title: {flex: 1, fontSize: 15, lineHeight: 22, fontWeight: '500', color: colors.grey_11},
  item: {flexDirection: 'row', alignItems: 'center', gap: 6},
  picture: {width: 12, height: 12},
  label: {fontSize: 12, color: colors.grey_9},
  value: {flex: 1, fontSize: 12, color: colors.grey_10},
  footer: {paddingTop: 8, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#E4E4E8'},
});
