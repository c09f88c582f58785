import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';
import type {ProjectAttachment} from '../../../projects/record';
import {onOpenLink} from '../../../text/links';

export function AttachmentList({attachmentList}: {attachmentList: readonly ProjectAttachment[]}) {
  const looks = useTheme(listLooks);
  return attachmentList.map(({id, projectResultName, href}, at) => (
    <Pressable
      key={id}
      accessibilityRole="link"
      style={[looks.row, at > 0 && looks.separated]}
      onPress={() => onOpenLink(href)}
    >
      <Icon name="document" size={16} color={looks.icon.color} />
      <Text style={looks.name} numberOfLines={1}>
        {projectResultName}
      </Text>
      <Icon name="right" size={14} color={looks.arrow.color} />
    </Pressable>
  ));
}

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12},
    separated: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.color_divider_line},
    name: {
      flex: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    icon: {color: theme.color_brand_primary},
    arrow: {color: theme.color_text_placeholder},
  });
