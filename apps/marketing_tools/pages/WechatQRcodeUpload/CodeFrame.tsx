import {Image, Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {toolImage} from '../../constants/addresses';
import type {Code, CodeUpload} from './useCodeUpload';

type Props = {code: Code; upload: CodeUpload; onPick: () => void; onRetry: () => void};

/** The picture with the progress of its upload, or an empty place for it. */
export function CodeFrame({code, upload, onPick, onRetry}: Props) {
  const looks = useTheme(frameLooks);
  const stored = code.path || (code.fileId && toolImage(code.fileId));
  const uri = upload.phase === 'idle' ? stored : upload.file.uri;
  if (!uri) {
    return (
      <Pressable accessibilityRole="button" style={looks.frame} onPress={onPick}>
        <Icon name="plus" size={28} color={looks.prompt.color} />
        <Text style={looks.prompt}>点击上传二维码</Text>
      </Pressable>
    );
  }
  const hasFailed = upload.phase === 'failed';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={hasFailed ? '重新上传' : '更换二维码'}
      disabled={upload.phase === 'running'}
      style={looks.frame}
      onPress={hasFailed ? onRetry : onPick}
    >
      <Image source={{uri}} resizeMode="contain" style={looks.picture} />
      {upload.phase !== 'idle' && (
        <View style={looks.cover}>
          <Text style={looks.progress}>
            {upload.phase === 'failed' ? '上传失败，点击重试' : `上传中 ${upload.progress}%`}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

const frameLooks = (theme: Theme) =>
  StyleSheet.create({
    frame: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      overflow: 'hidden',
      width: 255,
      height: 339,
      borderWidth: 1,
      borderRadius: 6,
      borderColor: theme.color_divider_line,
    },
    prompt: {fontSize: 14, lineHeight: 20, color: theme.color_text_placeholder},
    picture: {width: '100%', height: '100%'},
    cover: {
      ...StyleSheet.absoluteFillObject,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.7)',
    },
    progress: {fontSize: 14, lineHeight: 20, color: theme.color_text_white},
  });
