/*
 * Draws a white rounded card with the picture on the left and the texts beside it: title and
 * sequence share the first line, the department stands below. It keeps no state: the content comes
 * from the props, and colours and spacing come from the theme through `cardLooks`.
 */
import {StyleSheet} from 'react-native';
import {Avatar, Text, type Theme, useTheme, View} from 'vantel';

export type PersonCardProps = {
  avatar: string;
  /**
   * Replaces the `md` size through the style, with half of it as the radius: 48 gives a circle of
   * radius 24. Missing or 0, no style is passed and `md` decides.
   */
  avatarSize?: number;
  title: string;
  /**
   * Missing or empty, it draws no element at all, so the title gets the whole line.
   */
  sequence?: string;
  department?: string;
};

/** A person with his job and department. */
export function PersonCard({avatar, avatarSize, title, sequence, department}: PersonCardProps) {
  const looks = useTheme(cardLooks);
  return (
    <View style={looks.card}>
      <Avatar
        key={avatar}
        size="md"
        source={{uri: avatar}}
        style={!!avatarSize && {width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2}}
      />
      <View style={looks.texts}>
        <View style={looks.firstLine}>
          <Text style={looks.name} numberOfLines={2}>
            {title}
          </Text>
          {!!sequence && <Text style={looks.detail}>{sequence}</Text>}
        </View>
        {!!department && <Text style={looks.detail}>{department}</Text>}
      </View>
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      margin: theme.margin_xs,
      marginBottom: 0,
      padding: theme.padding_lg,
      borderRadius: theme.border_radius_xl,
      backgroundColor: theme.color_bg_white,
    },
    texts: {flex: 1, gap: theme.padding_xxs},
    firstLine: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    name: {
      flex: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
    },
    detail: {color: theme.color_text_placeholder, fontSize: theme.font_size_subContent},
  });
