import {useOpenSheet} from '@library/core/navigation';
import {useEffect, useEffectEvent, useState} from 'react';
import {Image, Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {Icon, Modal, Text, type Theme, useTheme, View} from 'vantel';
import {HintBubble} from './HintBubble';
import {type PosterAction, posterActions, type PosterFile, sendPoster} from './posterActions';

export type PosterPreviewProps = {
  /** Without a poster the preview is closed. */
  poster: PosterFile | undefined;
  /** Called by the cross, a press beside the poster, the back key, another page that opens, and each action. */
  onClose: () => void;
  /** Called before the action runs. */
  onAction?: (action: PosterAction) => void;
  title?: string;
  /** The poster is made for the system's share sheet, which opens by itself. */
  isSystem?: boolean;
};

const actions = ['weixin', 'timeline', 'save', 'system'] as const;

/** Shows a poster over the page, with buttons that save or share it. */
export function PosterPreview({poster, onClose, onAction, title = '生成海报', isSystem}: PosterPreviewProps) {
  useOpenSheet(!!poster, onClose);
  // Keeps the last poster in sight while the preview slides out.
  const [shown, setShown] = useState(poster);
  if (poster && poster !== shown) setShown(poster);

  const act = (action: PosterAction) => {
    if (!poster) return;
    onAction?.(action);
    onClose();
    // The system's share sheet opens after the preview has slid out.
    if (action === 'system') setTimeout(() => void sendPoster(action, poster), 400);
    else void sendPoster(action, poster);
  };
  const shareAtOnce = useEffectEvent(() => act('system'));
  const own = isSystem ? poster?.file : undefined;
  useEffect(() => {
    if (own) shareAtOnce();
  }, [own]);

  return (
    <Modal
      aria-label={title}
      visible={!!poster}
      animationType="slide-bottom"
      animationDuration={300}
      maskColor="#333333"
      maskOpacity={0.92}
      onMaskPress={onClose}
    >
      {shown && <Poster file={shown.file} title={title} onAction={act} onClose={onClose} />}
    </Modal>
  );
}

type PosterProps = {
  file: string;
  title: string;
  onAction: (action: PosterAction) => void;
  onClose: () => void;
};

/** The height of everything but the picture. */
const AROUND = 330;

function Poster({file, title, onAction, onClose}: PosterProps) {
  const looks = useTheme(posterLooks);
  const window = useWindowDimensions();
  const [ratio, setRatio] = useState(4 / 5);
  useEffect(() => {
    let isHere = true;
    Image.getSize(
      file,
      (width, height) => isHere && width > 0 && height > 0 && setRatio(width / height),
      () => {},
    );
    return () => void (isHere = false);
  }, [file]);
  const width = Math.min(window.width - (window.width > 330 ? 100 : 60), (window.height - AROUND) * ratio);
  return (
    <View style={looks.column}>
      <Text style={looks.title}>{title}</Text>
      <Image
        source={{uri: file}}
        style={[looks.poster, {width, height: width / ratio}]}
        resizeMode="contain"
        accessibilityLabel={title}
      />
      <View style={[looks.actions, {width: window.width}]}>
        {actions.map(action => (
          <Pressable
            key={action}
            accessibilityRole="button"
            style={looks.action}
            onPress={() => onAction(action)}
          >
            <Image source={posterActions[action].icon} style={looks.icon} />
            <Text style={looks.label}>{posterActions[action].label}</Text>
          </Pressable>
        ))}
        <HintBubble style={looks.hint} />
      </View>
      <Pressable accessibilityRole="button" accessibilityLabel="关闭" hitSlop={12} onPress={onClose}>
        <Icon name="close" size={24} color={looks.title.color} />
      </Pressable>
    </View>
  );
}

const posterLooks = (theme: Theme) =>
  StyleSheet.create({
    column: {alignItems: 'center'},
    title: {fontSize: 22, lineHeight: 32, fontWeight: 'bold', color: theme.color_text_white},
    poster: {marginTop: 30, borderRadius: theme.border_radius_xs},
    actions: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      marginTop: 50,
      marginBottom: 44,
      paddingHorizontal: 24,
    },
    action: {alignItems: 'center', width: 64},
    icon: {width: 58, height: 58},
    label: {marginTop: 8, fontSize: 12, lineHeight: 17, color: theme.color_text_white},
    hint: {right: 24, bottom: '100%', marginBottom: 4},
  });
