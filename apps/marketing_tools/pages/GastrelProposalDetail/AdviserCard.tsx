import {StyleSheet} from 'react-native';
import {Avatar, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {ProposalAdviser} from '../../proposal/model';

const contacts = [
  ['message-circle', '加微信'],
  ['phone', '打电话'],
] as const;

/** The employee who sends the proposal, as the customer sees him. */
export function AdviserCard({adviser}: {adviser: ProposalAdviser}) {
  const looks = useTheme(cardLooks);
  const {peopleAvatar, employeeName, position, company} = adviser;
  return (
    <View style={looks.card}>
      <Avatar key={peopleAvatar} source={{uri: peopleAvatar}} style={looks.avatar} />
      <View style={looks.texts}>
        <Text numberOfLines={1} style={looks.name}>
          {employeeName}
        </Text>
        <Text numberOfLines={1} style={looks.work}>
          {position}
        </Text>
        <Text numberOfLines={1} style={looks.work}>
          {company}
        </Text>
      </View>
      {contacts.map(([icon, caption]) => (
        <View key={caption} style={looks.contact}>
          <Icon name={icon} size={22} color={looks.icon.color} />
          <Text style={looks.work}>{caption}</Text>
        </View>
      ))}
    </View>
  );
}

const cardLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      padding: theme.padding_lg,
      backgroundColor: theme.color_bg_white,
    },
    avatar: {width: 50, height: 50, borderRadius: 25},
    texts: {flex: 1},
    name: {
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    work: {
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      color: theme.color_text_placeholder,
    },
    contact: {alignItems: 'center', gap: 4},
  }),
  icon: {color: theme.color_brand_primary},
});
