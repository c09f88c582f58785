import {checkInnerNetState, openMarlo, useInnerNet, watchInnerNet} from '@library/common/innerNet';
import {updateCovers} from '@platform/overlays';
import {type ReactNode, useEffect, useEffectEvent, useRef, useState} from 'react';
import {AppState, type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Button, colors, Icon, Text, type Theme, Toast, useTheme, View} from 'vantel';
import {Container, type ContainerProps} from '../Container';

export type InnerNetWrapperProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** With "cn", the VPN also has to use its node in China. */
  vpnNode?: 'cn' | 'default';
  /** With "card", the prompt has a single line. */
  type?: 'card';
  /** Gives the prompt a page of its own, with a back button. */
  useContainer?: boolean;
  containerProps?: ContainerProps;
  /** Keeps content that was shown before, and everything typed into it, below the prompt. */
  keepContent?: boolean;
  onNetStateChange?: (state: {isInnerNet: boolean}) => void;
  onVpnNodeChange?: (state: {isChinaNode: boolean}) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** Milliseconds for which the app waits for the VPN to connect. */
const LONGEST_WAIT = 5000;

/** Shows its content only in the company's network. Elsewhere it shows a prompt to connect. */
export function InnerNetWrapper({
  children,
  style,
  contentStyle,
  vpnNode = 'default',
  type,
  useContainer = false,
  containerProps,
  keepContent = false,
  onNetStateChange,
  onVpnNodeChange,
  onLayout,
}: InnerNetWrapperProps) {
  const looks = useTheme(wrapperLooks);
  const {isInnerNet, isChinaNode} = useInnerNet();
  const isReachable = isInnerNet && (vpnNode !== 'cn' || isChinaNode);
  const [isChecking, setChecking] = useState(false);
  const [wasShown, setWasShown] = useState(isReachable);
  if (isReachable && !wasShown) setWasShown(true);

  const told = useRef({isInnerNet, isChinaNode});
  const tell = useEffectEvent((now: typeof told.current) => {
    const before = told.current;
    told.current = now;
    if (before.isInnerNet !== now.isInnerNet) onNetStateChange?.({isInnerNet: now.isInnerNet});
    if (before.isChinaNode !== now.isChinaNode) onVpnNodeChange?.({isChinaNode: now.isChinaNode});
  });
  useEffect(() => tell({isInnerNet, isChinaNode}), [isInnerNet, isChinaNode]);

  // The prompt may cover a web page, which must not get the back key then.
  useEffect(updateCovers, [isReachable]);
  useEffect(() => (isReachable ? undefined : watchInnerNet()), [isReachable]);
  useEffect(() => {
    if (isInnerNet) return;
    let timer: ReturnType<typeof setTimeout>;
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active') return;
      setChecking(true);
      clearTimeout(timer);
      timer = setTimeout(() => setChecking(false), LONGEST_WAIT);
    });
    return () => {
      subscription.remove();
      clearTimeout(timer);
      setChecking(false);
    };
  }, [isInnerNet]);

  const connect = () => void openMarlo().catch((error: Error) => Toast.error(error.message));
  const check = async () => {
    setChecking(true);
    await checkInnerNetState(true, LONGEST_WAIT);
    setChecking(false);
  };

  const prompt =
    type === 'card' ? (
      <View style={looks.card}>
        <Icon name="attention-outline" size="sm" color={colors.grey_9} />
        <Text style={looks.text}>
          {'数据仅在内网可见，'}
          <Text accessibilityRole="link" style={looks.link} onPress={connect}>
            连接VPN
          </Text>
          {'后查看'}
        </Text>
      </View>
    ) : (
      <View style={looks.page}>
        <Text style={looks.title}>请连接内网</Text>
        <Text style={looks.text}>
          {isInnerNet ? '请将Marlo切换至中国节点后查看' : '此内容仅在公司内网可见，请通过Marlo连接VPN'}
        </Text>
        <View style={looks.buttons}>
          <Button type="outline" title="刷新" style={looks.button} onPress={check} />
          <Button title="去连接" style={looks.button} onPress={connect} />
        </View>
        <Text style={looks.tips}>连接成功后页面将自动刷新</Text>
      </View>
    );

  const hasContent = isReachable || (keepContent && wasShown);
  return (
    <View style={[looks.wrapper, style]} onLayout={onLayout}>
      {hasContent && (
        <View style={[looks.wrapper, contentStyle, !isReachable && looks.kept]}>{children}</View>
      )}
      {!isReachable &&
        (useContainer ? (
          <Container useBackHeader={!containerProps?.useHeader} {...containerProps}>
            {prompt}
          </Container>
        ) : (
          prompt
        ))}
      {isChecking && !isReachable && (
        <View style={looks.cover}>
          <Icon name="loading" size="lg" color={colors.primary_6} />
        </View>
      )}
    </View>
  );
}

const wrapperLooks = (theme: Theme) =>
  StyleSheet.create({
    wrapper: {flexGrow: 1, flexShrink: 1},
    kept: {display: 'none'},
    page: {
      flex: 1,
      minHeight: 540,
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding_md,
      backgroundColor: theme.color_bg_base,
    },
    card: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, padding: 16},
    title: {color: theme.color_text_title, fontSize: theme.font_size_title},
    text: {color: theme.color_text_placeholder, fontSize: theme.font_size_tip},
    link: {color: theme.color_brand_primary},
    buttons: {flexDirection: 'row', gap: theme.padding_lg, marginTop: theme.margin_xs},
    button: {width: 120},
    tips: {
      position: 'absolute',
      bottom: 60,
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tag,
    },
    cover: {
      ...StyleSheet.absoluteFillObject,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(255, 255, 255, 0.7)',
    },
  });
