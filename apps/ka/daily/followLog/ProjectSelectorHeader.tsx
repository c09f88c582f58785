import {usePageNavigation} from '@library/core/navigation';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Header, Icon, Text, type Theme, useTheme} from 'vantel';
import type {FollowedProject} from '../list/team/FollowedProjectEntry';
import {ProjectPicker} from './ProjectPicker';

type ProjectSelectorHeaderProps = {
  projectState: FollowedProject;
  onChange: (project: FollowedProject) => void;
};

/** The page's header: its title is the project, and opens the choice of another one. */
export function ProjectSelectorHeader({projectState, onChange}: ProjectSelectorHeaderProps) {
  const looks = useTheme(headerLooks);
  const {navigatePrev} = usePageNavigation<'ka'>();
  const [isOpen, setOpen] = useState(false);
  const {projectId, projectName} = projectState;
  return (
    <>
      <Header
        title={
          <Pressable accessibilityRole="button" style={looks.title} onPress={() => setOpen(true)}>
            <Text numberOfLines={1} style={looks.name}>
              {projectName || '请选择项目'}
            </Text>
            <Icon name={isOpen ? 'up-filled' : 'down-filled'} size={12} color={looks.name.color} />
          </Pressable>
        }
        leftNode={[{iconType: 'left', handler: () => navigatePrev()}]}
      />
      <ProjectPicker
        drawerVisible={isOpen}
        onCancel={() => setOpen(false)}
        onConfirm={({id, name}) => {
          setOpen(false);
          if (id !== projectId || name !== projectName) onChange({projectId: id, projectName: name});
        }}
      />
    </>
  );
}

const headerLooks = (theme: Theme) =>
  StyleSheet.create({
    title: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs, maxWidth: '75%'},
    name: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
    },
  });
