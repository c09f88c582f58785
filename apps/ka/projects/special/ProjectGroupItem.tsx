import {Image, Pressable, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {settings} from '../../settings';
import {periodText} from '../ProjectCard';
import type {ProjectGroupRecord} from '../record';
import {ProjectGroupStatusTags} from './ProjectGroupStatusTags';

type ProjectGroupItemProps = {data: ProjectGroupRecord; onPress: () => void};

/** A special project in a list. */
export function ProjectGroupItem({data, onPress}: ProjectGroupItemProps) {
  const looks = useTheme(itemLooks);
  const {name, status, tag, picUrl} = data;
  return (
    <Pressable accessibilityRole="button" style={looks.card} onPress={onPress}>
      <View style={looks.texts}>
        <Text style={looks.name}>{name}</Text>
        <ProjectGroupStatusTags status={status} tag={tag} />
        <Text style={looks.period}>{periodText(data)}</Text>
      </View>
      <Image source={{uri: picUrl || settings.projectGroupPicture}} style={looks.picture} />
    </Pressable>
  );
}

const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 12,
      borderRadius: 8,
      backgroundColor: theme.color_bg_white,
    },
    texts: {flex: 1, gap: 8},
    name: {color: theme.color_text_base, fontSize: 15, lineHeight: 22, fontWeight: '500'},
    period: {color: theme.color_text_placeholder, ...fonts.h7},
    picture: {width: 78, height: 78, borderRadius: 8},
  });
