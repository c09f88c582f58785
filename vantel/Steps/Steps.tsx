import {Children, isValidElement, type ReactNode} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {TextNode, withProps} from '../core/children';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type StepProps = {
  className?: string;
  title?: ReactNode;
  content?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Set by `Steps`: whether the step is done, and whether it is the current one. */
  highlight?: boolean;
  active?: boolean;
};

/** Steps one after the other, in colour up to the current one. */
export function makeSteps({useTheme, classOf}: Kit, makeLooks: StepLooks = stepLooks) {
  function Step({title, content, style, highlight = false, active = false, className}: StepProps) {
    const looks = useTheme(makeLooks);
    return (
      <View style={[classOf('step', className), looks.step, style]}>
        <View style={[classOf('step-node'), looks.node]}>
          <View
            style={[
              classOf('step-node-dot'),
              looks.dot,
              highlight && looks.doneDot,
              active && looks.activeDot,
            ]}
          />
          <View style={[classOf('step-node-line'), looks.line, highlight && !active && looks.doneLine]} />
        </View>
        <View style={[classOf('step-content'), looks.texts]}>
          <TextNode style={[classOf('step-content-title'), looks.title]}>{title}</TextNode>
          <TextNode style={[classOf('step-content-text'), looks.content]}>{content}</TextNode>
        </View>
      </View>
    );
  }

  function Steps({current = 0, stepHighlight = false, children, className}: StepsProps) {
    const given = Children.toArray(children).filter(isValidElement);
    const steps = withProps<StepProps>(given, (_, at) => ({
      highlight: stepHighlight && at <= current,
      active: stepHighlight && at === current,
    }));
    const names = classOf('steps', className);
    return names ? <View style={names}>{steps}</View> : steps;
  }

  return Object.assign(Steps, {Step});
}

export type StepsProps = {
  className?: string;
  current?: number;
  stepHighlight?: boolean;
  children?: ReactNode;
};

type Boxes = Record<
  'step' | 'node' | 'dot' | 'doneDot' | 'activeDot' | 'line' | 'doneLine' | 'texts',
  ViewStyle
>;
export type StepLooks = (theme: Theme) => Boxes & Record<'title' | 'content', TextStyle>;

export const stepLooks: StepLooks = theme =>
  StyleSheet.create({
    step: {flexDirection: 'row'},
    node: {width: 20, alignItems: 'center'},
    dot: {width: 8, height: 8, marginTop: 7, borderRadius: 4, backgroundColor: theme.grey_6},
    doneDot: {backgroundColor: theme.color_brand_primary},
    activeDot: {
      width: 12,
      height: 12,
      marginTop: 5,
      borderRadius: 6,
      borderWidth: 3,
      borderColor: theme.primary_2,
    },
    line: {flex: 1, width: 1, minHeight: 16, marginTop: 4, backgroundColor: theme.color_ground_dark},
    doneLine: {backgroundColor: theme.color_brand_primary},
    texts: {flex: 1, marginLeft: theme.padding_sm, paddingBottom: theme.padding_lg},
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
    },
    content: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
  });
