import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, type Theme, useTheme} from 'vantel';
import {StatusTag} from '../ui';

const stageColors = (theme: Theme) => ({
  processing: {color: theme.primary_6, backgroundColor: theme.primary_1},
  win: {color: theme.success_6, backgroundColor: theme.success_1},
  lose: {color: theme.grey_10, backgroundColor: theme.color_ground_light},
});
const plain = {color: colors.grey_10, backgroundColor: 'transparent'};

export type OpportunityStageNameProps = {
  /** The type of the stage: "processing", "win" or "lose". */
  id?: string;
  name: string;
  style?: StyleProp<ViewStyle>;
};

/** Whether an opportunity is open, won or lost, as a tag in its colour. Without a name nothing is drawn. */
export const OpportunityStageName = ({id = '', name, style}: OpportunityStageNameProps) => (
  <StatusTag
    text={name}
    status={id}
    table={useTheme(stageColors)}
    fallback={plain}
    style={[styles.tag, style]}
    textStyle={styles.text}
  />
);

const styles = StyleSheet.create({tag: {alignSelf: 'center'}, text: {fontSize: 11, lineHeight: 16}});
