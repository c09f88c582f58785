/*
 * Draws the line of text below a field, coloured by the status, with an icon for a warning or a
 * running check.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {TextNode} from '../core/children';
import type {IconName} from '../Icon/iconSet';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

/**
 * `string & {}` admits other texts, such as the empty one for no status, and still lets editors
 * suggest the three names.
 */
export type ValidateStatus = 'error' | 'warning' | 'validating' | (string & {});

export type FieldStatusMessageProps = {
  msg?: ReactNode;
  validateStatus?: ValidateStatus;
  hasFeedback?: boolean;
};

/**
 * An error has no entry, so it shows as text alone.
 */
const icons: Record<string, IconName | undefined> = {
  warning: 'attention-outline',
  validating: 'loading-part',
};

export const makeFieldStatusMessage = ({useTheme, Icon, classOf}: Kit) =>
  function FieldStatusMessage({msg = '', validateStatus = '', hasFeedback = true}: FieldStatusMessageProps) {
    const looks = useTheme(messageLooks);
    const icon = icons[validateStatus];
    // Without a text, an error draws nothing, but a warning or a running check keeps its line,
    // even if `hasFeedback` is off.
    if (!msg && !icon) return null;
    return (
      <View
        role={validateStatus === 'error' ? 'alert' : undefined}
        style={[classOf('from-field-help'), looks.line]}
      >
        {hasFeedback && icon && (
          <Icon
            size="sm"
            name={icon}
            style={classOf('from-field-help-icon')}
            color={(validateStatus === 'warning' ? looks.warning : looks.validating).color}
          />
        )}
        <TextNode
          style={[
            classOf('from-field-help-text'),
            looks.text,
            validateStatus === 'error' && looks.error,
            validateStatus === 'warning' && looks.warning,
          ]}
        >
          {msg}
        </TextNode>
      </View>
    );
  };

/**
 * `validating` colours only the icon; the text keeps the placeholder colour.
 */
const messageLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 4},
    text: {
      flexShrink: 1,
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
    error: {color: theme.color_brand_danger},
    warning: {color: theme.color_brand_warning},
    validating: {color: theme.color_brand_primary},
  });
