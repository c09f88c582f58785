import {Collapse, Loading} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewProps, type ViewStyle} from 'react-native';
import {Dialog, Icon, Text, type Theme, useTheme, View} from 'vantel';

export type CollapseCardProps = Omit<ViewProps, 'style' | 'children'> & {
  title: ReactNode;
  loading?: boolean;
  canCollapse?: boolean;
  onBodyLayout?: ViewProps['onLayout'];
  /** Stands at the end of the header. */
  extra?: ReactNode;
  /** Explains the title. */
  questionMark?: string;
  headerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A card whose content folds away below its title. */
export function CollapseCard({
  title,
  loading = false,
  canCollapse = true,
  onBodyLayout,
  extra,
  questionMark,
  headerStyle,
  style,
  children,
  ...rest
}: CollapseCardProps) {
  const looks = useTheme(cardLooks);
  const [isOpen, setOpen] = useState(true);
  return (
    <View {...rest} style={[looks.card, isOpen && looks.open, style]}>
      <Pressable
        accessibilityRole={canCollapse ? 'button' : undefined}
        accessibilityState={canCollapse ? {expanded: isOpen} : undefined}
        disabled={!canCollapse}
        style={[looks.header, headerStyle]}
        onPress={() => setOpen(!isOpen)}
      >
        {typeof title === 'string' ? (
          <Text style={looks.title} numberOfLines={1}>
            {title}
          </Text>
        ) : (
          title
        )}
        {questionMark && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="说明"
            hitSlop={8}
            onPress={() => Dialog.alert({showTitle: false, content: questionMark})}
          >
            <Icon name="question-outline" size={14} color={looks.faint.color} />
          </Pressable>
        )}
        <View style={looks.end}>
          {extra}
          {canCollapse && <Icon name={isOpen ? 'up' : 'down'} size={14} color={looks.faint.color} />}
        </View>
      </Pressable>
      <Collapse isOpen={isOpen} duration={200}>
        <View style={looks.body} onLayout={onBodyLayout}>
          {loading ? <Loading /> : children}
        </View>
      </Collapse>
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {borderRadius: theme.border_radius_md, backgroundColor: theme.color_bg_white},
    open: {minHeight: 20},
    header: {flexDirection: 'row', alignItems: 'center', gap: 4, padding: theme.padding_md},
    title: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      fontWeight: theme.font_weight_medium,
    },
    end: {flexDirection: 'row', flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 4},
    faint: {color: theme.color_text_placeholder},
    body: {paddingHorizontal: theme.padding_md, paddingBottom: theme.padding_md},
  });
