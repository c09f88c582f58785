/*
 * Makes a card with its header, body and footer for one kit, and hangs the three parts on the card
 * as properties. The parts take their looks from the theme themselves, while the card also passes
 * its own looks down to its children as `_style`. Header, footer and the body's title go through
 * `Slot`, and the body's children through `withTexts`, because React Native accepts bare text only
 * inside a text element.
 */
import {Children, isValidElement, type ReactNode} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewProps, type ViewStyle} from 'react-native';
import {Text} from '../basics/Text';
import {TextNode, withProps} from '../core/children';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

type CardLooks = ReturnType<typeof cardLooks>;

/** Gives the card's looks to its parts as `_style`, also to those that aren't the kit's. */
const lookedAfter = (children: ReactNode, looks: CardLooks) =>
  withProps<{_style?: CardLooks}>(children, child =>
    // Elements of the browser don't have this prop.
    typeof child.type === 'string' ? {} : {_style: looks},
  );

export function makeCard({useTheme, classOf}: Kit) {
  // Takes out the props it knows and drops the others, including the `_style` that the card hands
  // down.
  function CardHeader({content, extra, style, className}: CardHeaderProps) {
    const looks = useTheme(cardLooks);
    return (
      <View style={[classOf('card-header', className), looks.header, style]}>
        <Slot text={looks.headerContent} wrapper={looks.contentWrapper}>
          {content}
        </Slot>
        <Slot text={looks.extra} wrapper={looks.extraWrapper}>
          {extra}
        </Slot>
      </View>
    );
  }

  // Without a title the slot draws nothing, but the content view is there even when the body has
  // no children.
  function CardBody({title, bodyContentStyle, style, className, children}: CardBodyProps) {
    const looks = useTheme(cardLooks);
    return (
      <View style={[classOf('card-body', className), looks.body, style]}>
        <Slot text={looks.bodyTitle} wrapper={looks.bodyTitleWrapper}>
          {title}
        </Slot>
        <View style={[classOf('card-body-content'), looks.bodyContent, bodyContentStyle]}>
          {withTexts(children, looks.bodyText)}
        </View>
      </View>
    );
  }

  // Other view props go on to the outer view. `_style` is picked out by name so that it doesn't
  // travel along with them.
  function CardFooter({content, extra, style, className, _style, ...rest}: CardFooterProps) {
    const looks = useTheme(cardLooks);
    return (
      <View {...rest} style={[classOf('card-footer', className), looks.footer, style]}>
        <Slot text={looks.footerContent} wrapper={looks.contentWrapper}>
          {content}
        </Slot>
        <Slot text={looks.extra} wrapper={looks.extraWrapper}>
          {extra}
        </Slot>
      </View>
    );
  }

  function Card({style, className, children, ...rest}: ViewProps & {className?: string}) {
    const looks = useTheme(cardLooks);
    return (
      <View {...rest} style={[classOf('card', className), looks.card, style]}>
        {lookedAfter(children, looks)}
      </View>
    );
  }

  // The parts are attached to the function created in this call, so cards of different kits don't
  // share them.
  return Object.assign(Card, {Header: CardHeader, Body: CardBody, Footer: CardFooter});
}

/**
 * Numbers count as text because `{3}` between words arrives as a child of its own.
 */
const isText = (child: ReactNode) => typeof child === 'string' || typeof child === 'number';

/** Texts without elements are joined, so that they stay on one line. Between elements each is a text of its own. */
function withTexts(children: ReactNode, style: StyleProp<TextStyle>) {
  // `toArray` leaves out null, undefined and booleans, so a condition that yields `false` doesn't
  // keep the texts around it from being joined.
  const parts = Children.toArray(children);
  if (!parts.some(isText)) return children;
  // With `拜访 {3} 次` the parts are two strings and a number. One text around all of them keeps the
  // sentence together, where three texts in a view would stack.
  if (parts.every(isText)) return <Text style={style}>{parts}</Text>;
  return Children.map(children, child => <TextNode style={style}>{child}</TextNode>);
}

type SlotProps = {children: ReactNode; text: StyleProp<TextStyle>; wrapper?: StyleProp<ViewStyle>};

/** Draws a text in the style of the section, and an element in its wrapper. */
function Slot({children, text, wrapper}: SlotProps) {
  // A fragment counts as an element and gets the wrapper. An array doesn't, and goes into the text
  // below.
  if (isValidElement(children)) return <View style={wrapper}>{children}</View>;
  // Zero is falsy but a real value to show, so it is let through by name, while null and `false`
  // draw nothing.
  return children || children === 0 ? <Text style={text}>{children}</Text> : null;
}

export type CardHeaderProps = {
  className?: string;
  content?: ReactNode;
  extra?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export type CardBodyProps = {
  className?: string;
  title?: ReactNode;
  bodyContentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Unlike the header and the body, the footer accepts all view props, such as `onLayout` or
 * `testID`.
 */
export type CardFooterProps = ViewProps & {
  className?: string;
  content?: ReactNode;
  extra?: ReactNode;
  _style?: CardLooks;
};

const cardLooks = (theme: Theme) => {
  // `as const` keeps the literal types; as a plain `string`, `flexDirection` would not fit the
  // style type once spread into `header` and `footer`.
  const row = {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'} as const;
  const small = {fontSize: theme.font_size_tip, lineHeight: theme.line_height_tip} as const;
  // In the header and footer the content may shrink and the extra text may not, so a long title
  // gives way first, and the extra text is held to half the width. An extra element gets just the
  // margin from its wrapper.
  return StyleSheet.create({
    card: {
      padding: theme.padding_md,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_white,
    },
    header: {...row, paddingBottom: theme.padding_sm},
    headerContent: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      fontWeight: theme.font_weight_medium,
    },
    extra: {
      ...small,
      flexShrink: 0,
      maxWidth: '50%',
      marginLeft: theme.padding_sm,
      color: theme.color_text_placeholder,
    },
    contentWrapper: {flexShrink: 1},
    extraWrapper: {marginLeft: theme.padding_sm},
    body: {},
    bodyTitle: {
      marginBottom: theme.padding_sm,
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      fontWeight: theme.font_weight_medium,
    },
    bodyTitleWrapper: {marginBottom: theme.padding_sm},
    bodyContent: {},
    bodyText: {
      color: theme.color_text_content,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
    },
    footer: {...row, paddingTop: theme.padding_sm},
    footerContent: {...small, flexShrink: 1, color: theme.color_text_content},
  });
};
