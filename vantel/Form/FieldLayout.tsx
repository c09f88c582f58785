/*
 * Draws the row of a field: the label and the control beside or above each other, a line, the
 * message and the extra text. `makeFieldLayout` ties the component to a kit and a look once; each
 * drawing then takes the layout and the field's fault from the form's context. The status follows
 * from that fault unless the caller gives one, and it colours both the line and the message.
 */
import {type ReactNode, useContext, useId} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {TextNode} from '../core/children';
import type {Theme} from '../theme/tokens';
import {makeFieldStatusMessage, type ValidateStatus} from './FieldStatusMessage';
import {FormContext} from './FormContext';
import {readPath} from './paths';
import {makeRequiredMark} from './RequiredMark';
import type {Kit} from '../core/kit';

export type FieldLook = {
  label?: ReactNode;
  /** Draws the star of a required field. Only `rules` checks the value. */
  required?: boolean;
  /**
   * Only shades the row and fades the label here; the control gets its own `disabled` from the
   * field.
   */
  disabled?: boolean;
  /**
   * Also governs the second line below the messages: `false` removes both.
   */
  underLine?: boolean;
  /** Shows an icon for the status. */
  hasFeedback?: boolean;
  /** Replaces the status that follows from the field's faults. */
  validateStatus?: ValidateStatus;
  /** Replaces the text of the field's fault. An empty text hides it. */
  help?: ReactNode;
  /**
   * An empty string leaves the node out; any other value, `undefined` too, is handed to
   * `TextNode`.
   */
  extra?: ReactNode;
  /**
   * Goes to the inner row with label and control, not to the outermost view.
   */
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<ViewStyle>;
  childrenStyle?: StyleProp<ViewStyle>;
  /** The style of the row with its line. */
  wrapperStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  /**
   * Reaches the line under the control, not the last one below the messages.
   */
  underLineStyle?: StyleProp<ViewStyle>;
};

export type FieldLayoutProps = FieldLook & {name: string; children: ReactNode};

/** The differences between the versions of the kit. */
export type FormLook = {
  /** Draws a second line below the field's messages. */
  hasLastLine: boolean;
  /** The greatest number of lines of a label. */
  labelLines?: number;
};

/**
 * Call it once for a kit, outside of drawing: each call makes new component types, and React would
 * mount the fields afresh and lose their state.
 */
export function makeFieldLayout(kit: Kit<'Divider'>, {hasLastLine, labelLines}: FormLook) {
  const {useTheme, classOf, Divider} = kit;
  const FieldStatusMessage = makeFieldStatusMessage(kit);
  const RequiredMark = makeRequiredMark(kit);

  return function FieldLayout({
    name,
    label,
    required = false,
    disabled = false,
    underLine = true,
    hasFeedback = true,
    validateStatus,
    help,
    extra,
    style,
    labelStyle,
    childrenStyle,
    wrapperStyle,
    labelTextStyle,
    underLineStyle,
    children,
  }: FieldLayoutProps) {
    const looks = useTheme(fieldLooks);
    const labelId = useId();
    // Undefined outside a form. The field then has no fault and is laid out horizontally, so
    // `beside` is tested by "not vertical".
    const form = useContext(FormContext);
    // The errors are nested like the values: for "contact.phone" this reads
    // `errors.contact.phone.message`.
    const fault = readPath(form?.errors, `${name}.message`) as string | undefined;
    // An empty `validateStatus` isn't replaced by `??`: it takes away the look of an error, while
    // the text of the fault stays.
    const status = validateStatus ?? (fault === undefined ? '' : 'error');
    // A required field without a label still gets the label's box, since the star is drawn in it.
    const hasLabel = required || (label !== undefined && label !== null && label !== '');

    return (
      <View style={classOf('form-field')}>
        <View style={[classOf('form-field-content'), wrapperStyle]}>
          <View
            style={[
              classOf('form-field-content-main'),
              looks[form?.layout ?? 'horizontal'],
              disabled && looks.disabled,
              style,
            ]}
          >
            {hasLabel && (
              <View
                id={labelId}
                style={[classOf('form-field-label'), looks.label, disabled && looks.faded, labelStyle]}
              >
                <TextNode
                  numberOfLines={labelLines}
                  style={[classOf('form-field-label-text'), looks.labelText, labelTextStyle]}
                >
                  {label}
                </TextNode>
                {required && <RequiredMark />}
              </View>
            )}
            <View
              role="group"
              aria-labelledby={hasLabel ? labelId : undefined}
              style={[
                classOf('form-field-child'),
                form?.layout !== 'vertical' && looks.beside,
                childrenStyle,
              ]}
            >
              {children}
            </View>
          </View>
          {underLine && (
            <Divider style={[status === 'error' ? looks.faultyRule : looks.rule, underLineStyle]} />
          )}
        </View>
        <FieldStatusMessage msg={help ?? fault} validateStatus={status} hasFeedback={hasFeedback} />
        {extra !== '' && <TextNode style={[classOf('form-field-extra'), looks.extra]}>{extra}</TextNode>}
        {underLine && hasLastLine && <Divider style={looks.rule} />}
      </View>
    );
  };
}

/**
 * `horizontal` and `vertical` are looked up by the form's layout, so a new layout needs an entry
 * of the same name. `beside` gives the control what the label leaves: 238 in a row of 360. Both
 * rules are equally thick, so a fault changes the colour without moving anything.
 */
const fieldLooks = (theme: Theme) =>
  StyleSheet.create({
    horizontal: {flexDirection: 'row', alignItems: 'center', paddingVertical: theme.padding_md},
    vertical: {gap: theme.padding_sm, paddingVertical: theme.padding_md},
    beside: {flex: 1},
    disabled: {backgroundColor: theme.color_ground_light},
    label: {flexDirection: 'row', width: 122},
    faded: {opacity: 0.5},
    labelText: webStyle({flexShrink: 1, color: theme.color_text_content, fontSize: 15, lineHeight: 21}),
    extra: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
    rule: {borderWidth: 0.5, borderColor: theme.color_divider_line},
    faultyRule: {borderWidth: 0.5, borderColor: theme.color_brand_danger},
  });
