import {
  ChannelSheet,
  PosterBar,
  PosterImage,
  PosterPreview,
  qrCodePicture,
  shareIcons,
  ShareSheet,
  type ShareSheetProps,
  useCapture,
} from '@library/shared/share';
import {useState} from 'react';
import {Button, colors, Text, View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';

const labels = {
  weixin: '微信好友',
  timeline: '朋友圈',
  poster: '生成海报',
  longPicture: '生成长图',
  system: '系统分享',
};

function Opened({log, button, ...sheet}: CaseProps & Partial<ShareSheetProps> & {button: string}) {
  const [isOpen, setOpen] = useState(false);
  const targets = Object.entries({...labels, jintra: 'Jintra录屏'}).map(([key, label]) => ({
    label,
    icon: shareIcons[key as keyof typeof shareIcons],
    onPress: () => {
      setOpen(false);
      log('onPress', key);
    },
  }));
  return (
    <>
      <Button title={button} onPress={() => setOpen(true)} />
      <ShareSheet visible={isOpen} onClose={() => setOpen(false)} targets={targets} {...sheet} />
    </>
  );
}

/** With a hint at one of the targets over it. */
export const drawer = ({log}: CaseProps) => (
  <Opened
    log={log}
    button="分享"
    above={<Text style={{padding: 24, backgroundColor: 'white'}}>可以预览案例啦！</Text>}
  />
);

export const cards = ({log}: CaseProps) => <Opened log={log} button="分享方案" frame="cards" />;

export const channels = ({log}: CaseProps) => {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button title="分享活动" onPress={() => setOpen(true)} />
      <ChannelSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        onClick={channel => log('onClick', channel)}
        shareConfig={{title: '晨光夏季新品', text: '点击查看', url: 'https://pellumo.example/activity'}}
      />
    </>
  );
};

const poster = (
  <View style={{padding: 20, backgroundColor: colors.primary_1}}>
    <Text style={{fontSize: 18}}>晨光美妆人群策略</Text>
    <PosterImage
      source={qrCodePicture('https://pellumo.example/案例')}
      style={{width: 240, height: 240, marginVertical: 20}}
    />
    <Text>王芳</Text>
  </View>
);

/** Posters are drawn out of sight, then shown as the picture that was made of them. */
export const posters = ({log}: CaseProps) => {
  const {take, stage} = useCapture();
  const [file, setFile] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      {stage}
      <Button
        title="生成海报图片"
        onPress={async () => {
          setFile(await take(poster, {width: 280}));
          setOpen(true);
        }}
      />
      <PosterPreview
        poster={file && isOpen ? {file} : undefined}
        onClose={() => setOpen(false)}
        onAction={action => log('onAction', action)}
      />
    </>
  );
};

export const bar = ({log}: CaseProps) => (
  <View style={{paddingTop: 90}}>
    <PosterBar
      poster={{file: shareIcons.poster.uri ?? ''}}
      actions={{weixin: '微信好友', timeline: '朋友圈', save: '保存长图', system: true}}
      onAction={action => log('onAction', action)}
    />
  </View>
);
