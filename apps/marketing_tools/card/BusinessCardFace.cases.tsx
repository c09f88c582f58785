import {View} from 'react-native';
import {BusinessCardFace} from './BusinessCardFace';
import {defaultAvatar} from './picture';
import {CARD_LIST} from './themes';

const person = {
  name: '王芳',
  position: '销售经理',
  company: 'Veltrane',
  mobile: '13801000011',
  email: 'wang.fang@pellumo.example',
  avatar: defaultAvatar.uri,
  businessType: 1,
};

const inAllThemes = (props: object) => (
  <View style={{gap: 12}}>
    {CARD_LIST.map(theme => (
      <BusinessCardFace key={theme} {...person} businessCardType={theme} {...props} />
    ))}
  </View>
);

export const themes = () => inAllThemes({isCheck: true});
export const asCustomersSeeIt = () => inAllThemes({isPreview: true, isCheck: true});
export const incomplete = () => inAllThemes({hasCompleted: false, mobile: '', email: ''});
export const longName = () => (
  <BusinessCardFace {...person} name="一个名字很长很长很长很长的同事" businessCardType="STYLE_NINE" />
);
