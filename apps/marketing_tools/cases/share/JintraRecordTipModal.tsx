import {shareIcons} from '@library/shared/share';
import {Image, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {TipCard, type TipCardProps} from '../TipCard';

/** Explains how to see the case as an ad in Jintra itself. */
export function JintraRecordTipModal(tip: Pick<TipCardProps, 'onEnough' | 'onClose'>) {
  const looks = useTheme(tipLooks);
  return (
    <TipCard
      {...tip}
      picture={
        <View style={looks.picture}>
          <Image source={shareIcons.jintra} style={looks.icon} />
          <Text style={looks.name}>Jintra录屏</Text>
        </View>
      }
      title="可以在Jintra上预览案例啦！"
      steps={[
        <>
          分享弹窗中点击『<Text style={looks.darker}>Jintra录屏</Text>』
        </>,
        '重启Jintra，上滑至第一条广告',
      ]}
    />
  );
}

const tipLooks = (theme: Theme) =>
  StyleSheet.create({
    picture: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', width: 170, height: 56},
    icon: {width: 50, height: 50},
    name: {marginLeft: 10, fontSize: 17, fontWeight: '600', color: theme.color_text_white},
    darker: {fontSize: 15, color: theme.color_text_title},
  });
