import {qrCodePicture} from '@library/shared/share';
import {View} from 'react-native';
import {businessCard} from './card.sample';
import {CARD_WIDTH, CardPoster} from './CardPoster';
import {defaultAvatar} from './picture';

/** As it is captured: wider than the phone. */
export const poster = () => (
  <View style={{width: CARD_WIDTH}}>
    <CardPoster
      card={businessCard({businessCardType: 'STYLE_THREE'})}
      avatar={defaultAvatar.uri ?? ''}
      miniProgramCode={qrCodePicture('https://pellumo.example/card').uri ?? ''}
      bizCardBriefIntro="我是王芳， 为您的生意找到更多客户。"
    />
  </View>
);
