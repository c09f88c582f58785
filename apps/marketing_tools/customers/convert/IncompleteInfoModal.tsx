/*
 * Offers the ways on when a clue lacks data: contact the customer, open the form, or cancel. The
 * parent holds `visible`; apart from cancel, which only closes, the buttons close the panel first
 * and then act. The contact buttons depend on whether the clue has a phone.
 */
import {CallPhone, SMS} from '@library/common/nativeServices';
import {StyleSheet} from 'react-native';
import {Button, Text, type Theme, useTheme, View} from 'vantel';
import {useContactTexts} from '../../store/customers';
import {type ContactButton, ContactPanel} from '../contact/ContactPanel';
import {useWechat} from '../contact/useWechat';
import type {ToolkitClue} from '../types';

/** In milliseconds: the toast waits until the dialog has closed. */
const TOAST_DELAY = 300;

export type IncompleteInfoModalProps = {
  /**
   * While undefined, it gives an empty name and no phone.
   */
  data: (Pick<ToolkitClue, 'clueName' | 'clueContactInfos'> & {clueChannelName?: string}) | undefined;
  visible: boolean;
  /**
   * Has to make `visible` false, as the panel doesn't hide itself.
   */
  onBackgroundPress: () => void;
  navigateFunc: () => void;
};

/** Tells that the customer's data are incomplete: the user can fill them in, or ask the customer. */
export function IncompleteInfoModal({
  data,
  visible,
  onBackgroundPress,
  navigateFunc,
}: IncompleteInfoModalProps) {
  const looks = useTheme(modalLooks);
  const {messageShareContent} = useContactTexts(visible);
  const {writeInWechat, wechatPanel} = useWechat();
  // Takes the first contact without asking, and adds no prefix: 13900008001 is dialled as it
  // stands.
  const phone = data?.clueContactInfos?.[0]?.phone;

  // Gives back a handler and runs nothing yet, so its result can go straight to `onPress`.
  const closing = (next: () => void) => () => {
    onBackgroundPress();
    next();
  };
  // `||` also passes over an empty string: '' and a channel name of '小店' give '小店'. With neither,
  // `writeInWechat` gets '' and skips the copying.
  const name = data?.clueName || data?.clueChannelName || '';
  const buttons: ContactButton[] = [
    {icon: 'wechat', label: '微信', onPress: closing(() => void writeInWechat(name, TOAST_DELAY))},
  ];
  if (phone) {
    buttons.push(
      {icon: 'call', label: '电话', onPress: closing(() => CallPhone(phone))},
      {icon: 'message', label: '短信', onPress: closing(() => SMS(phone, messageShareContent))},
    );
  }
  // Both panels are drawn even while hidden, because `writeInWechat` goes on after the first has
  // closed and then opens the second.
  return (
    <>
      <ContactPanel
        visible={visible}
        onBackgroundPress={onBackgroundPress}
        buttons={buttons}
        head={
          <View style={looks.head}>
            <Text style={looks.title}>客户资料填写不完整，暂不可置为商机</Text>
            <Text style={looks.text}>如暂不知道客户资料可尝试以下方式联系客户</Text>
          </View>
        }
      >
        <View style={looks.foot}>
          <Button size="lg" title="填写客户资料" onPress={closing(navigateFunc)} />
          <Button type="outline" size="lg" title="取消" onPress={onBackgroundPress} />
        </View>
      </ContactPanel>
      {wechatPanel}
    </>
  );
}

const modalLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {alignItems: 'center', gap: 6, paddingTop: 20},
    title: {fontSize: 15, fontWeight: theme.font_weight_medium, color: theme.color_text_title},
    text: {fontSize: 14, color: theme.color_text_placeholder},
    foot: {gap: 12, paddingHorizontal: 26, paddingBottom: 16},
  });
